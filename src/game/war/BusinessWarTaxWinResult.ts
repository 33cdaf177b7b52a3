import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { CBusinessWar } from "../../data/tables";
import { BusinessWarTaxData } from "./BusinessWarTaxData";
import { taxLimit, taxYield } from "./BusinessWarTaxView";

/** The tax office has grown. */
export class BusinessWarTaxWinResult extends BasePopupCDView.of("BusinessWar/TaxWinResult") {
  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const { level } = BusinessWarTaxData;
    const row = CBusinessWar.take(level);
    const before = CBusinessWar.take(level - 1) ?? row;
    if (!row || !before) return;
    const { txt_lv, txt_output, txt_limit, txt_nextOutput, txt_nextLimit } = this.parts;
    txt_lv.text = `${level}級`;
    txt_output.text = taxYield(before);
    txt_limit.text = taxLimit(before);
    txt_nextOutput.text = taxYield(row);
    txt_nextLimit.text = taxLimit(row);
  }
}
