import { App } from "../core/App";
import { NotificationMgr } from "../core/notice/NotificationMgr";
import type { Tick } from "../core/time/Tick";

const IDLE_MS = 600;

/** Tells once that the player has stopped touching the screen. */
export class IdleWatch {
  private tick: Tick | null = null;

  touched(): void {
    App.TimerMgr.unregTick(this.tick);
    this.tick = App.TimerMgr.regTick(IDLE_MS, this.onIdle, this);
  }

  private onIdle(): void {
    this.tick = null;
    NotificationMgr.sendNotification("FREE_TIME_STATUS");
  }
}
