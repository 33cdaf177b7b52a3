import { timers } from "../../platform/time/Timers";
import type { TipsView } from "./TipsView";

const TICK_MS = 33;
const STEP = 5;
const GAP = 3;
const RISE = 120;
const MOST_RISING = 10;

/** Moves the tips that are waiting or on their way: some play one after another, others rise together. */
export class TipQueue {
  /** The oldest first. */
  readonly tips: TipsView[] = [];

  add(tip: TipsView): void {
    tip.view.visible = false;
    this.tips.push(tip);
    if (!timers.isRunning(this.tick, this)) timers.start(TICK_MS, -1, this.tick, this);
  }

  remove(tip: TipsView): void {
    const index = this.tips.indexOf(tip);
    if (index >= 0) this.tips.splice(index, 1);
  }

  private tick(): void {
    const { tips } = this;
    if (!tips.length) timers.stop(this.tick, this);
    let stageIsFree = true;
    let rising = 0;
    tips.forEach((tip, i) => {
      if (!tip.rises) {
        if (stageIsFree && !tip.isPlaying) tip.play();
        stageIsFree = false;
      } else if (rising < MOST_RISING) {
        rising++;
        rise(tip, tips[i + 1]);
      }
    });
  }
}

/** A step up, or further where the next one needs the room. At the top it fades. */
function rise(tip: TipsView, next: TipsView | undefined): void {
  const { view, startY } = tip;
  view.visible = true;
  const apart = next ? (view.height + next.view.height) / 2 : 0;
  const y = next && next.view.y - view.y < apart ? next.view.y - apart - GAP : view.y - STEP;
  view.y = Math.max(y, startY - RISE);
  if (startY - view.y >= RISE) tip.fadeOut();
}
