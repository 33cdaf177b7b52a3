// Where buildings help their neighbours. How much, is told by `buff` of their grade.
import type { Rect } from "../../src/platform/display/geometry";
import { designed } from "../art/town/building";

/** Young shops help only before them; later ones, and whatever adorns, on all four sides. */
const ALL_SIDES_FROM_LEVEL = 5;
const FIRST_ADORNMENT = 501;

/** The tiles under a building, along x and y. */
export const footprint = (model: string): readonly [w: number, h: number] => designed(model).size;

/** Rectangles from the front tile, each ending at `x`, `y`. */
export function auraOf(model: string, kind: number, level: number): Rect[] {
  const [w, h] = footprint(model);
  const before = [
    { x: 1, y: 0, width: 1, height: h },
    { x: 0, y: 1, width: w, height: 1 },
  ];
  if (level < ALL_SIDES_FROM_LEVEL && kind < FIRST_ADORNMENT) return before;
  return [...before, { x: -w, y: 0, width: 1, height: h }, { x: 0, y: -h, width: w, height: 1 }];
}
