import { App } from "../../core/App";
import { clockText } from "../../core/text/durations";
import { countDown } from "../../core/time/countDown";
import type { TextField } from "../../platform/text/TextField";

/** The next midnight, by the server's clock. At midnight itself a whole day is left. */
export const dayEnd = (nowMs: number): number => new Date(nowMs).setHours(24, 0, 0, 0);

/** Counts down to the next day, which brings new limits and targets. */
export function showDayLeft(field: TextField): void {
  countDown(field, dayEnd(App.TimerMgr.serverUnixtime), {
    format: (seconds) => `進行中:${clockText(seconds)}`,
    over: () => showDayLeft(field),
  });
}
