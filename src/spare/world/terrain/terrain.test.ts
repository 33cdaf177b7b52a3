import { Texture } from "pixi.js";
import { afterAll, afterEach, beforeAll, expect, it, vi } from "vitest";
import { Log } from "../../../core/Log";
import { HearbeatFactory } from "../../../engine/schedule/HearbeatFactory";
import { ByteWriter } from "../../../platform/bytes/ByteWriter";
import { toBase64 } from "../../../platform/bytes/base64";
import { resources } from "../../../platform/resources/Resources";
import { stage } from "../../../platform/stage/Stage";
import { TileGroup } from "../grid/TileGroup";
import { SceneTerrain } from "./SceneTerrain";
import { TerrainData } from "./TerrainData";

beforeAll(() => {
  vi.useFakeTimers({ toFake: ["performance"] });
  HearbeatFactory.setup(stage);
});
afterAll(() => {
  vi.useRealTimers();
});
afterEach(() => {
  vi.restoreAllMocks();
});

/** A map with one column. After a cell with an item comes that item. */
const named = (...cells: number[]) =>
  cells.reduce((writer, cell) => {
    writer.int8(cell);
    return cell > 0 && cell & 2 ? writer.int16(7).int16(8).int8(0) : writer;
  }, new ByteWriter()
    .int32(12)
    .int16(0)
    .int16(0)
    .int16(1500)
    .int16(500)
    .int16(1)
    .int16(cells.length)
    .int16(2)
    .text("lamp")
    .text("well"));

it("reads the three formats", () => {
  const tiles = new TileGroup();
  const map = new TerrainData(tiles);
  map.uncodeNewByte(named(0x85, 0x01, 0x0f).toBytes());
  expect([map.scene_id, map.pixel_width, map.pixel_height]).toEqual(["12", 1500, 1500]);
  expect([tiles.takeItem(0, 0), tiles.isBlock(0, 1)]).toEqual([null, false]);
  expect(tiles.takeItem(0, 2)).toMatchObject({ type: 1, isEffect: true, isSafe: true, isAlpha: true });
  expect(map.items).toEqual([{ x: 7, y: 8, item_id: "lamp" }]);

  map.uncodeNew(new ByteWriter().int32(3).int16(1).int16(2).int8(2).int8(5).int16(4).int16(9).toBytes());
  expect([map.pixel_width, map.pixel_height, map.items]).toEqual([70, 70, [{ x: 4, y: 9 }]]);
  expect(tiles.takeItem(0, 0)).toMatchObject({ type: 0, isSafe: true });

  const listed = new ByteWriter().int16(0).int16(1).int16(2).int16(3000).int16(800).int32(2);
  listed.int16(30).int16(0).int16(11001).int16(-1).int16(0).int16(11111);
  map.uncode(listed.int16(1).text("gate").int32(70_000).int32(5).int8(4).toBytes());
  expect(tiles.takeItem(30, 0)).toMatchObject({ type: 1, isSafe: false, isSell: false, isAlpha: true });
  expect([map.imageIndexArray, map.items]).toEqual([
    [{ x: 3, y: 0 }],
    [{ item_id: "gate", x: 70_000, y: 5, dir: 4 }],
  ]);
});

async function frame(ms = 70): Promise<void> {
  vi.advanceTimersByTime(ms);
  stage.showFrame(ms);
  for (let turns = 0; turns < 10; turns++) await null;
}

it("loads the pictures in view, the middle one first, and the map until it has it", async () => {
  const warn = vi.spyOn(Log, "error").mockImplementation(() => {});
  const answers = new Map<string, (texture: Texture | null) => void>();
  let maps = 0;
  vi.spyOn(resources, "load").mockImplementation((url) => {
    if (url.includes("1001.bin")) {
      if (++maps < 3) return Promise.reject(new Error("no line"));
      const map = new ByteWriter().text(toBase64(named(1, 1, 1, 1).toBytes()));
      return Promise.resolve(map.toBytes()) as never;
    }
    const name = atob(url.replace(/^.*\/|\.jpg$/g, ""));
    return new Promise((resolve, reject) => {
      answers.set(name, (texture) => (texture ? resolve(texture as never) : reject(new Error("gone"))));
    });
  });
  const terrain = stage.root.addChild(new SceneTerrain());
  terrain.setXY(-100, -100);
  terrain.change(0);
  await frame();
  expect([maps, terrain.isReady]).toEqual([0, false]);

  terrain.change(5);
  await frame();
  await frame(1000);
  expect([maps, terrain.isReady]).toEqual([2, false]);
  await frame(1000);
  expect(maps).toBe(2);
  await frame(1000);
  expect([maps, terrain.isReady, terrain.map.scene_id]).toEqual([3, true, "5"]);

  for (let i = 0; i < 4; i++) await frame();
  expect([...answers.keys()]).toEqual(["1_1", "1_0"]);
  answers.get("1_1")?.(Texture.WHITE);
  answers.get("1_0")?.(null);
  for (let i = 0; i < 4; i++) await frame();
  expect([...answers.keys()]).toEqual(["1_1", "1_0", "0_1", "0_0"]);
  const [picture] = terrain.children;
  expect([picture?.x, picture?.y, picture?.visible, warn.mock.calls.length]).toEqual([750, 1000, true, 3]);
  terrain.x = 1100;
  await frame();
  expect(picture?.visible).toBe(false);

  answers.clear();
  terrain.x = -100;
  terrain.change(6);
  for (let i = 0; i < 4; i++) await frame();
  expect([...answers.keys()]).toEqual(["1_1", "1_0"]);
  terrain.dispose();
});
