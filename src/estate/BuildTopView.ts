import { clockText } from "../core/text/durations";
import { PathConfig } from "../core/text/PathConfig";
import { countDown } from "../core/time/countDown";
import { BaseSimpleView } from "../core/view/BaseSimpleView";
import { settings } from "../data/settings";
import type { BuildData } from "../game/buildings/BuildData";
import { BuildReq } from "../game/buildings/BuildReq";
import { getProductTime } from "../game/buildings/businesses";
import type { KitPart } from "../platform/kit/KitObject";
import { stopTweens, tween } from "../platform/time/Tween";

const PRESSED = 0.8;
const PRESS_MS = 50;

/**
 * Over a house under construction, how long it takes; over a shop, the silver that waits for a tap, or how soon it
 * comes in by itself.
 */
export class BuildTopView extends BaseSimpleView.of("Build/BuildTopView") {
  private kind: number;

  override initSkin(): void {
    this.parts.progressBar.title = "";
  }

  override addEvent(): void {
    this.onTaps({ btn_profit: this.take });
  }

  override onDispose(): void {
    stopTweens(this.parts.img);
  }

  showWorks({ entityInfo, cbuildBasic: kind }: BuildData): void {
    const { progressBar, txt_time } = this.parts;
    this.pages.c1.selectedPage = "building";
    progressBar.max = kind?.built_time ?? 0;
    countDown(txt_time, (entityInfo?.endBuildTime ?? 0) * 1000, {
      format(seconds) {
        progressBar.value = progressBar.max - seconds;
        return clockText(seconds);
      },
    });
  }

  /** The ring closes in the first moments after the profit has become due. */
  showProfit({ buildId, cbuildBasic: kind }: BuildData): void {
    const { img, productLoad } = this.parts;
    const age = getProductTime(buildId) ?? 0;
    const whole = settings.productIconSeconds * 1000;
    this.kind = buildId;
    this.pages.c1.selectedPage = "profit";
    productLoad.url = PathConfig.getBuildProductIconUrl(kind?.res_icon ?? "");
    img.fillAmount = Math.min(1, age / whole);
    tween(img)
      .to({ fillAmount: 1 }, Math.max(0, whole - age))
      .call(() => this.playTransition("t1"));
  }

  /** Shows how much of the time until the automatic collection has passed; in hundredths, to draw less often. */
  showGathering(share: number): void {
    this.pages.c1.selectedPage = "gathering";
    this.parts.img.fillAmount = Math.floor(share * 100) / 100;
  }

  private take(): void {
    tween<KitPart>(this.parts.productLoad)
      .to({ scaleX: PRESSED, scaleY: PRESSED }, PRESS_MS, "backOut")
      .set({ scaleX: 1, scaleY: 1 });
    BuildReq.reqCSGetBuildingProfit(this.kind);
  }
}
