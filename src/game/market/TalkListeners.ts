import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens, tween } from "../../platform/time/Tween";

const [UP_MS, DOWN_MS] = [90, 130];
/** The delay from one listener to the next. */
const WAVE_MS = 45;

/** People who have come to hear merchants quarrel. */
export class TalkListeners extends BaseSimpleView.of("Market/talkListeners") {
  override onDispose(): void {
    for (const listener of this.children) stopTweens(listener);
  }

  /** Lets the listeners jump one after the other; with an `every` of 3, only a third of them. */
  jump(high: number, every = 1, times = 1): void {
    const first = Math.floor(Math.random() * every);
    (this.children as readonly KitPart[]).forEach((listener, i) => {
      if (i % every !== first) return;
      const ground = listener.designY;
      stopTweens(listener);
      const jumping = tween<KitPart>(listener).wait((i / every) * WAVE_MS);
      for (let left = times; left > 0; left--)
        jumping.to({ y: ground - high }, UP_MS, "quadOut").to({ y: ground }, DOWN_MS, "quadIn");
    });
  }
}
