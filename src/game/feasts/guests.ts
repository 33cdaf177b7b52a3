import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { settings } from "../../data/settings";
import type { proto } from "../../net/proto";
import type { Display } from "../../platform/display/Display";
import { headName } from "../../ui/figures/looks";

type Player = proto.SimpleRoleData;

const CARD_WIDTH = 540;

/** Robots have one of two heads. */
export const robotHead = ({ roleId }: Player): string =>
  settings.robotHeads[Math.abs(Number(roleId)) % 2] ?? "";

/** The head and shoulders of a player, as they show over a table. */
export const dinerOf = (player: Player): string =>
  PathConfig.getDinerIcon(headName(player) || robotHead(player));

/** The card of a player who sits at a table; robots have none. */
export function openCard(player: Player | null | undefined, stageY: number, place: Display): void {
  if (!player || Number(player.roleId) <= 0) return;
  App.RoleHeadInfo.openRoleHead(player, { x: (App.stage.width - CARD_WIDTH) / 2, y: stageY }, false, place);
}
