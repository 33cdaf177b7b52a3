import { clockText } from "../../core/text/durations";
import { countDown } from "../../core/time/countDown";
import type { TextField } from "../../platform/text/TextField";

/** Counts down to a project's end, given in seconds of the server's clock; after that, the field is empty. */
export const showRemaining = (field: TextField, endTime: number): void =>
  countDown(field, endTime * 1000, {
    format: (seconds) => (seconds > 0 ? clockText(seconds) : ""),
  });
