import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { clockText } from "../../core/text/durations";
import { Effect } from "../../engine/avatar/Effect";
import { hangBadge } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import { OrderUtil } from "../harbour/OrderUtil";
import type { MainBuildIconView } from "./MainBuildIconView";

const CHIME_MS = 5000;
const RING_RISE = 15;

/** Milliseconds until midnight by the server's clock, less one. */
function leftOfDay(): number {
  const now = App.TimerMgr.serverUnixtime;
  return new Date(now).setHours(24, 0, 0, 0) - 1 - now;
}

/**
 * The button to the harbour. A ring calls when a ship may sail or is back. While a ship hasn't sailed today, the day is
 * counted down.
 */
export class TradeButton {
  private ring: Effect | null = null;
  private chimedAt = Number.NEGATIVE_INFINITY;

  constructor(private readonly button: MainBuildIconView["parts"]["btn_maoyi"]) {
    hangBadge(button, EsystemType.Order_1);
  }

  open(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_REWARF);
    App.ViewMgr.openPanel("OrderMainView");
  }

  show(): void {
    this.showRing();
    this.showTime();
  }

  /** Draws the countdown. The button is hidden while the harbour's own screen shows. */
  showTime(): void {
    const { button } = this;
    const isOpen = OrderUtil.orderSysIdAry.some((id) => App.SysOpenMgr.checkIsOpen(id).val);
    button.visible = isOpen && !App.ViewMgr.isShow("OrderMainView");
    const isCounting = OrderUtil.Model.isHaveNotTrade;
    button.pages.c1.selectedPage = isCounting ? "counting" : "ready";
    button.title = isCounting ? clockText(Math.ceil(leftOfDay() / 1000)) : "貿易";
  }

  private showRing(): void {
    const { button } = this;
    const waiting = OrderUtil.orderSysIdAry.find(OrderUtil.isWaiting);
    if (waiting !== undefined && OrderUtil.canSail(waiting)) this.chime();
    if (waiting !== undefined && !this.ring) {
      this.ring = button.addChildAt(new Effect(), 1);
      this.ring.setXY(button.width / 2, button.height / 2 - RING_RISE);
      this.ring.loadEffect("UIT001");
    }
    if (this.ring) this.ring.visible = waiting !== undefined;
  }

  private chime(): void {
    const { now } = App.stage;
    if (!App.LayerMgr.mainScene?.isSeen || now - this.chimedAt <= CHIME_MS) return;
    this.chimedAt = now;
    App.SoundMgr.playEffect("dingdanwancheng");
  }
}
