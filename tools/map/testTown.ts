import { Tile, TileFlag } from "../../src/engine/map/Tile";
import { TileGroup } from "../../src/engine/map/TileGroup";

const flags: Record<string, number> = { ".": TileFlag.walk, "#": TileFlag.walk | TileFlag.safe, x: 0 };

/** Tiles for tests: lines count `x`, their characters `y`. "." is meadow, "#" road, "x" blocked, " " no tile. */
export function testTown(...lines: string[]): TileGroup {
  const town = new TileGroup();
  lines.forEach((line, x) => {
    [...line].forEach((character, y) => {
      const found = flags[character];
      if (found !== undefined) town.put(new Tile(x, y, found));
    });
  });
  return town;
}
