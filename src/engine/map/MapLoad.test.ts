import { afterEach, expect, it, vi } from "vitest";
import { ItemModeData } from "./ItemModeData";
import { MainSceneData } from "./MainSceneData";
import { MapLoad } from "./MapLoad";
import { writeMap, writeModels } from "./mapFiles";
import type { Tile } from "./Tile";

const urlOf = (bytes: Uint8Array) => URL.createObjectURL(new Blob([bytes as Uint8Array<ArrayBuffer>]));
const item = (fields: Partial<ItemModeData>) => Object.assign(new ItemModeData(), fields);
const town = () =>
  writeMap(
    { sceneId: 10001, items: [item({ modeId: "B_1", px: -80, py: 6000, buildId: "1", isFlip: true })] },
    [
      { x: 5, y: -3, flags: 5 },
      { x: 5, y: -3, flags: 0 },
      { x: 6, y: -3, flags: 8 },
    ],
  );

afterEach(() => {
  MainSceneData.instance.mapData = null;
});

it("writes a tile as two short numbers and its flags", () => {
  const bytes = writeMap({ sceneId: 1, items: [] }, [{ x: 5, y: -3, flags: 5 }]);
  expect([...bytes.slice(-7)]).toEqual([0, 1, 0, 5, 0xff, 0xfd, 5]);
});

it("reads kinds and maps, the first of a key and of a tile", async () => {
  const aura = { x: 1, y: 0, width: 1, height: 3 };
  const kinds = [
    item({ modeId: "B_1", label: "茶園", gridW: 3, offX: -120, buffGridsRects: [aura] }),
    item({ modeId: "B_1", label: "second" }),
  ];
  const models = await MapLoad.loadEditData(urlOf(writeModels(kinds)));
  expect(models.length).toBe(1);
  expect(models.take("B_1")).toMatchObject({ label: "茶園", gridW: 3, offX: -120, buffGridsRects: [aura] });

  const map = await MapLoad.loadMapData(urlOf(town()), "MainScene");
  expect(map.sceneId).toBe(10001);
  expect(map.items).toMatchObject([{ modeId: "B_1", px: -80, py: 6000, buildId: "1", isFlip: true }]);
  expect(map.tileHash.tiles).toMatchObject([
    { key: "5|-3", walkType: 1, isSafe: true, isAlpha: false },
    { key: "6|-3", walkType: 0, isSafe: false, isAlpha: true },
  ]);
});

it("gives each user one map, clean again unless the own estate lives on it", async () => {
  const url = urlOf(town());
  const [own, again, visited] = await Promise.all([
    MapLoad.loadMapData(url, "MainScene"),
    MapLoad.loadMapData(url, "MainScene"),
    MapLoad.loadMapData(url, "ActorScene"),
  ]);
  expect([again === own, visited === own]).toEqual([true, false]);
  MainSceneData.instance.initGridData(own.tileHash);
  const [ownTile, visitedTile] = [own, visited].map(({ tileHash }) => tileHash.takeTile(5, -3)) as [
    Tile,
    Tile,
  ];
  for (const tile of [ownTile, visitedTile])
    Object.assign(tile, { walkType: 0, blockOwner: "7", isRoadTag: true });
  for (const user of ["MainScene", "ActorScene"]) await MapLoad.loadMapData(url, user);
  expect(ownTile).toMatchObject({ walkType: 0, blockOwner: "7", isRoadTag: true });
  expect(visitedTile).toMatchObject({ walkType: 1, blockOwner: "", isRoadTag: false, isSafe: true });
});

it("fetches again after a failure", async () => {
  const fetch = vi.spyOn(globalThis, "fetch").mockRejectedValueOnce(new Error("no line"));
  fetch.mockResolvedValueOnce(new Response(null, { status: 404 }));
  const url = urlOf(town());
  await expect(MapLoad.loadMapData(url, "MainScene")).rejects.toThrow("404");
  expect((await MapLoad.loadMapData(url, "MainScene")).tileHash.length).toBe(2);
  fetch.mockRestore();
});

it("tells which neighbours of a tile are road", async () => {
  const cross = [
    [1, 0],
    [0, 1],
    [1, 2],
    [2, 1],
  ] as const;
  const road = cross.map(([x, y]) => ({ x, y, flags: 5 }));
  const map = await MapLoad.loadMapData(urlOf(writeMap({ sceneId: 1, items: [] }, road)), "MainScene");
  const masks = cross.map(([tileX, tileY]) => {
    const paving = item({ itemType: ItemModeData.TYPE_BROAD, gridW: 1, gridH: 1, tileX, tileY });
    paving.setTileBuildType(map.tileHash);
    return map.getTileValue(1, 1);
  });
  expect(masks).toEqual([1, 5, 13, 15]);
});
