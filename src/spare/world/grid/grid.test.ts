import { beforeEach, expect, it } from "vitest";
import { cleanPath, fineFaceTile, pathCutter } from "./pathPieces";
import { SceneAstar } from "./SceneAstar";
import { Tile } from "./Tile";
import { TileAstar } from "./TileAstar";
import { TileGroup } from "./TileGroup";
import { TileUtils } from "./TileUtils";

/** Each text is a row, each digit a tile of that type; a blank stands for no tile. */
function grid(...rows: string[]): TileGroup {
  const group = new TileGroup();
  rows.forEach((row, y) => {
    [...row].forEach((type, x) => {
      if (type !== " ") group.putItem(new Tile(x, y, Number(type)));
    });
  });
  return group;
}

it("turns pixels into tiles and tiles into pixels", () => {
  expect(TileUtils.pixelsToTile(-10, 20)).toEqual({ x: 0, y: 0 });
  expect(TileUtils.pixelsAlginTile(-10, 20)).toEqual({ x: -35, y: 17.5 });
  expect(TileUtils.tileToPixels({ x: 2, y: 3 })).toEqual({ x: 175, y: 122 });
  const edges = [1, 2, 4, 7].map((dir) => TileUtils.getGridBoundsPointByDir({ x: 175, y: 122 }, dir));
  expect(edges).toEqual([
    { x: 210, y: 105 },
    { x: 208, y: 122 },
    { x: 175, y: 137.5 },
    { x: 140, y: 105 },
  ]);
  const [one, other] = [
    { x: 1, y: 1 },
    { x: 80, y: 40 },
  ];
  expect([TileUtils.isSameSlope(one, other), one, other]).toEqual([
    true,
    { x: 35, y: 17.5 },
    { x: 105, y: 52.5 },
  ]);
});

it("knows what lies around a tile", () => {
  const group = grid("   ", "  1", " 0 ");
  expect(group.get8Grids({ x: 1, y: 1 })).toEqual([{ x: 175, y: 52 }]);
  expect([group.isBlock(1, 2), group.isBlock(9, 9), group.isBlock(2, 1), group.isAlpha(9, 9)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(group.get8GridsKeys({ x: 0, y: 0 }).join(" ")).toBe("-1_-1 -1_0 -1_1 0_-1 0_0 0_1 1_-1 1_0 1_1");
});

it("heads straight on, or for the turn of the way", () => {
  const group = grid("1111", "1111", "1111", "1111");
  const cases: [to: [number, number], tile: [number, number]][] = [
    [
      [3, 3],
      [2, 2],
    ],
    [
      [0, 3],
      [0, 2],
    ],
    [
      [3, 1],
      [2, 0],
    ],
  ];
  for (const [[x, y], [tileX, tileY]] of cases) {
    const { x: pixelX, y: pixelY } = group.getFitPt({ x: 0, y: 0 }, { x, y });
    expect(TileUtils.pixelsToTile(pixelX, pixelY)).toEqual({ x: tileX, y: tileY });
  }
  expect(grid("1   ", "   1").getFitPt({ x: 0, y: 0 }, { x: 3, y: 1 })).toEqual({ x: 245, y: 52.5 });
});

it("finds ways in eight directions", () => {
  const way = (group: TileGroup, ends: [number, number, number, number], limit?: number) =>
    new TileAstar()
      .getPath(group, ...ends, limit)
      .map(({ x, y }) => TileUtils.pixelsToTile(x, y))
      .map(({ x, y }) => `${x}${y}`)
      .join(" ");
  expect(new TileAstar().getPath(grid("11"), 0, 0, 1, 0)).toEqual([
    { x: 35, y: 17 },
    { x: 105, y: 17 },
  ]);
  expect(way(grid("1111"), [0, 0, 3, 0])).toBe("00 10 20 30");
  expect(way(grid("10", "01"), [0, 0, 1, 1])).toBe("00 00");
  expect(way(grid("1 ", " 1"), [0, 0, 1, 1])).toBe("00 11");
  expect(way(grid("1 1"), [0, 0, 2, 0])).toBe("00 00");
  expect(way(grid("2111"), [0, 0, 3, 0])).toBe("10 20 30");
  expect(way(grid("1111111"), [0, 0, 6, 0], 2)).toBe("00 10 20 30");
  expect(way(grid("0"), [0, 0, 0, 0])).toBe("");
});

it("cuts a way into pieces and leaves out what lies on a line", () => {
  const points = [0, 1, 2, 3, 4].map((x) => ({ x, y: x === 4 ? 9 : 0 }));
  expect(pathCutter(points).map((piece) => piece.map(({ x }) => x))).toEqual([
    [0, 1],
    [1, 3],
    [3, 4],
  ]);
  expect(cleanPath(points).map(({ x }) => x)).toEqual([0, 3, 4]);
  expect([fineFaceTile(0, 7), fineFaceTile(7, 0), fineFaceTile(3, 3), fineFaceTile(0, 2)]).toEqual([
    true,
    true,
    true,
    false,
  ]);
});

beforeEach(() => {
  SceneAstar.nodes.length = 0;
});

it("leads to another scene over one in between at most", () => {
  const scenes = ["1", "2", "3", "4"];
  for (const [i, from] of scenes.slice(0, 3).entries()) {
    const to = scenes[i + 1] as string;
    SceneAstar.nodes.push({ curr_id: from, curr_x: i, curr_y: 5, tar_id: to, tar_x: 0, tar_y: 0 });
  }
  expect(SceneAstar.getPath("1", "3")).toEqual([
    { scene_id: "1", x: 0, y: 5, tar_scene: "2" },
    { scene_id: "2", x: 1, y: 5, tar_scene: "3" },
  ]);
  expect([SceneAstar.getPath("1", "4"), SceneAstar.getPath("5", "5")]).toEqual([[], []]);
  SceneAstar.nodes.push({ curr_id: "1", curr_x: 8, curr_y: 8, tar_id: "3", tar_x: 0, tar_y: 0 });
  expect(SceneAstar.getPath("1", "3")).toHaveLength(1);
});
