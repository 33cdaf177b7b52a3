import { afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { testTown } from "../../tools/map/testTown";
import { PoolMgr } from "../core/collections/PoolMgr";
import { MainSceneData } from "../engine/map/MainSceneData";
import { Tile } from "../engine/map/Tile";
import { HearbeatFactory } from "../engine/schedule/HearbeatFactory";
import { Tolvex } from "../engine/schedule/Tolvex";
import { Display } from "../platform/display/Display";
import { stage } from "../platform/stage/Stage";
import { Actor } from "./Actor";

class Town extends Display {
  readonly estate = new MainSceneData();
  isCarriedOver = () => false;
}

let town: Town;
let now = 0;

beforeAll(() => HearbeatFactory.setup(stage));
beforeEach(() => {
  vi.spyOn(Tolvex, "getTimer").mockImplementation(() => now);
  town = stage.root.addChild(new Town());
  town.estate.initGridData(testTown("....", "....", "...."));
});
afterEach(() => vi.restoreAllMocks());

const pass = (ms: number) => {
  now += ms;
  stage.showFrame(ms);
};

function someone(): Actor {
  const actor = Actor.getNew();
  actor.owner = town;
  actor.setTileXY(0, 0);
  actor.blockTile(town.estate);
  return actor;
}
const middles = (...tiles: [number, number][]) =>
  tiles.map(([x, y]) => ({ x: (y - x) * 40, y: (x + y + 1) * 30 }));
const walkers = () =>
  town.estate.mapData?.tiles.filter(({ blockOwner }) => blockOwner === Tile.ROBOT).map(({ key }) => key);

it("walks from point to point at its speed, and tells when it is there", () => {
  const actor = someone();
  const arrived = vi.fn();
  actor.onMoveEnd = arrived;
  actor.tarMoveTo(middles([0, 1], [0, 2]));
  pass(100);
  expect([Math.hypot(actor.x, actor.y - 30), actor.act, actor.dir]).toEqual([expect.closeTo(16), "walk", 3]);
  // However long the map was hidden, the actor goes no further than the next point.
  town.visible = false;
  pass(10_000);
  town.visible = true;
  pass(10);
  expect([actor.tileX, actor.tileY, actor.isMoving]).toEqual([0, 1, true]);
  expect(walkers()).toEqual(["0|1"]);
  pass(1000);
  expect([actor.tileY, actor.act, arrived.mock.calls.length]).toEqual([2, "stand", 1]);
  expect(actor.dealyTime).toBeGreaterThanOrEqual(3000);
  PoolMgr.recover(actor);
  expect(walkers()).toEqual([]);
});

it("stops before a tile that is taken", () => {
  const actor = someone();
  actor.tarMoveTo(middles([0, 1], [0, 2]));
  Object.assign(town.estate.getGrid(0, 2) as Tile, { walkType: 0, blockOwner: "7" });
  pass(1000);
  expect([actor.tileY, actor.isMoving, actor.dealyTime]).toEqual([1, false, 100]);
});

it("is as good as new when it comes back from the pool", () => {
  const actor = someone();
  Object.assign(actor, { speed: 10, isStop: true, onMoveEnd: vi.fn(), scaleX: 2 });
  actor.tarMoveTo(middles([0, 1]), 500);
  PoolMgr.recover(actor);
  const again = Actor.getNew();
  expect(again).toBe(actor);
  pass(600);
  expect(again).toMatchObject({ speed: 160, isStop: false, onMoveEnd: null, owner: null, scaleX: 1, dir: 4 });
  expect(again.isMoving).toBe(false);
});
