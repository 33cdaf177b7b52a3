import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import { createObject } from "../../platform/kit/Packages";
import { root } from "../../platform/kit/Root";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { inColour } from "./visits";

/** Who visited the player's estate today, and what it brings. */
export class VisitRecordView extends BaseView.of("Build/VisitRecordView") {
  static override sample(): unknown[] {
    return [3];
  }

  /** What the visits add to the income, in percent. */
  override extraParams: [bonus: number];

  override addEvent(): void {
    this.onTaps({ btn_tips: this.explain });
    this.onNotices({ SYNC_VISIT_LIST: this.showVisits, SYNC_MY_VISIT_PLUS: this.onBonus });
  }

  override initData(): void {
    this.showBonus(this.extraParams[0]);
  }

  override askServer(): void {
    send("CSVisitedPeople", {});
  }

  override onDispose(): void {
    App.RoleHeadInfo.closeRolePanel();
  }

  private showBonus(bonus: number): void {
    this.parts.txt_add.text = inColour(`${bonus > 0 ? "+" : ""}${bonus}%`, bonus > 0);
  }

  /** A visitor has just come, so the list is asked for again. */
  private onBonus(bonus: number): void {
    this.showBonus(bonus);
    this.askServer();
  }

  private showVisits({ visitedRoleList, visitType }: proto.SCVisitedPeople): void {
    this.pages.c1.selectedPage = visitedRoleList.length ? "list" : "nobody";
    this.parts.list.show(visitedRoleList, (row, player, index) => row.setData(player, visitType[index] ?? 0));
  }

  private explain(event: TouchEvent): void {
    event.stop();
    const popup = createObject("ui://Build/VisitTipsView");
    if (!popup) return;
    root.popups.show(popup, this.parts.btn_tips, "below");
    popup.x = (root.width - popup.width) / 2;
  }
}
