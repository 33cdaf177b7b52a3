import { EventMgr } from "../../core/events/EventMgr";
import { BaseView } from "../../core/view/BaseView";
import { reloadPage } from "../../platform/page/page";

/** The end of a game that has lost its server. Whatever closes it starts the client anew. */
export class NetOfflineView extends BaseView.of("UILibNew/OfflinePanel") {
  static readonly defoutStr = "已掉線，請重新刷新遊戲";

  override initSkin(): void {
    this.modal = true;
    this.setDialogPos();
  }

  override addEvent(): void {
    EventMgr.addClick(this.parts.btn_reload, this.onReload, this);
  }

  setStr(text: string): void {
    this.parts.n1.text = text || NetOfflineView.defoutStr;
  }

  override hide(reload = true): void {
    super.hide();
    if (reload) reloadPage();
  }

  private onReload(): void {
    reloadPage();
  }
}
