import type { TextField } from "../../platform/text/TextField";
import { type Tween, tween } from "../../platform/time/Tween";

/** Counts a text up from 0; the caller goes on from its tween. */
export function countUp(
  field: TextField,
  amount: number,
  ms: number,
  write: (amount: number) => string,
): Tween<{ amount: number }> {
  const counter = { amount: 0 };
  const onStep = () => {
    field.text = write(Math.floor(counter.amount));
  };
  onStep();
  return tween(counter, { onStep }).to({ amount }, ms);
}
