import { ramps } from "../look";
import { onLeft, type Rect } from "./iso";
import { lantern } from "./props";
import type { Bay } from "./walls";

const { gold, stone, clay } = ramps;

export interface Structure {
  /** Footprint in tiles, along x and y. */
  size: readonly [w: number, h: number];
  body: string;
}

export type Design = (level: number, seed: string) => Structure;

/** The ridge of a house's roof: simple at low levels, of gold at high ones. */
export const ridgeOf = (level: number) => (level >= 5 ? gold : level >= 3 ? clay : stone);

export const storeysOf = (level: number) => (level >= 7 ? 3 : level >= 3 ? 2 : 1);

export const rows = (bays: readonly Bay[], count: number): Bay[] =>
  Array.from({ length: count }, (_, i) => bays[i % bays.length] as Bay);

export const lanterns = (ground: Rect, z: number, count: number) =>
  onLeft(
    ground.x1 + 0.2,
    ground.y0,
    z,
    ...Array.from(
      { length: count },
      (_, i) =>
        `<g transform="translate(${((i + 0.5) * (ground.y1 - ground.y0) * 50) / count} -46)">${lantern()}</g>`,
    ),
  );
