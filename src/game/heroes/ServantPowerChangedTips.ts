import { App } from "../../core/App";
import { countUp } from "../../core/eui/countUp";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { stopTweens, type Tween, tween } from "../../platform/time/Tween";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    Servant_Money_Update: Change;
  }
}

type Change = [before: number, now: number];

const GAIN = 0xa8e58c;
const LOSS = 0xff9a78;

/** These panels show somebody new, and have the screen for themselves. */
const arrivals = ["BosomGetPanel", "ServantGetPanel"] as const;

const HIDDEN_MS = 600;
const CHANGE_FADES_MS = 2000;
const RESTS_MS = 700;
const FADES_MS = 700;
const NEXT_MS = 1000;

const countingMs = (change: number) => {
  if (change < 10) return 300;
  return change < 100 ? 400 : 700;
};

/** Tells how a hero's power changed, and counts from the old value to the new one. */
export class ServantPowerChangedTips extends BaseView.of("Servant/ServantPowerChange") {
  static override sample(): unknown[] {
    return [2000, 10_000];
  }

  /** Opens the popup; one that is open already takes the numbers from the notification instead. */
  static open(change: Change): void {
    const [before, now] = change;
    if (before !== now && !App.ViewMgr.isShow("ServantPowerChangedTips")) {
      App.ViewMgr.bringPanel("ServantPowerChangedTips", change);
    }
  }

  override extraParams: Change;
  private change: Change;
  private isCounted = false;
  private counting: Tween | undefined;

  override initSkin(): void {
    this.isNeedGreyLayer = false;
    this.touchable = false;
  }

  override addEvent(): void {
    this.onNotices({ Servant_Money_Update: this.onNext, CHECK_GUIDE_STATUS: this.giveWay });
  }

  override initData(): void {
    this.change = this.extraParams;
    this.isCounted = false;
    this.alpha = 0;
    this.addTimer(HIDDEN_MS, 1, this.showChange, this);
  }

  override onResize(): void {
    this.setXY((App.stage.width - this.width) / 2, App.stage.height * 0.42);
  }

  override onDispose(): void {
    this.stop();
  }

  private giveWay(): void {
    if (arrivals.some((name) => App.ViewMgr.isShowAndVisible(name))) this.hide();
  }

  /** Shows the next change. One that comes while the last still counts isn't shown. */
  private onNext(change: Change): void {
    if (!this.isCounted || change[0] === change[1]) return;
    this.change = change;
    this.stop();
    this.addTimer(NEXT_MS, 1, this.showChange, this);
  }

  private showChange(): void {
    const [before, now] = this.change;
    const { txt_power, txt_change } = this.parts;
    const difference = now - before;
    this.isCounted = false;
    this.alpha = txt_change.alpha = 1;
    txt_power.text = EuiUtils.overLength(before);
    txt_change.text = signed(difference);
    txt_change.color = difference < 0 ? LOSS : GAIN;
    this.contentPane?.getTransition("gain")?.play();
    tween(txt_change).to({ alpha: 0 }, CHANGE_FADES_MS).call(this.count, this);
  }

  private count(): void {
    const [before, now] = this.change;
    this.counting = countUp(
      this.parts.txt_power,
      now,
      countingMs(now - before),
      EuiUtils.overLength,
      before,
    ).call(this.leave, this);
  }

  private leave(): void {
    this.isCounted = true;
    tween<ServantPowerChangedTips>(this).wait(RESTS_MS).to({ alpha: 0 }, FADES_MS).call(this.hide, this);
  }

  private stop(): void {
    this.counting?.stop();
    stopTweens(this);
    stopTweens(this.parts.txt_change);
  }
}

function signed(difference: number): string {
  const amount = EuiUtils.overLength(Math.abs(difference));
  if (!difference) return amount;
  return (difference < 0 ? "-" : "+") + amount;
}
