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
    tips.find(({ rises }) => !rises)?.play();
    const rising = tips.filter(({ rises }) => rises).slice(0, MOST_RISING);
    // The newest first, so that each finds the next one where it will be seen.
    for (const tip of rising.reverse()) rise(tip, tips[tips.indexOf(tip) + 1]);
  }
}

/** A step up, and further where the next one needs the room. Whatever stands on a higher line stops it. */
function rise(tip: TipsView, next: TipsView | undefined): void {
  const { view, startY } = tip;
  view.visible = true;
  tip.climbed = Math.min(tip.climbed + STEP, RISE);
  view.y = startY - tip.climbed;
  if (next) {
    const apart = (view.height + next.view.height) / 2 + GAP;
    if (next.startY < startY) view.y = Math.max(view.y, next.view.y + apart);
    else view.y = Math.min(view.y, next.view.y - apart);
  }
  if (tip.climbed === RISE) tip.fadeOut();
}
