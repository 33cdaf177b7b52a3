import { corner, first, last, type Point, smooth } from "../curves";
import type { Head } from "../Head";

/** A level of a hat: its height, half widths aside and ahead, and how far back its middle lies. */
type Level = readonly [v: number, wide: number, deep: number, middle: number];

/** The outline of a round thing on the head: its front edge, its sides and its top. */
export function standing(
  head: Head,
  levels: readonly Level[],
  top: (highest: Point[]) => readonly Point[],
): string {
  const rings = levels.map(([v, wide, deep, middle]) => head.ring(v, wide, deep, middle));
  const front = first(rings);
  return smooth([
    corner(first(front)),
    ...rings.slice(1, -1).map((ring) => first(ring)),
    ...top(last(rings)),
    ...rings
      .slice(1, -1)
      .map((ring) => last(ring))
      .toReversed(),
    corner(last(front)),
    ...front.slice(1, -1).toReversed(),
  ]);
}
