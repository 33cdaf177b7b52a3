import type { Display } from "../../platform/display/Display";
import { App } from "../App";
import { clockText } from "../text/durations";
import type { Tick } from "./Tick";

type Field = Display & { text: string };

interface CountdownOptions {
  /** Writes the whole seconds that are left; without it they are written as 01:02:05. */
  format?(seconds: number): string;
  /** Called once when the time is up, or when the field comes back to the stage after that. */
  over?(): void;
}

const running = new WeakMap<Field, Countdown>();

/**
 * Shows in a text field how long it is until a server time, in milliseconds. It rests while the field is off the stage
 * and ends with it; another call for the same field takes its place, as when a row is drawn anew.
 *
 *     countDown(this.parts.txt_time, bag.endMs, { over: () => this.showSoldOut() });
 *
 * Where the server tells a duration, keep its end: `App.TimerMgr.timeIn(durationMs)`.
 */
export function countDown(field: Field, endMs: number, options: CountdownOptions = {}): void {
  stopCountDown(field);
  const countdown = new Countdown(field, endMs, options);
  running.set(field, countdown);
  countdown.show();
}

/** For a row that no longer waits for anything. The text stays. */
export function stopCountDown(field: Field): void {
  running.get(field)?.end();
  running.delete(field);
}

class Countdown {
  private tick: Tick | null = null;

  constructor(
    private readonly field: Field,
    private readonly endMs: number,
    private readonly options: CountdownOptions,
  ) {
    field.on("added", this.show, this);
    field.on("removed", this.rest, this);
  }

  end(): void {
    this.rest();
    this.field.off("added", this.show, this);
    this.field.off("removed", this.rest, this);
  }

  /** The next call comes when the next second is over, not a second later. */
  show(): void {
    const { field, options } = this;
    const left = Math.max(0, this.endMs - App.TimerMgr.serverUnixtime);
    const seconds = Math.ceil(left / 1000);
    field.text = options.format?.(seconds) ?? clockText(seconds);
    if (!field.onStage) return;
    if (seconds > 0) {
      App.TimerMgr.unregTick(this.tick);
      this.tick = App.TimerMgr.regTick(left - (seconds - 1) * 1000, this.show, this);
    } else {
      stopCountDown(field);
      options.over?.();
    }
  }

  private rest(): void {
    App.TimerMgr.unregTick(this.tick);
    this.tick = null;
  }
}
