import { expect, it } from "vitest";
import { autoDepther, isInFront, type Standing } from "./depthOrder";
import { TileUtils } from "./TileUtils";

/** Something whose front tile is this one; it may also stand between tiles. */
const on = (
  name: string,
  tileX: number,
  tileY: number,
  sideX = 1,
  sideY = 1,
): Standing & { name: string } => ({
  name,
  ...TileUtils.tileToPixel(tileX, tileY),
  model: { sideX, sideY },
  isDisposed: false,
});

it("tells for two footprints which is drawn first", () => {
  const house = on("house", 10, 20, 3, 2);
  const others: [where: string, inFront: boolean, other: Standing][] = [
    ["below", true, on("", 11, 21)],
    ["above", false, on("", 7, 18)],
    ["at the lower left wall", true, on("", 11, 20)],
    ["at the lower right wall", true, on("", 10, 21)],
    ["at the upper left wall", false, on("", 9, 18)],
    ["at the upper right wall", false, on("", 7, 20)],
    ["long, before the lower left wall", true, on("", 12, 24, 2, 8)],
    ["long, behind the upper left wall", false, on("", 12, 18, 8, 1)],
  ];
  for (const [where, inFront, other] of others) {
    expect([where, isInFront(house, other), isInFront(other, house)]).toEqual([where, inFront, !inFront]);
  }
});

it("draws everything after what it covers, and leaves out what has no place", () => {
  const street = [
    on("gate", 14, 24, 1, 5),
    on("hall", 8, 22, 5, 5),
    on("lamp", 9, 23),
    on("shop", 12, 18, 3, 3),
    on("walker", 9.4, 19.3),
    on("tree", 2, 17),
    on("carried", 5, 5),
    { ...on("gone", 9, 30), isDisposed: true },
  ];
  const sorted = autoDepther(street);
  expect(sorted.map(({ name }) => name).sort()).toEqual(["gate", "hall", "lamp", "shop", "tree", "walker"]);
  sorted.forEach((first, i) => {
    for (const later of sorted.slice(i + 1)) {
      expect([later.name, first.name, isInFront(later, first) && !isInFront(first, later)]).toContain(false);
    }
  });
  expect(autoDepther([])).toEqual([]);
});
