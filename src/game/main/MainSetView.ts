import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";

export class MainSetView extends BaseView.of("Main/MainSetView") {
  override initSkin(): void {
    this.modal = this.outTouchAndClose = this.default_show_hide_animation = true;
  }

  override addEvent(): void {
    this.onTaps({ btn_balcklist: () => App.ViewMgr.openPanel("BlacklistView") });
  }
}
