import type { Display } from "../display/Display";
import { guard } from "../events/Emitter";
import { stage } from "../stage/Stage";
import { after, type Delay } from "../time/Timers";
import type { TouchEvent } from "./TouchInput";

const LONG_PRESS_MS = 1300;
const DOUBLE_TAP_MS = 500;

type Found = (event: TouchEvent) => void;

/** Watches the touches on one object; a second finger ends the try. */
abstract class Gesture {
  protected touchId: number | undefined;

  constructor(
    protected readonly target: Display,
    private readonly found: Found,
    private readonly owner?: unknown,
  ) {
    target.on("touchBegin", this.onBegin, this);
  }

  dispose(): void {
    this.target.off("touchBegin", this.onBegin, this);
    this.release();
  }

  protected abstract begun(event: TouchEvent): void;
  protected abstract ended(event: TouchEvent): void;
  protected dropped(): void {}

  protected report(event: TouchEvent): void {
    guard(this.found, this.owner, event);
  }

  private onBegin(event: TouchEvent): void {
    if (stage.touches.count > 1) {
      this.release();
      return;
    }
    this.touchId = event.touchId;
    stage.touches.capture.on("touchEnd", this.onEnd, this);
    this.begun(event);
  }

  private onEnd(event: TouchEvent): void {
    if (event.touchId !== this.touchId) return;
    this.release();
    if (!event.cancelled) this.ended(event);
  }

  private release(): void {
    this.touchId = undefined;
    stage.touches.capture.off("touchEnd", this.onEnd, this);
    this.dropped();
  }
}

/** Reports a finger that has stayed down for 1300 ms, or for as long as told. No tap follows. */
export class LongPress extends Gesture {
  private delay: Delay | undefined;

  constructor(
    target: Display,
    found: Found,
    owner?: unknown,
    private readonly ms = LONG_PRESS_MS,
  ) {
    super(target, found, owner);
  }

  protected begun(event: TouchEvent): void {
    this.delay?.cancel();
    this.delay = after(this.ms, () => {
      if (!this.target.onStage || !stage.touches.givesTap(event.touchId)) return;
      stage.touches.cancelTap(event.touchId);
      this.report(event);
    });
  }

  protected ended(): void {}

  protected override dropped(): void {
    this.delay?.cancel();
    this.delay = undefined;
  }
}

/** Reports the second release within 500 ms of the first touch. */
export class DoubleTap extends Gesture {
  private firstAt: number | undefined;
  private taps = 0;

  protected begun(): void {
    if (this.firstAt === undefined || stage.now - this.firstAt > DOUBLE_TAP_MS) {
      this.firstAt = stage.now;
      this.taps = 0;
    }
  }

  protected ended(event: TouchEvent): void {
    this.taps++;
    if (this.taps < 2 || this.firstAt === undefined) return;
    const inTime = stage.now - this.firstAt <= DOUBLE_TAP_MS;
    this.firstAt = undefined;
    if (inTime) this.report(event);
  }
}

/** Reports every release, whether or not the finger has moved. */
export class Drag extends Gesture {
  protected begun(): void {}

  protected ended(event: TouchEvent): void {
    this.report(event);
  }
}
