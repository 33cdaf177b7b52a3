import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { isAwaited, send } from "../../net/send";
import { EsystemType } from "../../ui/open/EsystemType";

const SECONDS_BETWEEN_SYNCS = 12;

/** Lets the player's silver grow between the answers of the server, which knows the true amount. */
export class SilverIncome {
  /** True once the whole income comes in by itself; before, only the bank's part does. */
  canAutoProfit = false;
  /** Seconds with an income since the server was last asked. */
  count = 0;

  start(): void {
    NotificationMgr.addNotification("UPDATE_ROLE_MONEYSPEED", this.checkOpen, this);
    App.TimerMgr.regSecondUpdate(this.earn, this);
    this.checkOpen();
  }

  private checkOpen(): void {
    this.canAutoProfit = App.SysOpenMgr.checkIsOpen(EsystemType.AUTO_PROFIT).val;
  }

  private earn(): void {
    const { roleData } = App;
    if (roleData.moneySpeed <= 0) return;
    roleData.silver += App.BuildUtils.getBankAutoMoneySpeed();
    if (this.canAutoProfit) roleData.silver += roleData.moneySpeed;
    if (++this.count >= SECONDS_BETWEEN_SYNCS) this.ask();
  }

  /** After a pause all missed seconds come in one frame: one question is enough for them. */
  private ask(): void {
    this.count = 0;
    if (!isAwaited("CSSilver")) send("CSSilver", {});
  }
}
