import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { CFund } from "../../data/tables";
import { FundUtils } from "./FundUtils";

/** The page of the wish fund among the offers. */
export class FundWishView extends BaseSimpleView.of("Fund/FundWish") {
  private targets: readonly Readonly<CFund>[];
  private isPlaced = false;

  override addEvent(): void {
    this.onTaps({ btn_buy: () => App.ViewMgr.openPanel("FundWishBuyView") });
    this.onNotices({ SYNC_FUND_DATA: this.scrollOnce });
  }

  override initData(): void {
    this.targets = FundUtils.targets;
    this.parts.list.show(this.targets, (row, target, index) => row.setData(target, this.targets[index + 1]));
    this.isPlaced = false;
    this.scrollOnce();
  }

  /** Scrolls to the first open target as soon as the server has told of the fund; later the list stays where it is. */
  private scrollOnce(): void {
    if (this.isPlaced || !FundUtils.Model.wish) return;
    this.isPlaced = true;
    this.parts.list.scrollToItem(FundUtils.Model.firstOpen(this.targets), true, true);
  }
}
