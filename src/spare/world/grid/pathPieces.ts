import type { Point } from "../../../platform/display/geometry";

/**
 * Cuts a way into pieces of `length` points; each also has the last point of the piece before. Points at which the way
 * doesn't turn are left out.
 */
export function pathCutter(points: readonly Point[], length = 2): Point[][] {
  const pieces: Point[][] = [];
  for (let at = 0; at < points.length; at += length) {
    pieces.push(cleanPath(points.slice(Math.max(0, at - 1), at + length)));
  }
  return pieces;
}

/** Leaves out the points at which the way doesn't turn. */
export function cleanPath(points: readonly Point[]): Point[] {
  const kept: Point[] = [];
  points.forEach((point, i) => {
    const before = kept.at(-1);
    const next = points[i + 1];
    if (!before || !next || slope(before, point) !== slope(point, next)) kept.push(point);
  });
  return kept;
}

const slope = (from: Point, to: Point) => (to.y - from.y) / (to.x - from.x);

/** Whether two directions are the same or neighbours. */
export const fineFaceTile = (dir: number, other: number) => [0, 1, 7].includes((dir - other + 8) % 8);
