import { BaseView } from "../../core/view/BaseView";
import { ActivityData } from "../../ui/activity/ActivityData";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { BagConsts } from "../../ui/items/BagConsts";
import { Folds } from "./Folds";
import type { RaceGroup } from "./LimitRankTypeItem";
import { LimitRankUtil } from "./LimitRankUtil";

/** All races that run, and below them those whose rewards can be claimed. */
export class LimitRankMainView extends BaseView.of("LimitRank/Main") {
  private folds: Folds;

  override initSkin(): void {
    this.folds = new Folds(this.parts.list_show);
  }

  override addEvent(): void {
    this.drawnOn("LimitRank_Settlement_State_Update", "UPDATE_ACT_LIST");
    this.onNotices({ ACT_End_Update: this.askServer });
  }

  override initData(): void {
    this.folds.clear();
    this.parts.btn_res.setBagResInfo(BagConsts.Gold_Coin);
  }

  override askServer(): void {
    LimitRankUtil.req_limitRank_settlement_proto();
  }

  draw(): void {
    this.parts.list_show.show(groupsNow(), (row, group, index) => {
      row.itemData = group;
      row.onFold = () => this.folds.toggle(index);
      row.dataChanged(this.folds.has(index));
    });
  }
}

/** Running races first. A race that runs again while its last rewards can still be claimed counts as running. */
export function groupsNow(): RaceGroup[] {
  const ids = LimitRankUtil.getAllLimitRankAry();
  const running = ids.filter(ActivityUtils.actIsOpen);
  const paying = ids.filter((id) => !running.includes(id) && LimitRankUtil.isSettlementState(id));
  return [
    { isRunning: true, races: running.flatMap((id) => ActivityUtils.getActData(id) ?? []) },
    { isRunning: false, races: paying.map((id) => new ActivityData(id)) },
  ].filter(({ races }) => races.length);
}
