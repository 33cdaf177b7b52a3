import { beforeEach, expect, it, vi } from "vitest";
import { setApp } from "../../core/trial";
import { frames } from "../../platform/time/Frames";
import type { MainScene } from "../MainScene";
import type { Lens } from "./Lens";
import { Newcomers } from "./Newcomers";

let kinds = 0;
vi.mock("../../game/buildings/ownBuildings", async (original) => ({
  ...(await original<object>()),
  getBuildList: () =>
    Array.from({ length: 2 * kinds }, (_, i) => ({
      buildId: i,
      cbuildBasic: { build_nanme: `${i % kinds}` },
    })),
}));
vi.mock("../../game/main/curtain", () => ({ onceLifted: (then: () => void) => then() }));
vi.mock("../../ui/guide/topWindow", () => ({ getTopWindow: () => undefined }));

beforeEach(() => {
  setApp({ roleData: { sex: 2 } });
});

it("people come one after the other as the town grows, its owner first, and the map zooms out", () => {
  const come: unknown[] = [];
  const zoomTo = vi.fn();
  const strollers = { join: (_: unknown, look?: readonly unknown[]) => come.push(look?.[0]) };
  const scene = { isSeen: true, bankBuild: {}, scaleX: 1, wanted: { x: 1, y: 2 }, strollers };
  const newcomers = new Newcomers(scene as unknown as MainScene, { zoomTo } as unknown as Lens);
  const grow = (to: number) => {
    kinds = to;
    newcomers.expect();
    for (let i = 0; i < 12; i++) frames.advance(5000);
    return come.length;
  };
  expect([grow(14), grow(15), come[0], grow(17), grow(40)]).toEqual([0, 1, "xzj001", 3, 9]);
  const others = new Newcomers(scene as unknown as MainScene, { zoomTo: vi.fn() } as unknown as Lens);
  others.greet();
  expect(grow(1)).toBe(9 + 5);
  expect(zoomTo.mock.calls).toEqual([[0.8, { x: 1, y: 2 }]]);
});
