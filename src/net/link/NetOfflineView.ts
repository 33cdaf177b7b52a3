import { BaseView } from "../../core/view/BaseView";
import { reloadPage } from "../../platform/page/page";

/** Tells the player that the game has ended, and why. Closing this panel in any way reloads the client. */
export class NetOfflineView extends BaseView.of("UILibNew/OfflinePanel") {
  static readonly defoutStr = "已掉線，請重新刷新遊戲";

  override initSkin(): void {
    this.outTouchAndClose = this.default_show_hide_animation = false;
  }

  override addEvent(): void {
    this.onTaps({ btn_reload: this.onReload });
  }

  setStr(text: string): void {
    this.parts.n1.text = text || NetOfflineView.defoutStr;
  }

  override hide(): void {
    super.hide();
    reloadPage();
  }

  private onReload(): void {
    reloadPage();
  }
}
