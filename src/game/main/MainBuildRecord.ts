import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { send } from "../../net/send";
import { EsystemType } from "../../ui/open/EsystemType";
import { percent } from "./visitBonus";

/** What visitors add to the player's income or take from it, and a button to the list of them. */
export class MainBuildRecord extends BaseSimpleView.of("Main/MainBuildRecord") {
  /** What all visitors together add to the income, in percent. */
  total = 0;

  override addEvent(): void {
    this.onTaps({ btn_record: this.openVisitors });
    this.onNotices({ HIDE_MAIN_BUILD_ICON: this.onVisible, SYNC_MY_VISIT_PLUS: this.onBonus });
  }

  override askServer(): void {
    send("CSVisitPlus", {});
  }

  private onVisible(isVisible: boolean): void {
    this.visible = isVisible;
    if (isVisible) this.askServer();
  }

  private onBonus(bonus: number): void {
    this.total = bonus;
    this.parts.group_add.visible = bonus !== 0;
    this.parts.txt_add.text = bonus ? percent(bonus) : "";
  }

  private openVisitors(): void {
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.Visit, true).val) return;
    App.ViewMgr.openPanel("VisitRecordView", [this.total]);
  }
}
