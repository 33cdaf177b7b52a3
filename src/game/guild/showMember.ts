import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { PathConfig } from "../../core/text/PathConfig";
import type { proto } from "../../net/proto";
import type { Loader } from "../../platform/kit/Loader";
import type { TextField } from "../../platform/text/TextField";
import { type PlayerLine, showPlayer } from "../../ui/players/showPlayer";
import { EGuildAppointment } from "./guildConsts";

interface MemberLine extends PlayerLine {
  readonly parts: PlayerLine["parts"] & {
    readonly txt_income: TextField;
    readonly loader_position: Loader;
  };
}

export const incomeText = (moneySpeed: number): string => EuiUtils.overLength(moneySpeed) + CN.BUILD_SECOND;

/** Ordinary members and applicants have no mark. */
export const positionIcon = (position: EGuildAppointment): string =>
  position < EGuildAppointment.CHENGYUAN ? PathConfig.getGuildPostionIcon(position) : "";

/** In guilds everybody has the VIP mark, and some rows show the title of the player's level. */
export function showFellow(
  line: PlayerLine & { readonly parts: { readonly txt_title?: TextField } },
  player: proto.SimpleRoleData,
  vip = "vip",
): void {
  showPlayer(line, player);
  const { group_vip, txt_vip, txt_title } = line.parts;
  if (group_vip) group_vip.visible = true;
  if (txt_vip) txt_vip.text = `${vip}${player.vipLevel}`;
  if (txt_title) txt_title.text = EuiUtils.getTitleByLv(player.roleLevel);
}

/** Fills a row of the guild's lists with a member or applicant. */
export function showMember(
  line: MemberLine,
  player: proto.SimpleRoleData,
  position = EGuildAppointment.CHENGYUAN,
  vip?: string,
): void {
  showFellow(line, player, vip);
  const { txt_income, loader_position } = line.parts;
  txt_income.text = incomeText(player.moneySpeed);
  loader_position.url = positionIcon(position);
}
