import { expect, it } from "vitest";
import { testTown } from "../../../tools/map/testTown";
import { Hash } from "../../core/collections/Hash";
import { ItemDisplay } from "./ItemDisplay";
import { ItemModeData } from "./ItemModeData";
import { MainSceneData } from "./MainSceneData";
import { Tile } from "./Tile";
import { TileUtils } from "./TileUtils";

class House extends ItemDisplay {
  override get isBuilding(): boolean {
    return true;
  }
}

function estateOf(...lines: string[]): MainSceneData {
  const estate = new MainSceneData();
  estate.initGridData(testTown(...lines));
  return estate;
}

function make<T extends ItemDisplay>(type: new () => T, x: number, y: number, gridW = 1, gridH = 1): T {
  const display = new type();
  const { x: px, y: py } = TileUtils.tileToPixel(x, y);
  display.setItemModeData(Object.assign(new ItemModeData(), { gridW, gridH, px, py }));
  return display;
}

const blocked = (estate: MainSceneData) =>
  (estate.mapData?.tiles ?? [])
    .filter(({ walkType }) => !walkType)
    .map(({ tileX, tileY }) => `${tileX}${tileY}`);

it("lets each kind of thing stand where it may", () => {
  const marks: [what: string, mark: Partial<Tile>, building: boolean, thing: boolean, goods: boolean][] = [
    ["free", {}, true, true, true],
    ["a person", { walkType: 0, blockOwner: Tile.ROBOT }, true, false, true],
    ["a house", { walkType: 0, blockOwner: "7" }, false, false, false],
    ["a road", { isSafe: true }, false, true, true],
    ["a road that is blocked", { isSafe: true, walkType: 0 }, false, false, true],
    ["a road of the player", { isRoadTag: true }, false, true, true],
    ["goods", { itemTag: "9" }, true, true, false],
    ["fog", { isFogged: true }, false, false, false],
  ];
  for (const [what, mark, ...expected] of marks) {
    const estate = estateOf("..", "..");
    Object.assign(estate.getGrid(0, 1) as Tile, mark);
    const [house, barrel] = [make(House, 1, 1, 2, 2), make(ItemDisplay, 0, 1)];
    const allowed = [
      estate.isEnabledPushDown(1, 1, house),
      estate.isEnabledPushDown(0, 1, barrel),
      estate.isEnabledPushDown2(0, 1, barrel.tilesGroup),
    ];
    expect([what, ...allowed]).toEqual([what, ...expected]);
    const isBare = allowed[0] && what !== "goods";
    expect([what, estate.isEnabledPushDown2(1, 1, house.tilesGroup, true)]).toEqual([what, isBare]);
    expect(estate.isEnabledPushDown(2, 1, house)).toBe(false);
  }
});

it("keeps the tiles of a house with the house when it moves, turns and goes", () => {
  const estate = estateOf(".....", ".....", ".....");
  const house = make(House, 1, 1, 1, 2);
  estate.place(house);
  expect(blocked(estate)).toEqual(["10", "11"]);
  expect(estate.takeMapItemByTileXY(1, 0)).toBe(house);

  house.flip();
  estate.place(house);
  expect(blocked(estate)).toEqual(["01", "11"]);

  const { x, y } = TileUtils.tileToPixel(2, 4);
  house.setXY(x, y);
  estate.place(house);
  expect(blocked(estate)).toEqual(["14", "24"]);
  // The house helps its neighbours from its new place, even while its picture still slides there.
  house.buffGridsHash.putRect(0, -1, 1, 1);
  house.setXY(0, 0);
  expect(estate.getRealBuffTiles(house)).toEqual([estate.getGrid(2, 3)]);

  const neighbour = make(House, 2, 4);
  estate.place(neighbour);
  estate.del(house);
  expect([blocked(estate), estate.itemDisplayQueue]).toEqual([["24"], [neighbour]]);
  neighbour.dispose();
  expect(blocked(estate)).toEqual([]);
});

it("gives a tile back when somebody steps off it, unless a house has taken it", () => {
  const estate = estateOf("..");
  const tile = estate.getGrid(0, 0) as Tile;
  estate.stepOn(0, 0);
  expect(tile).toMatchObject({ walkType: 0, blockOwner: Tile.ROBOT });
  estate.stepOff(0, 0);
  expect(tile).toMatchObject({ walkType: 1, blockOwner: "" });
  estate.stepOn(0, 0);
  const house = make(House, 0, 0);
  estate.place(house);
  estate.stepOff(0, 0);
  expect(tile).toMatchObject({ walkType: 0, blockOwner: house.itemId });
});

it("finds another display of an id when the first one goes", () => {
  const estate = estateOf("...");
  const [first, second] = [make(ItemDisplay, 0, 0), make(ItemDisplay, 0, 1)];
  first.itemId = second.itemId = "12";
  for (const display of [first, second, first]) estate.place(display);
  expect([estate.itemDisplayQueue.length, estate.take("12")]).toEqual([2, first]);
  estate.del(first);
  expect(estate.take("12")).toBe(second);
  estate.del(first);
  expect(estate.take("12")).toBe(second);
});

it("fills an item of the map from its kind and leaves one without a kind alone", () => {
  const estate = estateOf(".");
  const kinds = new Hash<ItemModeData>();
  kinds.put(
    "B_1",
    Object.assign(new ItemModeData(), { modeId: "B_1", label: "磨坊", gridW: 3, interType: 1 }),
  );
  estate.setModeData(kinds);
  const [item, unknown] = ["B_1", "B_2"].map((modeId) =>
    Object.assign(new ItemModeData(), { modeId, px: 80, py: 180, interType: 4, isFlip: true }),
  ) as [ItemModeData, ItemModeData];
  for (const one of [item, unknown]) estate.updateItemData(one);
  expect(item).toMatchObject({ label: "磨坊", sideY: 3, tileX: 2, tileY: 4, interType: 4, isFlip: true });
  expect(unknown).toMatchObject({ label: "", tileX: 0 });
  const copy = estate.getModeData("B_1") as ItemModeData;
  copy.isFlip = true;
  expect(estate.getModeData("B_1")?.isFlip).toBe(false);
});
