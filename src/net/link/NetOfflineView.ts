import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { reloadPage } from "../../platform/page/page";

/** If the web server takes longer to answer, the player is told. */
const PATIENCE_MS = 8000;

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

  /** Without a network, the browser would put a page of its own in place of the game. */
  private onReload(): void {
    const fail = () => App.TipsMgr.ScaleTips("載入失敗，請檢查網路後重試");
    const silence = setTimeout(fail, PATIENCE_MS);
    // The page may lead elsewhere by now, for instance to the operator's login.
    const answer = fetch(location.href, { cache: "no-store", redirect: "manual" });
    answer.then(reloadPage, fail).finally(() => clearTimeout(silence));
  }
}
