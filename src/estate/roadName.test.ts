import { expect, it } from "vitest";
import { testTown } from "../../tools/map/testTown";
import { ItemModeData } from "../engine/map/ItemModeData";
import { SceneData } from "../engine/map/SceneData";
import { roadName } from "./roadName";

it.each([
  ["alone", ["...", ".#.", "..."], "road_0"],
  ["a dead end", ["...", "##.", "..."], "road_8"],
  ["a street", ["...", "###", "..."], "road_9"],
  ["a bend", ["...", "##.", ".#."], "road_3"],
  ["the corner of a square", ["...", "##.", "##."], "road_3_1"],
  ["a crossing", [".#.", "###", ".#."], "road_15"],
  ["the side of a square", ["...", "###", "###"], "road_11_3"],
  ["a crossing at a square", ["##.", "###", ".#."], "road_15_1"],
  ["a square", ["###", "###", "###"], "road_16"],
])("draws %s", (_, lines, name) => {
  const tileHash = testTown(...lines);
  for (const tile of tileHash.tiles) if (tile.isSafe) tile.buildType = ItemModeData.TYPE_BROAD;
  const map: SceneData = Object.assign(Object.create(SceneData.prototype), { tileHash });
  expect(roadName(map, 1, 1)).toBe(name);
});
