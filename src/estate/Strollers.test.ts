import { afterEach, expect, it, vi } from "vitest";
import { testTown } from "../../tools/map/testTown";
import { startTrial } from "../core/view/trial";
import type { ItemDisplay } from "../engine/map/ItemDisplay";
import { MainSceneData } from "../engine/map/MainSceneData";
import { Tile } from "../engine/map/Tile";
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
  return { looks, tiles, people, strollers };
}

it("lets nobody meet their double, however many come", async () => {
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
