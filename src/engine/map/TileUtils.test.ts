import { expect, it } from "vitest";
import { LinearUtils } from "./LinearUtils";
import { Tile } from "./Tile";
import { TileUtils } from "./TileUtils";

it("gives each pixel to one tile, which owns its upper edges", () => {
  const owners = [
    [100, 200, "2|4"],
    [0, 0, "0|0"],
    [-40, 30, "1|0"],
    [0, -1, "-1|-1"],
  ] as const;
  for (const [x, y, key] of owners) {
    const tile = TileUtils.pixeToTile(x, y);
    expect(`${tile.x}|${tile.y}`).toBe(key);
  }
  for (const [x, y] of [
    [-6, 103],
    [7, -9],
  ] as const) {
    const corner = TileUtils.tileToPixel(x, y);
    expect(TileUtils.pixeToTile(corner.x, corner.y)).toEqual({ x, y });
  }
  const tile = new Tile(2, 3);
  expect([tile.pixel_x, tile.pixel_y, tile.getBounds()]).toEqual([
    40,
    180,
    { x: 0, y: 150, width: 80, height: 60 },
  ]);
});

it("faces one of eight ways, clockwise from up, and left where there is nowhere to look", () => {
  const targets = [
    [0, -9],
    [9, -9],
    [9, 0],
    [9, 9],
    [0, 9],
    [-9, 9],
    [-9, 0],
    [-9, -9],
    [0, 0],
  ] as const;
  expect(targets.map(([x, y]) => LinearUtils.getCharDir(0, 0, x, y))).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 6]);
});
