import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";

export class MainSetView extends BaseView.of("Main/MainSetView") {
  override addEvent(): void {
    this.onTaps({ btn_balcklist: () => App.ViewMgr.openPanel("BlacklistView") });
  }
}
