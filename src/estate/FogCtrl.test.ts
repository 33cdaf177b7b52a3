import { expect, it } from "vitest";
import { testTown } from "../../tools/map/testTown";
import { CFog } from "../data/tables";
import { FogCtrl } from "./FogCtrl";
import type { MapView } from "./MapView";

it("fog covers the ground until the server lifts it, which it may do before there is any", () => {
  CFog.hash.put(1, { id: 1, fog: "Hill" } as CFog);
  CFog.hash.put(2, { id: 2, fog: "nowhere" } as CFog);
  CFog.hash.put(3, { id: 3, fog: "lake" } as CFog);
  const town = testTown("....");
  const view = { isSeen: false, addChild() {}, estate: { getGrid: town.takeTile.bind(town) } };
  const fog = FogCtrl.ins;
  const isFogged = () => [0, 1, 2, 3].map((y) => !!fog.takeFogTile(0, y));
  const level = (id: string, ...columns: number[]) => ({
    id,
    tiles: town.tiles.filter(({ tileY }) => columns.includes(tileY)),
  });

  fog.unlockFog(1);
  fog.unLockFogs = [3];
  expect(isFogged()).toEqual([false, false, false, false]);
  fog.start(view as unknown as MapView, [
    level("home", 0),
    level("hill", 1),
    level("lake", 2),
    level("sea", 3),
  ]);
  expect(isFogged()).toEqual([false, true, false, true]);
  fog.unlockFog(2);
  fog.unlockFog(1);
  expect(isFogged()).toEqual([false, false, false, true]);
});
