import { App } from "../../core/App";
import { dateTimeText } from "../../core/text/dates";
import { BaseView } from "../../core/view/BaseView";

/** The developer console: items, commands for the server, figures and the log. */
export class GMMainPanel extends BaseView.of("GM/GMMainPanel") {
  override addEvent(): void {
    App.TimerMgr.regSecondUpdate(this.showTime, this);
  }

  override initData(): void {
    this.pages.c1.selectedPage = "goods";
    this.showTime();
  }

  override onDispose(): void {
    App.TimerMgr.unRegSecondUpdate(this.showTime, this);
  }

  private showTime(): void {
    this.parts.txt_serviceTime.text = dateTimeText(App.TimerMgr.serverUnixtime);
  }
}
