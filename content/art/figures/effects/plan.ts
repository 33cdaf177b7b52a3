import type { DrawnPart } from "../DrawnPart";
import type { DrawnAct } from "../writeActs";
import type { Moment } from "./particles";

export type Size = readonly [width: number, height: number, footX?: number, footY?: number];

/** Large effects have fewer frames, since all of them stay in the phone's memory. */
const speedOf = ([width, height]: Size) => (width * height > 90_000 ? 100 : 60);

export function act(size: Size, ms: number, replay: number, dirs: 1 | 8 = 1): DrawnAct {
  const [width, height, x = width / 2, y = height / 2] = size;
  const speed = speedOf(size);
  return { frames: Math.round(ms / speed), dirs, replay, speed, size: [width, height], foot: [x, y] };
}

type Entry = readonly [act: DrawnAct, draw: (t: number, dir: number) => string];

export const part = (entries: Record<string, Entry>): DrawnPart => ({
  acts: Object.fromEntries(Object.entries(entries).map(([name, [plan]]) => [name, plan])),
  draw(name, dir, frame) {
    const [plan, draw] = entries[name] ?? [];
    return plan && draw ? draw(frame / plan.frames, dir) : "";
  },
});

export const once = (size: Size, ms: number, draw: Moment) => part({ stand: [act(size, ms, 1), draw] });
export const loop = (size: Size, ms: number, draw: Moment) => part({ stand: [act(size, ms, -1), draw] });

/** Effects by their names; each is put together when it is first asked for. */
export type Effects = Record<string, () => DrawnPart>;
