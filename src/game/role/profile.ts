// What the player's own profile and those of others have in common.
import type { Screens } from "../../../build/types/screens";
import type { WornLook } from "../../net/role/wornLook";
import type { KitPart } from "../../platform/kit/KitObject";
import type { TextField } from "../../platform/text/TextField";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";

const MARGIN = 12;

/** Fills the `WornTitle` of a screen; hides it when no title is worn. */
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

/** Fills a `NamePlate`, and puts the button that belongs to the name right beside it. */
export function showName({ txt_name }: { txt_name: TextField }, name: string, act: KitPart): void {
  txt_name.text = name;
  act.x = txt_name.x + Math.min(txt_name.textWidth, txt_name.width) + MARGIN;
}

/** New skins and decorations have badges of their own, whose number is ten times their id plus one of these. */
export enum Novelty {
  skin = 1,
  decoration = 2,
}

/** The ids of new skins, or of new decorations. */
export function novelties(kind: Novelty): number[] {
  const places = RedPointUtil.Model.getRedInfoBySysId(EsystemType.IdentyUpLv)?.subModule ?? [];
  return places.filter((place) => place % 10 === kind).map((place) => Math.floor(place / 10));
}

/** Tells the server that the player has looked at something new. There is no answer: the badges are asked for again. */
export function seen(kind: Novelty, id: number): void {
  RedPointUtil.removeReqPoint(EsystemType.IdentyUpLv, 10 * id + kind);
  if (novelties(kind).includes(id)) RedPointUtil.handleReqPointUpdate(EsystemType.IdentyUpLv);
}
