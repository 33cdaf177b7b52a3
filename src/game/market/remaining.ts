import { clockText } from "../../core/text/durations";
import { countDown } from "../../core/time/countDown";
import type { TextField } from "../../platform/text/TextField";

/** Until a project ends, in seconds of the server; then nothing. */
export const showRemaining = (field: TextField, endTime: number): void =>
  countDown(field, endTime * 1000, {
    format: (seconds) => (seconds > 0 ? clockText(seconds) : ""),
  });
