// What the own profile and those of others have in common.
import type { Screens } from "../../../build/types/screens";
import type { WornLook } from "../../net/role/wornLook";
import type { KitPart } from "../../platform/kit/KitObject";
import type { TextField } from "../../platform/text/TextField";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";

const MARGIN = 12;

/** On the `WornTitle` of a screen; away when no title is worn. */
export function showWornTitle(
  { group_title }: Pick<Screens["Role/Main"], "group_title">,
  { titleName, titleRes, titleBgRes }: Pick<WornLook, "titleName" | "titleRes" | "titleBgRes">,
): void {
  const { txt_title, loader_titleIcon, loader_titleBg } = group_title.parts;
  group_title.visible = titleRes !== "";
  txt_title.text = titleName;
  loader_titleIcon.url = titleRes;
  loader_titleBg.url = titleBgRes;
}

/** On a `NamePlate`: what can be done with the name stands right beside it. */
export function showName({ txt_name }: { txt_name: TextField }, name: string, act: KitPart): void {
  txt_name.text = name;
  act.x = txt_name.x + Math.min(txt_name.textWidth, txt_name.width) + MARGIN;
}

/** New skins and decorations have badges of their own: ten times their id, and which of both they are. */
export enum Novelty {
  skin = 1,
  decoration = 2,
}

/** The ids of what is new. */
export function novelties(kind: Novelty): number[] {
  const places = RedPointUtil.Model.getRedInfoBySysId(EsystemType.IdentyUpLv)?.subModule ?? [];
  return places.filter((place) => place % 10 === kind).map((place) => Math.floor(place / 10));
}

/** Tells the server that the player has looked at it, which has no answer: what is still new is asked for. */
export function seen(kind: Novelty, id: number): void {
  RedPointUtil.removeReqPoint(EsystemType.IdentyUpLv, 10 * id + kind);
  if (novelties(kind).includes(id)) RedPointUtil.handleReqPointUpdate(EsystemType.IdentyUpLv);
}
