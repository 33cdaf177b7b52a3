import { App } from "../../core/App";
import { root } from "../../platform/kit/Root";
import type { TextField } from "../../platform/text/TextField";
import { AlerShowAgainType, type AlertData } from "./AlertData";
import { AlertDialog } from "./AlertDialog";

/** The height of the text while the box to tick stands below it. */
const withBoxHeight = 120;
const priceHeight = 60;

/** The usual question: confirm or cancel. */
export class AlertView extends AlertDialog.of("UILibNew/AlertView") {
  override addEvent(): void {
    super.addEvent();
    this.onTaps({ btn_sel: this.onShowAgain });
  }

  override initData(): void {
    super.initData();
    const { btn_sel, cost } = this.parts;
    const price = this.data?.cost;
    btn_sel.visible = this.hasBox;
    cost.visible = !!price;
    if (price) cost.setBagResInfo(price.itemId, price.count);
  }

  protected override textField({ cost }: AlertData): TextField {
    const { content } = this.parts;
    content.height = this.hasBox ? withBoxHeight : content.designHeight - (cost ? priceHeight : 0);
    return content;
  }

  override onDispose(): void {
    this.setBgVisible(true);
  }

  /**
   * Shows or hides the dark layer until this dialog closes; all modal windows share it. Unseen, it still keeps out
   * touches. The closing hint goes with it, since it would have nothing dark behind it.
   */
  setBgVisible(visible: boolean): void {
    root.modalLayer.alpha = visible ? 1 : 0;
    this.showClosingHint(visible);
  }

  private get hasBox(): boolean {
    return !!this.data?.showAgainType;
  }

  private onShowAgain(): void {
    if (this.data?.showAgainType === AlerShowAgainType.mail_show) {
      App.MailUtil.isShowAgain = !this.parts.btn_sel.selected;
    }
  }
}
