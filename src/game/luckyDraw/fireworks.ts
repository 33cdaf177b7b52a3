import { Util } from "../../core/util/Util";

export interface Firework {
  readonly x: number;
  readonly y: number;
  readonly color: number;
}

const colors = [3, 4, 5, 6];
const heights = [-100, -40, 0];
export const places = [80, 100, 160, 240, 300, 360, 450, 520, 600, 670, 710];

const pick = (list: readonly number[]) => list[Util.getRandomInt(0, list.length - 1)] as number;

/** Fireworks that rise together: each has a place of its own, and none has the colour of the one before it. */
export function fireworks(count: number): Firework[] {
  const shot: Firework[] = [];
  const free = [...places];
  while (shot.length < count) {
    const color = pick(colors.filter((one) => one !== shot.at(-1)?.color));
    const [place = 0] = free.splice(Util.getRandomInt(0, free.length - 1), 1);
    shot.push({ x: place + Util.getRandomInt(5, 20), y: pick(heights), color });
  }
  return shot;
}
