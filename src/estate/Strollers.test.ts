import { afterEach, expect, it, vi } from "vitest";
import { testTown } from "../../tools/map/testTown";
import { startTrial } from "../core/view/trial";
import type { ItemDisplay } from "../engine/map/ItemDisplay";
import { MainSceneData } from "../engine/map/MainSceneData";
import { Tile } from "../engine/map/Tile";
import { HearbeatFactory } from "../engine/schedule/HearbeatFactory";
import { Tolvex } from "../engine/schedule/Tolvex";
import { Display } from "../platform/display/Display";
import { stage } from "../platform/stage/Stage";
import { Actor } from "./Actor";
import type { MapView } from "./MapView";
import { Strollers } from "./Strollers";

afterEach(() => void vi.restoreAllMocks());

function street() {
  const looks = vi.spyOn(Actor.prototype, "loadMid").mockImplementation(() => {});
  const map = stage.root.addChild(new Display()) as MapView;
  const tiles = testTown("####", "####");
  const estate = new MainSceneData();
  estate.initGridData(tiles);
  Object.assign(map, { estate, isCarriedOver: () => false });
  // The player looks at a place beside the road.
  map.setXY(-330, 0);
  const people = new Set<ItemDisplay>();
  const strollers = new Strollers(map, people);
  strollers.addRoads(tiles.tiles);
  return { looks, map, tiles, people, strollers };
}

it("no two strollers look alike, however many come", async () => {
  await startTrial({}, []);
  const { looks, people, strollers } = street();
  strollers.start(3);
  for (let i = 0; i < 30; i++) strollers.join({ x: 0, y: 0 });
  expect(people.size).toBeGreaterThan(3);
  expect(new Set(looks.mock.calls.map(([look]) => look)).size).toBe(people.size);
});

it("lets people hold the tiles that they stand on, so that others go round them", async () => {
  await startTrial({}, []);
  const { tiles, people, strollers } = street();
  strollers.start();
  const under = new Set([...people].map(({ tileX, tileY }) => `${tileX}|${tileY}`));
  const held = tiles.tiles.filter(({ blockOwner }) => blockOwner === Tile.ROBOT).map(({ key }) => key);
  expect(held.length).toBeGreaterThan(1);
  expect(held.sort()).toEqual([...under].sort());
});

it("lets people walk out from under a building that is carried over them", async () => {
  await startTrial({}, []);
  HearbeatFactory.setup(stage);
  const { map, people, strollers } = street();
  map.setXY(300, 300);
  strollers.start(1);
  const [porter] = people as Set<Actor>;
  porter?.setTileXY(0, 0);
  map.isCarriedOver = ({ tileY }) => tileY < 2;
  let now = 0;
  vi.spyOn(Tolvex, "getTimer").mockImplementation(() => now);
  for (; now < 20_000 && map.isCarriedOver(porter as Actor); now += 50) stage.showFrame(50);
  expect(porter?.tileY).toBeGreaterThan(1);
});
