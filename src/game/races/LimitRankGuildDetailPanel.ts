import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { showPlace, showPlayer } from "../../ui/players/showPlayer";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { RankUtil } from "../ranks/RankUtil";

const BOARD = RankTypeEnum.LIMIT_GANG_EXP_RANK;

export class LimitRankMemberItem extends BaseItemView.of("LimitRank/memberItem") {
  setData({ simpleRoleDate: player, rankData }: proto.RankStruct, place: number): void {
    showPlace(this.parts, place);
    if (player) showPlayer(this, player);
    this.parts.txt_exp.text = EuiUtils.overLength(rankData);
  }
}

/** What each member has done for a guild in its race. */
export class LimitRankGuildDetailPanel extends BaseView.of("LimitRank/LimitRankGuildDetail") {
  static override sample = () => ["g1"];

  override extraParams: [guildId: string];

  override addEvent(): void {
    this.onTaps({ btn_close: this.hide });
    this.onNotices({
      Rank_Guild_Member_Info_Rank: ({ guildId, rankStructList, tradeExp }) => {
        if (guildId === this.extraParams[0]) this.draw(rankStructList, EuiUtils.overLength(tradeExp));
      },
    });
  }

  /** Empties the list, which may still show the members of another guild. */
  override initData(): void {
    this.draw([], "");
  }

  override askServer(): void {
    RankUtil.Ctrl.CS_DonateInRank(BOARD, this.extraParams[0]);
  }

  private draw(members: readonly proto.RankStruct[], tradeExp: string): void {
    this.parts.list_show.show(members, (row, member, index) => row.setData(member, index + 1));
    this.parts.txt_des0.text = `商貿經驗漲幅:${tradeExp}`;
  }
}
