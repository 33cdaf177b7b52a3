import { App } from "../../core/App";
import { dateText } from "../../core/text/dates";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { EsystemType } from "../../ui/open/EsystemType";
import type { PendingEvent } from "./PassModel";
import { PassUtil } from "./PassUtil";

export class PassEventItem extends BaseItemView.of("Pass/PassEventItem") {
  private event: PendingEvent | null = null;

  override addEvent(): void {
    this.onTaps({ btn_handle: () => this.event && PassUtil.openEventPanel(this.event) });
  }

  show(event: PendingEvent): void {
    this.event = event;
    const row = PassUtil.eventRow(event);
    this.title = row?.event_name ?? "";
    this.icon = `ui://Pass/GQ_type_${row?.type ?? 1}`;
    this.parts.txt_time.text = dateText(event.timeStamp);
  }
}

/** The events that wait for the player. */
export class PassEventPanel extends BaseView.of("Pass/PassEvent") {
  override addEvent(): void {
    this.onTaps({ btn_oneKey: this.settleAll });
    this.drawnOn("Pass_Event_Update");
  }

  draw(): void {
    const { eventAry } = PassUtil.Model;
    this.parts.txt_count.text = `未處理事件:${eventAry.length}/${PassUtil.EventMaxCount}`;
    this.parts.list_show.show(eventAry, (row, event) => row.show(event));
    this.pages.c1.selectedPage = eventAry.length ? "some" : "nothing";
  }

  override askServer(): void {
    PassUtil.Ctrl.CS_PendingEventList();
  }

  private settleAll(): void {
    if (!PassUtil.Model.eventAry.length) return;
    if (App.SysOpenMgr.checkIsOpen(EsystemType.Pass_OneKey_Event, true).val) {
      PassUtil.Ctrl.CS_ProcessAllEvent();
    }
  }
}
