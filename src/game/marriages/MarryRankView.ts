import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { RankUtil } from "../ranks/RankUtil";
import { headOf } from "./MarryVo";

/** The page of the rows behind the first three, which look alike. */
const FIRST = 3;

export class MarryRankItem extends BaseItemView.of("Marry/marryRankItem") {
  setData({ rank, rankPupil }: proto.RankStruct, index: number): void {
    this.pages.c1.selectedIndex = Math.min(index, FIRST);
    const { txt_rank, txt_playname, txt_money, btn_head } = this.parts;
    txt_rank.text = String(rank);
    const child = rankPupil?.obj;
    if (!child) return;
    txt_playname.text = child.roleName;
    txt_money.text = EuiUtils.overLength(child.moneySpeed);
    btn_head.setData(headOf(child));
    btn_head.showName(true);
  }
}

/** The most promising children of the whole server. */
export class MarryRankView extends BaseView.of("Marry/MarryRankView") {
  override addEvent(): void {
    this.drawnOn("Rank_Update_Info");
  }

  override askServer(): void {
    RankUtil.Ctrl.CS_getRankMessage(RankTypeEnum.rank_pupil);
  }

  private get rows(): readonly proto.RankStruct[] {
    return RankUtil.Model.getRankAry(RankTypeEnum.rank_pupil);
  }

  draw(): void {
    const { rows } = this;
    const { list, txt_myrank, txt_myMoney } = this.parts;
    const own = rows.find(({ rankPupil }) => rankPupil?.obj?.roleId === App.roleData.id);
    list.show(rows, (item, row, index) => item.setData(row, index));
    this.pages.c1.selectedPage = rows.length ? "list" : "nobody";
    txt_myrank.text = own ? String(own.rank) : "未上榜";
    txt_myMoney.text = own ? EuiUtils.overLength(own.rankPupil?.obj?.moneySpeed) : "";
  }
}
