import { describe, expect, it } from "vitest";
import { stage } from "../stage/Stage";
import { tween } from "../time/Tween";
import { Bitmap } from "./Bitmap";
import { Display } from "./Display";
import type { Rect } from "./geometry";

class Page extends Display {
  setPresent(value: boolean): void {
    this.present = value;
  }
}

const named = <T extends Display>(display: T, name: string): T => {
  display.name = name;
  return display;
};

function watched(display: Display, log: string[]): Display {
  display.on("added", () => log.push(`+${display.name}`), log);
  display.on("removed", () => log.push(`-${display.name}`), log);
  return display;
}

describe("stage entry and exit", () => {
  it("fire inside the call, for the whole subtree, and only on a real change", () => {
    const log: string[] = [];
    const window = watched(named(new Display(), "window"), log);
    const child = watched(named(new Display(), "child"), log);
    window.addChild(child);
    expect(log).toEqual([]);
    stage.root.addChild(window);
    stage.root.addChild(window);
    window.visible = false;
    expect(log).toEqual(["+window", "+child"]);
    const other = stage.root.addChild(new Display());
    other.addChild(child);
    expect(log.splice(0)).toEqual(["+window", "+child", "-child", "+child"]);
    window.removeFromParent();
    other.removeFromParent();
    expect(log).toEqual(["-window", "-child"]);
  });

  it("alternate when handlers change the tree", () => {
    const log: string[] = [];
    const window = watched(named(new Display(), "window"), log);
    const early = watched(named(new Display(), "early"), log);
    const late = watched(named(new Display(), "late"), log);
    window.addChild(early);
    window.on("added", () => {
      window.removeChild(early);
      window.addChild(late);
    });
    stage.root.addChild(window);
    window.removeFromParent();
    expect(log).toEqual(["+window", "+late", "-window", "-late"]);
  });

  it("take an absent child off the stage and put it back in its place", () => {
    const log: string[] = [];
    const parent = stage.root.addChild(new Display());
    const [a, b, c] = ["a", "b", "c"].map((name) => parent.addChild(named(new Page(), name))) as [
      Page,
      Page,
      Page,
    ];
    watched(b, log);
    b.setPresent(false);
    expect([log.splice(0), parent.getChildByName("b"), parent.node.children]).toEqual([
      ["-b"],
      b,
      [a.node, c.node],
    ]);
    a.setPresent(false);
    b.setPresent(true);
    a.setPresent(true);
    expect([log, parent.node.children]).toEqual([["+b"], [a.node, b.node, c.node]]);
    parent.removeFromParent();
  });
});

it("moves no more once it is disposed of, and takes late writes", () => {
  const display = stage.root.addChild(new Display());
  tween(display).to({ x: 100 }, 100);
  display.dispose();
  display.y = 7;
  stage.showFrame(50);
  expect([display.x, display.y, display.onStage]).toEqual([0, 7, false]);
});

it("gives a bitmap a size free of its scale", () => {
  const bitmap = new Bitmap();
  bitmap.width = 40;
  bitmap.height = 20;
  bitmap.scaleX = -2;
  bitmap.x = 100;
  const holder = new Display();
  holder.addChild(bitmap);
  expect(holder.measure()).toEqual({ x: 20, y: 0, width: 80, height: 20 });
  expect([bitmap.width, bitmap.hitTest(30, 5), bitmap.hitTest(110, 5)]).toEqual([40, bitmap, null]);
});

it.each<[string, (mask: Display) => Rect | Display]>([
  ["a rectangle", () => ({ x: 0, y: 0, width: 100, height: 20 })],
  ["another object, wherever it stands", (mask) => mask],
])("takes no touches where %s cuts it away", (_, maskOf) => {
  const parent = stage.root.addChild(new Display());
  const list = parent.addChild(new Bitmap());
  const fold = parent.addChild(new Bitmap());
  fold.touchSelf = false;
  list.width = list.height = fold.width = 100;
  fold.height = 20;
  list.y = fold.y = 50;
  list.mask = maskOf(fold);
  expect([60, 80].map((y) => parent.hitTest(10, y))).toEqual([list, null]);
  parent.removeFromParent();
});

it("converts between spaces at any scale", () => {
  const outer = stage.root.addChild(new Display());
  outer.scaleX = 2;
  outer.x = 10;
  const inner = outer.addChild(new Display());
  inner.rotation = 90;
  inner.x = 5;
  const { x, y } = inner.toStage(3, 0);
  expect([x, y].map(Math.round)).toEqual([20, 3]);
  const back = inner.fromStage(x, y);
  expect([back.x, back.y].map(Math.round)).toEqual([3, 0]);
  outer.removeFromParent();
});
