import { beforeEach, expect, it } from "vitest";
import { testTown } from "../../tools/map/testTown";
import { ItemModeData } from "../engine/map/ItemModeData";
import { MainSceneData } from "../engine/map/MainSceneData";
import { TileUtils } from "../engine/map/TileUtils";
import { BuildData } from "../game/buildings/BuildData";
import { Build } from "./Build";
import { findFreePlace, findGoodsPlace } from "./freePlace";

const MILL = 1;
const SIDE = 2;

let estate: MainSceneData;

const town = (...lines: string[]) => {
  estate = new MainSceneData();
  estate.initGridData(testTown(...lines));
};

function house(kind: number, x = 0, y = 0): Build {
  const data = Object.assign(new BuildData(), { buildId: kind });
  data.itemMode = Object.assign(new ItemModeData(), { gridW: SIDE, gridH: SIDE });
  const building = new Build();
  building.setData(data);
  const at = TileUtils.tileToPixel(x, y);
  building.setXY(at.x, at.y);
  return building;
}

const offer = (kind: number, x: number, y: number) => {
  const place = findFreePlace(estate, house(kind), { x, y });
  return place && [place.x, place.y];
};

beforeEach(() => town(...Array.from({ length: 9 }, () => ".".repeat(9))));

it("offers a place one tile away from the highest building of the kind, else right beside it", () => {
  estate.place(house(MILL, 4, 4));
  expect(offer(MILL, 8, 8)).toEqual([7, 4]);
  town("......", "......", "......", "......");
  estate.place(house(MILL, 1, 1));
  estate.place(house(2, 1, 4));
  expect(offer(MILL, 3, 3)).toEqual([3, 1]);
});

it("without a building of the kind, offers the nearest empty place, or none where nothing fits", () => {
  estate.place(house(2, 4, 4));
  expect(offer(MILL, 4, 4)).toEqual([6, 6]);
  town("..#", "..#", "###");
  expect(offer(MILL, 1, 1)).toEqual([1, 1]);
  town(".#", "#.");
  expect(offer(MILL, 1, 1)).toBeNull();
});

it("lays goods on the lowest free tile beside their shop, one on each, also on roads", () => {
  town("......", "......", "......", "...###", "......", "......");
  const mill = house(MILL, 2, 4);
  estate.place(mill);
  const size = Object.assign(new ItemModeData(), { gridW: 1, gridH: 1 });
  const places = [];
  for (let place = findGoodsPlace(estate, mill, size); place; place = findGoodsPlace(estate, mill, size)) {
    places.push([place.x, place.y]);
    const tile = estate.getGrid(place.x, place.y);
    if (tile) tile.itemTag = "7";
  }
  expect(places.slice(0, 4)).toEqual([
    [3, 5],
    [3, 4],
    [2, 5],
    [3, 3],
  ]);
  expect(places.length).toBe(12);
});
