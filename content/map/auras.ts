// The tiles on which a building helps its neighbours. How much it helps, is told by `buff` of its grade.
import type { Rect } from "../../src/platform/display/geometry";
import { designed } from "../art/town/building";

/** Below this level, shops only help the tiles before them; later, they help on all four sides, as decorations do. */
const ALL_SIDES_FROM_LEVEL = 5;
const FIRST_ADORNMENT = 501;

/** The tiles under a building, along x and y. */
export const footprint = (model: string): readonly [w: number, h: number] => designed(model).size;

/** The rectangles of tiles that a building helps, counted from its front tile; each ends at `x`, `y`. */
export function auraOf(model: string, kind: number, level: number): Rect[] {
  const [w, h] = footprint(model);
  const before = [
    { x: 1, y: 0, width: 1, height: h },
    { x: 0, y: 1, width: w, height: 1 },
  ];
  if (level < ALL_SIDES_FROM_LEVEL && kind < FIRST_ADORNMENT) return before;
  return [...before, { x: -w, y: 0, width: 1, height: h }, { x: 0, y: -h, width: w, height: 1 }];
}
