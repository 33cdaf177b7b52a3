import { BaseView } from "../../core/view/BaseView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import type { AwardRecord } from "./AwardRecord";
import { showAwards } from "./awardCells";

/** What the player got, without a title. Its parameter is the awards. */
export class AwardSmallView extends BaseView.of("UILibNew/AwardSmallView") {
  override extraParams: [awards: readonly AwardRecord[]];

  override initSkin(): void {
    this.clickClose = true;
    this.exclusion = ViewExclusionEnum.com_AwardView;
  }

  override initData(): void {
    showAwards(this, this.parts.list, this.extraParams[0]);
  }
}
