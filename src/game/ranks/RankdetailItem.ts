import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { RoleUtils } from "../../net/role/RoleUtils";
import { openGuildCard } from "../../ui/players/openGuildCard";
import { showPlace, showPlayer } from "../../ui/players/showPlayer";
import { isGuildBoard } from "./boards";
import type { RankData } from "./RankModel";
import { RankTypeEnum } from "./RankTypeEnum";

/** Font sizes of the place. */
const [SMALL, LARGE] = [24, 34];
/** Widths of the line below the name: for a server, and for the leader of a guild with his server. */
const [SERVER_ROOM, LEADER_ROOM] = [110, 290];

/** A place on any board: `row.setData(place, RankTypeEnum.rank_wealth)`. */
export class RankdetailItem extends BaseItemView.of("UILibNew/RankInfoItem0") {
  private row: RankData;
  private type: number;

  override addEvent(): void {
    this.onTaps({ loader_flag: this.openGuild });
  }

  setData(row: RankData, type: number): void {
    Object.assign(this, { row, type });
    const { simpleRoleDate: player, gangStruct: guild, rank, rankData } = row;
    const { txt_rank, txt_name, txt_server, txt_value, titleCom, loader_flag, group_vip } = this.parts;
    showPlace(this.parts, rank);
    txt_rank.fontSize = rank < 0 ? SMALL : LARGE;
    if (rank < 0) txt_rank.text = "暫未\n上榜";
    txt_value.text = EuiUtils.overLength(rankData);
    if (player) showPlayer(this, player);
    const isGuild = isGuildBoard(type);
    this.pages.c1.selectedPage = isGuild ? "guild" : "player";
    titleCom.visible = !isGuild;
    txt_server.width = isGuild ? LEADER_ROOM : SERVER_ROOM;
    if (!isGuild || !guild) return;
    // In the row of a guild, its flag and name stand in front; its leader stands only in the line below.
    loader_flag.url = PathConfig.getGuildFlagSkin(guild.headId);
    txt_name.text = `${guild.gName} ${guild.gLv}級`;
    group_vip.visible = false;
    txt_server.text = player ? `${player.name} ${RoleUtils.getServerName(player.serverNumber)}` : "";
    txt_server.x = titleCom.x;
  }

  private openGuild(): void {
    const { gangStruct: guild } = this.row;
    if (!guild) return;
    if (this.type === RankTypeEnum.rank_business) openGuildCard(guild);
    else App.ViewMgr.openPanel("LimitRankGuildDetailPanel", [guild.gId]);
  }
}
