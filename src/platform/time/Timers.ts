import { guard } from "../events/Emitter";
import { getOrMake } from "../util/getOrMake";
import { type Frames, frames, type Stepper } from "./Frames";

// biome-ignore lint/suspicious/noExplicitAny: a timer hands over whatever its starter gave
export type Callback<O> = (this: O, arg?: any) => void;

interface Timer {
  fn: Callback<unknown>;
  owner: unknown;
  delay: number;
  left: number;
  /** Calls still to come; negative for ever. */
  count: number;
  arg: unknown;
  done: boolean;
}

/**
 * Timers by (function, owner): starting one that is pending restarts it. They end by `stop` or by their count,
 * never because their owner left the stage.
 */
export class Timers implements Stepper {
  private readonly byOwner = new Map<unknown, Map<unknown, Timer>>();
  private running: Timer[] = [];

  constructor(private readonly time: Frames = frames) {}

  /** The first call comes after one delay. */
  start<O>(delayMs: number, count: number, fn: Callback<O>, owner?: O, arg?: unknown): void {
    this.stop(fn, owner);
    const timer = {
      fn: fn as Callback<unknown>,
      owner,
      delay: delayMs,
      left: delayMs + this.time.since,
      count,
      arg,
      done: false,
    };
    getOrMake(this.byOwner, owner, () => new Map()).set(fn, timer);
    if (!this.running.length) this.time.add(this, 0);
    this.running.push(timer);
  }

  stop<O>(fn: Callback<O>, owner?: O): void {
    const timer = this.byOwner.get(owner)?.get(fn);
    if (timer) this.end(timer);
  }

  isRunning<O>(fn: Callback<O>, owner?: O): boolean {
    return !!this.byOwner.get(owner)?.has(fn);
  }

  step(ms: number): void {
    const { running } = this;
    const count = running.length;
    for (let i = 0; i < count; i++) {
      const timer = running[i] as Timer;
      if (timer.done) continue;
      timer.left -= ms;
      if (timer.left > 0) continue;
      // One call a frame: what was missed isn't made up.
      timer.left = Math.max(timer.left + timer.delay, 0);
      if (timer.count >= 0 && --timer.count <= 0) this.end(timer);
      guard(timer.fn, timer.owner, timer.arg);
    }
    if (running.some((timer) => timer.done)) this.running = running.filter((timer) => !timer.done);
    if (!this.running.length) this.time.remove(this);
  }

  private end(timer: Timer): void {
    timer.done = true;
    const mine = this.byOwner.get(timer.owner);
    mine?.delete(timer.fn);
    if (!mine?.size) this.byOwner.delete(timer.owner);
  }
}

export const timers = new Timers();

/** A one-shot timer; the same function may wait several times. Cancelling one that has run does nothing. */
export class Delay implements Stepper {
  private left: number;

  constructor(
    ms: number,
    private readonly fn: () => void,
    private readonly owner?: unknown,
  ) {
    this.left = ms;
    frames.add(this);
  }

  cancel(): void {
    frames.remove(this);
  }

  step(ms: number): void {
    this.left -= ms;
    if (this.left > 0) return;
    this.cancel();
    guard(this.fn, this.owner);
  }
}

export const after = <O>(ms: number, fn: (this: O) => void, owner?: O) => new Delay(ms, fn, owner);
