import { App } from "../../core/App";
import { countUp } from "../../core/eui/countUp";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseView } from "../../core/view/BaseView";
import { stopTweens, type Tween, tween } from "../../platform/time/Tween";
import { ribbonTop } from "../../ui/guide/topWindow";

const TOP = 200;
/** Below the ribbons of tasks that end at the same moment. */
const BELOW_RIBBONS = 390;
const FADE_MS = 700;
const REST_MS = 800;

/** Greater gains take longer to count. */
const countingMs = (gain: number) => {
  if (gain < 10) return 300;
  return gain < 100 ? 400 : 700;
};

const isRibbonThere = () =>
  App.ViewMgr.isShow("TaskCompleteView") || App.ViewMgr.isShow("RoleTaskCompleteView");

/** Shows that the income rose. Parameters: the gain and the old income. */
export class MainAddGdpView extends BaseView.of("Main/MainAddGDP") {
  static override sample(): unknown[] {
    return [120, 1000];
  }

  override extraParams: [gain: number, old: number];
  private counting: Tween<{ amount: number }> | undefined;

  override initSkin(): void {
    this.isNeedGreyLayer = false;
    this.touchable = false;
  }

  override addEvent(): void {
    this.onNotices({ CHECK_GUIDE_STATUS: this.stepAside });
  }

  override initData(): void {
    const [gain, old] = this.extraParams;
    this.parts.txt_oldGdp.text = EuiUtils.overLength(old);
    this.alpha = 0;
    tween<MainAddGdpView>(this).to({ alpha: 1 }, FADE_MS);
    this.counting = countUp(
      this.parts.txt_addGdp,
      gain,
      countingMs(gain),
      (amount) => `(+${EuiUtils.overLength(amount)})`,
    )
      .wait(REST_MS)
      .call(this.leave, this);
  }

  override onResize(): void {
    this.setXY((App.stage.width - this.width) / 2, isRibbonThere() ? ribbonTop(BELOW_RIBBONS) : TOP);
  }

  /** Moves out of the way of a ribbon, and stays there when the ribbon goes first. */
  private stepAside(): void {
    if (isRibbonThere()) this.onResize();
  }

  override onDispose(): void {
    this.counting?.stop();
    stopTweens(this);
  }

  private leave(): void {
    stopTweens(this);
    tween<MainAddGdpView>(this).to({ alpha: 0 }, FADE_MS).call(this.hide, this);
  }
}
