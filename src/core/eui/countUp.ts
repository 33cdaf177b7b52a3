import type { TextField } from "../../platform/text/TextField";
import { type Tween, tween } from "../../platform/time/Tween";

interface Count {
  amount: number;
}

const running = new WeakMap<TextField, Tween<Count>>();

/** Counts a text up to an amount, from 0 or another one; the caller can go on with the tween that it gets. */
export function countUp(
  field: TextField,
  amount: number,
  ms: number,
  write: (amount: number) => string = String,
  from = 0,
): Tween<Count> {
  running.get(field)?.stop();
  const count = { amount: from };
  const onStep = () => {
    field.text = write(Math.floor(count.amount));
  };
  onStep();
  const counting = tween(count, { onStep }).to({ amount }, ms);
  running.set(field, counting);
  return counting;
}
