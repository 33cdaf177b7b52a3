import type { KitPart } from "../../platform/kit/KitObject";
import { stage } from "../../platform/stage/Stage";
import { timers } from "../../platform/time/Timers";
import type { TouchEvent } from "../../platform/touch/TouchInput";

const FIRST_MS = 500;
const THEN_MS = 150;
/** How often a held button repeats its action until it gets quick. */
const SLOWLY = 2;

/**
 * Acts as soon as a button is touched, and again and again while it is held: first slowly, then quickly. It ends with
 * the touch, when the button can't be pressed any more or leaves the stage, and when `act` answers false. It doesn't
 * wait for answers of the server: `act` looks at what is known by then.
 *
 *     new HoldRepeat(this.parts.btn_upLv, () => this.levelUp());
 */
export class HoldRepeat {
  private finger: number | undefined;
  private times = 0;

  constructor(
    private readonly button: KitPart,
    private readonly act: () => boolean | undefined,
    /** The time between two calls, if it is always the same. */
    private readonly steadyMs?: number,
  ) {
    button.on("touchBegin", this.onBegin, this);
    button.on("removed", this.stop, this);
  }

  stop(): void {
    this.finger = undefined;
    timers.stop(this.repeat, this);
    stage.touches.capture.off("touchEnd", this.onEnd, this);
  }

  private onBegin({ touchId }: TouchEvent): void {
    if (this.finger !== undefined) return;
    this.finger = touchId;
    this.times = 0;
    stage.touches.capture.on("touchEnd", this.onEnd, this);
    timers.start(this.steadyMs ?? FIRST_MS, -1, this.repeat, this);
    if (this.act() === false) this.stop();
  }

  private repeat(): void {
    if (++this.times === SLOWLY && !this.steadyMs) timers.start(THEN_MS, -1, this.repeat, this);
    if (!this.button.touchable || !this.button.isSeen || this.act() === false) this.stop();
  }

  private onEnd({ touchId }: TouchEvent): void {
    if (touchId === this.finger) this.stop();
  }
}
