import type { KitPart } from "../../platform/kit/KitObject";
import { stage } from "../../platform/stage/Stage";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { TouchEvent } from "../../platform/touch/TouchInput";

interface Parts {
  left: KitPart;
  right: KitPart;
  /** Where the finger swipes. */
  area: KitPart;
  /** Follows the finger, and comes in from the side that the player turned to. */
  figure?: KitPart;
  /** Whether there is a first and a last one; else the steps go round and round. */
  isLine?: boolean;
}

/** How far a finger has to go for a swipe. */
const LEAST_SWIPE = 20;
const COMES_FROM = 160;
const COMES_MS = 220;

/**
 * Lets the player go through a row of people, or anything else of which one shows, by arrows and swipes.
 *
 *     this.heroes = new StepThrough({ left: btn_left, right: btn_right, area: group_role }, (at) => this.showHero(at));
 *     this.heroes.begin(ids.length, ids.indexOf(id));
 */
export class StepThrough {
  index = 0;
  private count = 0;
  private finger: number | undefined;
  private from = 0;
  /** The arrow on which the finger came down. */
  private arrow: KitPart | undefined;
  /** How far the figure stands beside its place. */
  private shifted = 0;
  private readonly shift = { by: 0 };

  constructor(
    private readonly parts: Parts,
    private readonly show: (index: number) => void,
    private readonly leastSwipe = LEAST_SWIPE,
  ) {
    parts.left.on("tap", this.back, this);
    parts.right.on("tap", this.next, this);
    // Arrows lie over the area: what begins on one may be a swipe, too.
    for (const part of [parts.area, parts.left, parts.right]) part.on("touchBegin", this.onBegin, this);
    parts.area.on("removed", this.letGo, this);
  }

  /** Sets how many there are, and which one shows; it doesn't call `show`. With less than two there are no arrows. */
  begin(count: number, index = 0): void {
    this.count = count;
    this.index = Math.max(0, index);
    this.showArrows();
  }

  private showArrows(): void {
    const { left, right, isLine } = this.parts;
    left.visible = this.count > 1 && !(isLine && this.index === 0);
    right.visible = this.count > 1 && !(isLine && this.index === this.count - 1);
  }

  back(): void {
    this.step(-1);
  }

  next(): void {
    this.step(1);
  }

  private step(by: 1 | -1): void {
    const next = (this.index + by + this.count) % this.count;
    if (this.count < 2 || (this.parts.isLine && next !== this.index + by)) {
      this.slideFrom(this.shifted);
      return;
    }
    this.index = next;
    this.showArrows();
    this.show(next);
    this.slideFrom(by * COMES_FROM);
  }

  private onBegin({ touchId, stageX, target }: TouchEvent): void {
    if (this.count < 2 || this.finger !== undefined) return;
    this.finger = touchId;
    this.from = stageX;
    this.arrow = [this.parts.left, this.parts.right].find((one) => one.contains(target));
    stopTweens(this.shift);
    stage.touches.capture.on("touchMove", this.onMove, this);
    stage.touches.capture.on("touchEnd", this.onEnd, this);
  }

  private onMove(touch: TouchEvent): void {
    const { touchId, stageX } = touch;
    if (touchId !== this.finger) return;
    if (this.isSwipe(touch)) stage.touches.cancelTap(touchId);
    this.place((stageX - this.from) / 2);
  }

  private onEnd(touch: TouchEvent): void {
    const { touchId, stageX, cancelled } = touch;
    if (touchId !== this.finger) return;
    this.letGo();
    if (cancelled || !this.isSwipe(touch)) this.slideFrom(this.shifted);
    else this.step(stageX > this.from ? -1 : 1);
  }

  /** A finger that only slips on an arrow taps it. */
  private isSwipe({ stageX, target }: TouchEvent): boolean {
    return Math.abs(stageX - this.from) > this.leastSwipe && !this.arrow?.contains(target);
  }

  private letGo(): void {
    this.finger = undefined;
    stage.touches.capture.off("touchMove", this.onMove, this);
    stage.touches.capture.off("touchEnd", this.onEnd, this);
  }

  private slideFrom(x: number): void {
    if (!this.parts.figure) return;
    stopTweens(this.shift);
    this.shift.by = x;
    this.place(x);
    tween(this.shift, { onStep: () => this.place(this.shift.by) }).to({ by: 0 }, COMES_MS, "quadOut");
  }

  private place(x: number): void {
    const { figure } = this.parts;
    if (!figure) return;
    figure.x += x - this.shifted;
    this.shifted = x;
  }
}
