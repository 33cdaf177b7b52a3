import { BaseView } from "../../core/view/BaseView";
import { BusinessUtil } from "./BusinessUtil";

/** How each team has fared. */
export class BusinessWarQuickBattleResult extends BaseView.of("BusinessWar/QuickBattleResult") {
  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    this.parts.list.show(BusinessUtil.Model.quickBattleResultData, (row, result) => row.setData(result));
  }
}
