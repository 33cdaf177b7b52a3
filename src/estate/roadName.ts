import type { SceneData } from "../engine/map/SceneData";

/** A dead end is named after the side away from its neighbour. */
const ends: Readonly<Record<number, number>> = { 1: 8, 8: 1, 2: 4, 4: 2 };

/**
 * By the open sides of a tile: which corners between them are paved as well, in the order of the pictures _1, _2 … On
 * the screen N lies above the tile, E left, W right and S below.
 */
const corners: Readonly<Record<number, readonly string[]>> = {
  3: ["E"],
  5: ["N"],
  10: ["S"],
  12: ["W"],
  7: ["N", "E", "NE"],
  11: ["E", "S", "ES"],
  13: ["N", "W", "NW"],
  14: ["W", "S", "WS"],
  15: ["N", "E", "S", "W", "NE", "ES", "WS", "NW", "NES", "EWS", "NWS", "NEW", "NS", "EW"],
};
const SQUARE = "16";

/** The name of a road tile's picture, which depends on the roads around it. */
export function roadName(map: SceneData, x: number, y: number): string {
  const sides = map.getTileValue(x, y);
  const looks = corners[sides];
  if (!looks) return `road_${ends[sides] ?? sides}`;
  const behind = map.getTileValue(x - 1, y);
  const before = map.getTileValue(x + 1, y);
  const paved =
    (sides & 4 && sides & 1 && behind & 1 ? "N" : "") +
    (sides & 2 && sides & 1 && before & 1 ? "E" : "") +
    (sides & 4 && sides & 8 && behind & 8 ? "W" : "") +
    (sides & 2 && sides & 8 && before & 8 ? "S" : "");
  if (paved === "NEWS") return `road_${SQUARE}`;
  return paved ? `road_${sides}_${looks.indexOf(paved) + 1}` : `road_${sides}`;
}
