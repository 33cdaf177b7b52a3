import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { ActivityData } from "../../ui/activity/ActivityData";

export interface RaceGroup {
  readonly isRunning: boolean;
  readonly races: readonly ActivityData[];
}

/** A group that can be folded: the races that run, or those whose rewards can be claimed. */
export class LimitRankTypeItem extends BaseItemView.of("LimitRank/LimitRankActItem") {
  itemData: RaceGroup;
  onFold: () => void;

  override addEvent(): void {
    this.onTaps({ btn_fold: () => this.onFold() });
    App.TimerMgr.regSecondUpdate(this.showTimes, this);
  }

  override removeEvent(): void {
    App.TimerMgr.unRegSecondUpdate(this.showTimes, this);
  }

  dataChanged(isFolded: boolean): void {
    const { txt_state, list_sub } = this.parts;
    const { isRunning, races } = this.itemData;
    txt_state.text = isRunning ? "進行中···" : "領獎中···";
    list_sub.show(races, (row, race) => Object.assign(row, { itemData: race }).dataChanged());
    list_sub.fitRows();
    this.pages.c1.selectedPage = isFolded ? "folded" : "open";
    this.height = list_sub.y + (isFolded ? 0 : list_sub.height);
  }

  private showTimes(): void {
    for (const row of this.parts.list_sub.children) row.showTime();
  }
}
