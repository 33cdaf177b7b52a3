import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { HearbeatFactory } from "../../engine/schedule/HearbeatFactory";
import { TolvexOrder } from "../../engine/schedule/TolvexOrder";
import { Display } from "../../platform/display/Display";
import { stage } from "../../platform/stage/Stage";
import { DisplayInteractive } from "./DisplayInteractive";
import { QuadSprite } from "./QuadSprite";
import { QuadTrees } from "./QuadTrees";

beforeAll(() => {
  vi.useFakeTimers({ toFake: ["performance"] });
  HearbeatFactory.setup(stage);
});
afterAll(() => {
  vi.useRealTimers();
});

const tree = QuadTrees.getNew("gameStageQuadTree");

it("divides an area evenly", () => {
  tree.build({ x: 0, y: 0, width: 1000, height: 600 });
  expect([tree.minSize, tree.top?.depth, tree.top?.rect]).toEqual([
    31,
    5,
    { x: 0, y: 0, width: 992, height: 608 },
  ]);
  expect(tree.leafAt(70, 40)?.rect).toEqual({ x: 62, y: 38, width: 62, height: 38 });
  tree.build({ x: 0, y: 0, width: 100, height: 60 });
  expect(tree.leafAt(99, 59)).toBe(tree.top);
});

it("finds what stands near a place, also after it has moved", () => {
  tree.build({ x: 0, y: 0, width: 15_000, height: 15_000 }, 80);
  const scene = stage.root.addChild(new Display());
  const [still, walker, hidden] = [new QuadSprite(), new QuadSprite(), new QuadSprite()];
  for (const sprite of [still, walker, hidden]) {
    sprite.setXY(50, 50);
    sprite.activate();
  }
  scene.addChild(still);
  scene.addChild(walker);
  const near = (containsOnly?: boolean) => [...tree.find(0, 0, 60, 60, containsOnly)];
  expect(near()).toEqual([still, walker]);
  walker.x = 100;
  expect([near(), near(false)]).toEqual([[still], [still, walker]]);
  const old = walker.leaf;
  walker.x = 130;
  expect([near(false), old?.objects.has(walker), old?.parent?.objects.has(walker)]).toEqual([
    [still],
    false,
    true,
  ]);
  expect([...tree.find(0, 0, 60, 60, false, 200)]).toEqual([still, walker]);
  walker.x = -5;
  expect(walker.leaf?.objects.has(walker)).toBe(true);
  walker.dispose();
  expect(tree.top?.objects.size).toBe(2);
  scene.dispose();
});

it("goes along its points at its speed and tells the end once", () => {
  const ends = vi.fn();
  const walker = new DisplayInteractive();
  walker.moveEndHandler = new TolvexOrder(walker, ends);
  walker.speed = 200;
  walker.tarMove([
    { x: 0, y: 0 },
    { x: 100, y: 0 },
    { x: 200, y: 0 },
  ]);
  const pass = (ms: number) => {
    for (let left = ms; left > 0; left -= 10) {
      vi.advanceTimersByTime(10);
      stage.showFrame(10);
    }
  };
  pass(500);
  expect(walker.x).toBeCloseTo(100);
  pass(600);
  expect([Math.round(walker.x / 10), ends.mock.calls.length]).toEqual([20, 1]);
  walker.speed = 0;
  walker.moveTo(0, 0);
  pass(10);
  expect([Math.round(walker.x / 10), ends.mock.calls.length]).toEqual([20, 2]);
  walker.dispose();
});
