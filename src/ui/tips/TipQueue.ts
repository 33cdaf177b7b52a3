import { frames, type Stepper } from "../../platform/time/Frames";
import type { TipsView } from "./TipsView";

/** How fast tips rise: pixels a millisecond, and the most in one frame, so that a slow one leaves time to read. */
const SPEED = 0.15;
const MOST_CLIMB = 30;
const GAP = 3;
const RISE = 120;
const MOST_RISING = 10;

/** Moves the tips that are waiting or on their way: some play one after another, others rise together. */
export class TipQueue implements Stepper {
  /** The oldest first. */
  readonly tips: TipsView[] = [];

  add(tip: TipsView): void {
    tip.view.visible = false;
    this.tips.push(tip);
    frames.add(this);
  }

  remove(tip: TipsView): void {
    const index = this.tips.indexOf(tip);
    if (index >= 0) this.tips.splice(index, 1);
  }

  step(ms: number): void {
    const { tips } = this;
    if (!tips.length) frames.remove(this);
    tips.find(({ rises }) => !rises)?.play();
    const rising = tips.filter(({ rises }) => rises).slice(0, MOST_RISING);
    const climb = Math.min(ms * SPEED, MOST_CLIMB);
    // The newest first, so that each finds the next one at its new place.
    for (const tip of rising.reverse()) rise(tip, tips[tips.indexOf(tip) + 1], climb);
  }
}

/** Moves a tip up by `climb`, and further where the next one needs the room. A next one on a higher line stops it. */
function rise(tip: TipsView, next: TipsView | undefined, climb: number): void {
  const { view, startY } = tip;
  view.visible = true;
  tip.climbed = Math.min(tip.climbed + climb, RISE);
  view.y = startY - tip.climbed;
  if (next) {
    const apart = (view.height + next.view.height) / 2 + GAP;
    if (next.startY < startY) view.y = Math.max(view.y, next.view.y + apart);
    else view.y = Math.min(view.y, next.view.y - apart);
  }
  if (tip.climbed === RISE) tip.fadeOut();
}
