import { dice, pick } from "../art/draw";
import { perform } from "./effects";
import type { InstrumentName } from "./instruments";

/** Half tones of the scale in which everything is played, above a c. */
const scale = [0, 2, 4, 7, 9];
const STEPS = 8;
const NOTES = 6;

const pitch = (step: number) => 60 + 12 * Math.floor(step / scale.length) + (scale[step % scale.length] ?? 0);

/** The short melody with which somebody speaks. Other phrases of the same person keep instrument and pitch. */
export function greeting(name: string): Float32Array {
  const person = dice(name.replace(/_[a-z]+$/, ""));
  const instrument = pick<InstrumentName>(["zither", "flute"], person());
  const lowest = Math.floor(person() * scale.length);
  const roll = dice(name);
  let step = Math.floor(roll() * 4);
  const melody = Array.from({ length: NOTES }, () => {
    step = Math.max(0, Math.min(step + pick([-2, -1, 1, 1, 2], roll()), STEPS - 1));
    return pitch(lowest + step);
  });
  return perform([
    [instrument, instrument === "flute" ? 0.24 : 0.17, ...melody],
    ["chime", 0, pitch(lowest) + 24],
  ]);
}
