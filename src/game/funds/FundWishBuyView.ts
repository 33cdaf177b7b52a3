import { CoinUtils } from "../../core/text/CoinUtils";
import { RechargeOnlyIdEnum } from "../../core/text/RechargeOnlyIdEnum";
import { BaseView } from "../../core/view/BaseView";
import { putGridItem } from "../../ui/items/cells";
import { FundUtils } from "./FundUtils";

/** What the wish fund brings in all, and what of it at once. */
export class FundWishBuyView extends BaseView.of("Fund/FundWishBuy") {
  override addEvent(): void {
    this.onTaps({ btn_close: this.hide, btn_buy: () => FundUtils.Ctrl.buy() });
    this.drawnOn("SYNC_FUND_DATA");
  }

  draw(): void {
    const { Model, targets } = FundUtils;
    const { btn_buy, item1, item2, item3, item4, txt_none } = this.parts;
    btn_buy.title = Model.isBought ? "售罄" : CoinUtils.getRealMoney(RechargeOnlyIdEnum.fund_id, true);
    btn_buy.enabled = !!Model.wish && !Model.isBought;
    const all = FundUtils.totalOf(targets);
    const now = FundUtils.totalOf(targets.filter((target) => Model.isReached(target)));
    txt_none.visible = !now.length;
    for (const [cell, gain] of [
      [item1, all[0]],
      [item2, all[1]],
      [item3, now[0]],
      [item4, now[1]],
    ] as const) {
      cell.visible = !!gain;
      if (gain) putGridItem(cell, gain);
    }
  }
}
