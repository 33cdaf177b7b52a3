import { BaseView } from "../../core/view/BaseView";
import { BusinessUtil } from "./BusinessUtil";

/** How each team has fared. */
export class BusinessWarQuickBattleResult extends BaseView.of("BusinessWar/QuickBattleResult") {
  override initSkin(): void {
    this.clickClose = true;
    this.parts.list.setRenderer((index, row) => {
      const result = BusinessUtil.Model.quickBattleResultData[index];
      if (result) row.setData(result);
    });
  }

  override initData(): void {
    this.parts.list.count = BusinessUtil.Model.quickBattleResultData.length;
  }
}
