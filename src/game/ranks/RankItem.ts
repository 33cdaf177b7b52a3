import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { RoleUtils } from "../../net/role/RoleUtils";
import { hangBadge } from "../../ui/badge/news";
import { playerLook } from "../../ui/figures/looks";
import { boardSign, isGuildBoard, RankTypeNameDict } from "./boards";
import { RankUtil } from "./RankUtil";

/** The card of a main board, with the player or the guild that leads it. */
export class RankItem extends BaseItemView.of("Rank/RankItem") {
  rankType = 0;

  setData(type: number): void {
    this.rankType = type;
    const first = RankUtil.Model.getFirstPlay(type);
    const { txt_name, txt_server, txt_value, loader_half, loader_flag, loader_r_type, loader_r_type1 } =
      this.parts;
    const { simpleRoleDate: player, gangStruct: guild, rankData = 0 } = first ?? {};
    const leader = isGuildBoard(type) ? guild?.gName : player?.name;
    this.icon = PathConfig.getRankFirstKuang(type);
    this.title = RankTypeNameDict[type] ?? "";
    this.pages.c1.selectedPage = !first ? "nobody" : isGuildBoard(type) ? "guild" : "player";
    const look = player && playerLook(player).model;
    loader_half.url = look ? PathConfig.getHaltIcon(look) : "";
    loader_flag.url = guild ? PathConfig.getGuildFlagSkin(guild.headId) : "";
    loader_r_type.url = loader_r_type1.url = boardSign(type);
    txt_name.text = leader ?? "暫無";
    txt_server.text = player ? RoleUtils.getServerName(player.serverNumber) : "";
    txt_value.text = EuiUtils.overLength(rankData);
    hangBadge(this, () => RankUtil.Model.wordshipRedPoint(type));
  }
}
