import { expect, it } from "vitest";
import { testTown } from "../../../tools/map/testTown";
import { Tile } from "./Tile";
import { TileAstar } from "./TileAstar";
import type { TileGroup } from "./TileGroup";
import { TileUtils } from "./TileUtils";

const finder = new TileAstar();

function way(town: TileGroup, ...[fromX, fromY, toX, toY]: [number, number, number, number]): string {
  const tiles = finder
    .getPath(town, fromX, fromY, toX, toY)
    .map(({ x, y }) => TileUtils.pixeToTile(x, y))
    .map(({ x, y }) => `${x}${y}`);
  return tiles.join(" ");
}

it("finds the way that people take", () => {
  const meadow = ["....", "....", "...."];
  const cases: [why: string, lines: string[], ends: [number, number, number, number], way: string][] = [
    ["straight", meadow, [0, 0, 0, 3], "00 01 02 03"],
    ["to where one is: two points", meadow, [1, 1, 1, 1], "11 11"],
    ["around a wall", ["...", "xx.", "..."], [0, 0, 2, 0], "00 01 02 12 22 21 20"],
    ["over the road, though longer", [".....", "#####"], [0, 0, 0, 4], "00 10 11 12 13 14 04"],
    ["to the nearest tile of a closed yard", ["...xxx", "...x.x", "...xxx"], [1, 0, 1, 4], "10 11 12"],
    ["from and to the nearest free tile", ["x...x"], [0, 0, 0, 4], "01 02 03"],
    ["from a tile without neighbours", [".  ."], [0, 0, 0, 3], "00 00"],
    ["nowhere", ["."], [0, 0, 0, 20], ""],
  ];
  for (const [why, lines, ends, expected] of cases) {
    expect([why, way(testTown(...lines), ...ends)]).toEqual([why, expected]);
  }
});

it("goes around people where it can, and never into fog", () => {
  const street = testTown("...", "###", "###");
  const porter = street.takeTile(1, 1) as Tile;
  porter.walkType = 0;
  porter.blockOwner = Tile.ROBOT;
  expect(way(street, 1, 0, 1, 2)).toBe("10 20 21 22 12");
  expect(new TileAstar(false).getPath(street, 1, 0, 1, 2)).toHaveLength(3);
  for (const y of [0, 1, 2]) (street.takeTile(2, y) as Tile).isFogged = true;
  expect(way(street, 1, 0, 1, 2)).toBe("10 11 12");
});

it("looks at a thousand tiles and goes as near as it came", () => {
  const plain = testTown(...Array.from({ length: 60 }, () => ".".repeat(60)));
  expect(finder.getPath(plain, 0, 0, 59, 59)).toHaveLength(45);
  expect(finder.getPath(plain, 0, 0, 0, 59)).toHaveLength(60);
});
