import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { Util } from "../../core/util/Util";
import { EAttrType } from "../../net/role/EAttrType";
import type { Component } from "../../platform/kit/Component";
import { timers } from "../../platform/time/Timers";

const GATHER_MS = 2000;
const RIGHT = 200;

/** Shows the silver of collected profits beside the silver of the main view. */
export class ProfitTips {
  private total = 0;

  /** With `isGathered`, one tip tells what several businesses brought within two seconds. */
  add(silver: number, isGathered: boolean): void {
    this.total += silver;
    if (!isGathered) this.show();
    else if (!timers.isRunning(this.show, this)) timers.start(GATHER_MS, 1, this.show, this);
  }

  private show(): void {
    timers.stop(this.show, this);
    const { total } = this;
    this.total = 0;
    const { btn_tip } = App.MainUtils as { btn_tip?: Component };
    if (btn_tip && total > 0) {
      const down = Util.getRandomInt(80, 120);
      App.TipsMgr.ResGetTips(btn_tip, EAttrType.SILVER, total, false, "+", false, RIGHT, down);
    }
    NotificationMgr.sendNotification("UPDATE_ROLE_SILVER");
  }
}
