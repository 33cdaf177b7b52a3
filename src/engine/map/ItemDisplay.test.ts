import { expect, it, vi } from "vitest";
import { ItemDisplay } from "./ItemDisplay";
import { ItemModeData } from "./ItemModeData";
import { TGroup } from "./TGroup";

const shop = () =>
  Object.assign(new ItemModeData(), {
    gridW: 3,
    gridH: 2,
    offX: -90,
    offY: -80,
    offXF: 70,
    offYF: -85,
    px: 40,
    py: 210,
  });

it("stands on its footprint with four corners around it, flipped and back", () => {
  const display = new ItemDisplay();
  display._initBuildIcon_();
  display.setItemModeData(shop());
  const corners = () =>
    [display.topPoint, display.leftPoint, display.rightPoint, display.bottonPoint].map(({ x, y }) => [x, y]);
  const unflipped = [
    [80, 120],
    [-40, 210],
    [160, 180],
    [40, 270],
  ];
  expect(corners()).toEqual(unflipped);
  expect([display.tileX, display.tileY, display.tilesGroup.length]).toEqual([3, 4, 6]);
  expect([display.isContains(1, 3), display.isContains(3, 2)]).toEqual([true, false]);

  display.flip();
  expect(display).toMatchObject({ isFlip: true, icon: { x: 70, y: -55, scaleX: -1 } });
  expect([display.isContains(1, 3), display.isContains(3, 2)]).toEqual([false, true]);
  display.flip();
  expect(display).toMatchObject({ isFlip: false, icon: { x: -90, y: -50, scaleX: 1 } });
  expect(corners()).toEqual(unflipped);
});

it("forgets the old footprint and aura when it takes another model", () => {
  const display = new ItemDisplay();
  const rect = { x: 2, y: 1, width: 3, height: 2 };
  display.setItemModeData(Object.assign(shop(), { buffGridsRects: [rect, rect] }));
  expect(display.buffGridsHash.tiles.map(({ key }) => key)).toEqual([
    "0|0",
    "0|1",
    "1|0",
    "1|1",
    "2|0",
    "2|1",
  ]);
  display.init();
  expect([display.tilesGroup.length, display.buffGridsHash.length]).toEqual([1, 0]);
});

it("meets its neighbours and knows the tiles around it", () => {
  const [display, walker] = [new ItemDisplay(), new ItemDisplay()];
  display.setItemModeData(shop());
  walker.init();
  const hits = [2, 3].map((steps) => {
    walker.setXY(40 - steps * 40, 210 + steps * 30);
    return display.hitBuild(walker);
  });
  expect(hits).toEqual([true, false]);
  expect(
    [walker.getBuildRoundTiles(), walker.getBuildRoundTiles(2), display.getBuildRoundTiles()].map(
      (t) => t.length,
    ),
  ).toEqual([8, 24, 14]);
});

it("reports each step with the tiles before and after", () => {
  const walker = new ItemDisplay();
  walker.init();
  walker.onChangeXY = vi.fn();
  walker.x = 100;
  walker.y = 200;
  walker.y = 201;
  expect(walker.onChangeXY).toHaveBeenCalledTimes(3);
  expect(vi.mocked(walker.onChangeXY).mock.calls[1]).toEqual([-2, 1, 2, 4]);
});

it("keeps the diamond around a group of tiles that changes", () => {
  const group = new TGroup();
  group.putRect(0, 0, 2, 2);
  expect(group.getBounds()).toEqual({ x: -80, y: -60, width: 160, height: 120 });
  for (const [x, y] of [
    [-1, -1],
    [-1, 0],
    [0, -1],
  ] as const)
    group.remove(x, y);
  expect(group.getBounds()).toEqual({ x: -40, y: 0, width: 80, height: 60 });
  group.remove(0, 0);
  expect([group.length, group.tileXMin, group.tileYMax]).toEqual([0, 0, 0]);
});
