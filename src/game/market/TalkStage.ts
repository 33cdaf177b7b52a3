import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { Loader } from "../../platform/kit/Loader";
import { stopTweens, tween } from "../../platform/time/Tween";

const OPENING_MS = 560;
/** How far the fan opens to each side, in degrees. */
const SPREAD = 84;

/** The stage of a duel of words, with a fan that opens behind the two talkers. */
export class TalkStage extends BaseSimpleView.of("Market/talkStage") {
  override onDispose(): void {
    for (const stick of this.sticks) stopTweens(stick);
    for (const half of this.halves) stopTweens(half);
  }

  open(): void {
    this.playTransition("open");
    for (const half of this.halves) {
      half.fillAmount = 0;
      tween<Loader>(half).to({ fillAmount: (SPREAD + 1) / 360 }, OPENING_MS, "cubicOut");
    }
    for (const [i, stick] of this.sticks.entries()) {
      stick.rotation = 0;
      tween<Loader>(stick).to({ rotation: i ? SPREAD : -SPREAD }, OPENING_MS, "cubicOut");
    }
  }

  private get halves(): readonly Loader[] {
    return [this.parts.loader_fanLeft, this.parts.loader_fanRight];
  }
  private get sticks(): readonly Loader[] {
    return [this.parts.loader_guardLeft, this.parts.loader_guardRight];
  }
}
