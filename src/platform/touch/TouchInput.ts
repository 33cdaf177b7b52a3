import type { Display } from "../display/Display";
import { Emitter } from "../events/Emitter";
import { frames } from "../time/Frames";

type TouchType = "touchBegin" | "touchMove" | "touchEnd" | "touchReleasedOutside" | "tapCancel" | "tap";

declare module "../events/Emitter" {
  interface EventMap {
    touchBegin: TouchEvent;
    touchMove: TouchEvent;
    touchEnd: TouchEvent;
    /** The finger lifted off somewhere else than on the object it had touched. */
    touchReleasedOutside: TouchEvent;
    /** The finger is still down, but what it does is no tap any more. */
    tapCancel: TouchEvent;
    /** After the touch's end, unless the touch scrolled, was a long press or was cancelled. */
    tap: TouchEvent;
  }
}

export class TouchEvent {
  stopped = false;

  constructor(
    readonly type: TouchType,
    readonly touchId: number,
    readonly stageX: number,
    readonly stageY: number,
    /** The innermost object under the finger; the stage's root where nothing takes touches. */
    readonly target: Display,
    /** The system took this touch away. What was held ends, but whatever the touch would have finished is dropped. */
    readonly cancelled = false,
  ) {}

  /** Keeps this event from all objects further out. */
  stop(): void {
    this.stopped = true;
  }
}

interface Finger {
  id: number;
  x: number;
  y: number;
  target: Display;
  /** From the touched object outwards, as it stood at touch begin. */
  path: Display[];
  givesTap: boolean;
  /** When the finger came down. */
  since: number;
  /** Where the finger rests, and since when. */
  rest: { x: number; y: number; since: number };
}

const MOST_FINGERS = 2;
/** Nobody holds a button for longer than this, but the thumb that holds the phone may rest there for good. */
const REST_MS = 5000;
/** A finger that moves this far from where it rested pans or draws. */
const STILL = 50;
/** A touch that follows later than this tells nothing about how late the page hears of it. */
const NEAR_MS = 1000;

/** Turns fingers into events: listeners of `capture` first, then the target, its ancestors, the root. */
export class TouchInput {
  /** Hears every touch before anything on the stage does. */
  readonly capture = new Emitter();
  /** When the last touch happened, by the browser's clock for touches, which may run on while the phone sleeps. */
  at = 0;
  /** The same moment by the clock of `frames`, counted on from the touch before: a busy page hears late of both. */
  time = 0;
  private readonly fingers: Finger[] = [];

  constructor(private readonly root: Display) {}

  /** Fingers that are down and don't merely rest there. */
  get count(): number {
    return this.countOn(this.root);
  }

  /** Fingers that came down on an object or on something in it, and don't merely rest there. */
  countOn(display: Display): number {
    const isMeant = ({ path, rest }: Finger) => path.includes(display) && frames.time - rest.since < REST_MS;
    return this.fingers.filter(isMeant).length;
  }

  get isBusy(): boolean {
    return this.count > 0;
  }

  /** Whether a finger has come down since the last frame. */
  get isBeginning(): boolean {
    return this.fingers.some(({ since }) => since === frames.time);
  }

  begin(id: number, x: number, y: number, at = frames.now): void {
    this.note(at);
    if (this.fingers.length >= MOST_FINGERS || this.find(id)) return;
    const target = this.root.hitTest(x, y) ?? this.root;
    const since = frames.time;
    const rest = { x, y, since };
    this.fingers.push({ id, x, y, target, path: pathOf(target), givesTap: true, since, rest });
    this.dispatch(new TouchEvent("touchBegin", id, x, y, target));
  }

  move(id: number, x: number, y: number, at = frames.now): void {
    this.note(at);
    const finger = this.find(id);
    if (!finger || (finger.x === x && finger.y === y)) return;
    finger.x = x;
    finger.y = y;
    const { rest } = finger;
    if (Math.hypot(x - rest.x, y - rest.y) >= STILL) finger.rest = { x, y, since: frames.time };
    this.dispatch(new TouchEvent("touchMove", id, x, y, this.root.hitTest(x, y) ?? this.root));
  }

  end(id: number, x: number, y: number, at = frames.now): void {
    this.note(at);
    const finger = this.find(id);
    if (!finger) return;
    this.drop(id);
    const under = this.root.hitTest(x, y) ?? this.root;
    const tapped = tappedBy(finger, under);
    this.dispatch(new TouchEvent("touchEnd", id, x, y, under));
    if (!finger.target.contains(under)) {
      this.dispatch(new TouchEvent("touchReleasedOutside", id, x, y, finger.target));
    }
    if (finger.givesTap && tapped?.onStage) this.dispatch(new TouchEvent("tap", id, x, y, tapped));
  }

  /** Ends a touch that the system took away, on the object where it began and without a tap. */
  cancel(id: number, at = frames.now): void {
    const finger = this.find(id);
    if (!finger) return;
    this.note(at);
    this.drop(id);
    this.dispatch(new TouchEvent("touchEnd", id, finger.x, finger.y, finger.target, true));
  }

  cancelAll(at?: number): void {
    for (const finger of [...this.fingers]) this.cancel(finger.id, at);
  }

  /** The running touch was a drag or a long press, so no tap follows. */
  cancelTap(id: number): void {
    const finger = this.find(id);
    if (!finger?.givesTap) return;
    finger.givesTap = false;
    this.dispatch(new TouchEvent("tapCancel", id, finger.x, finger.y, finger.target));
  }

  /** For a display that now shows something else: fingers that are down on it give no tap. */
  cancelTapsOn(display: Display): void {
    for (const { id, path } of this.fingers) if (path.includes(display)) this.cancelTap(id);
  }

  givesTap(id: number): boolean {
    return !!this.find(id)?.givesTap;
  }

  /** Forgets a touch: nobody hears of it any more. */
  drop(id: number): void {
    const at = this.fingers.findIndex((finger) => finger.id === id);
    if (at >= 0) this.fingers.splice(at, 1);
  }

  private note(at: number): void {
    const since = at - this.at;
    this.time = since >= 0 && since < NEAR_MS ? Math.min(this.time + since, frames.now) : frames.now;
    this.at = at;
  }

  private find(id: number): Finger | undefined {
    return this.fingers.find((finger) => finger.id === id);
  }

  private dispatch(event: TouchEvent): void {
    this.capture.emit(event.type, event);
    if (event.stopped) return;
    for (const display of pathOf(event.target)) {
      display.emit(event.type, event);
      if (event.stopped) return;
    }
  }
}

function pathOf(target: Display): Display[] {
  const path: Display[] = [];
  for (let at: Display | null = target; at; at = at.parent) path.push(at);
  return path;
}

/** What a finger taps that lifts over `under`: the object where it began, or a button that holds both. */
function tappedBy(finger: Finger, under: Display): Display | undefined {
  if (finger.target.contains(under)) return finger.target;
  return finger.path.find((display) => display.tapsAsOne && display.contains(under));
}
