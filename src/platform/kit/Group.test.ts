import { beforeAll, beforeEach, expect, it } from "vitest";
import { stage } from "../stage/Stage";
import { Component } from "./Component";
import type { Group } from "./Group";
import type { KitPart } from "./KitObject";
import { createObject } from "./Packages";
import { component, givePackage, node } from "./testPackage";

beforeAll(() =>
  givePackage("Groups", {
    Frame: component([
      node("text", "name", { box: [10, 10, 20, 5], group: "top", follow: [1, 0, 0, 0] }),
      node("text", "badge", { box: [40, 10, 20, 5], group: "top", visible: false, follow: [1, 0, 0, 0] }),
      node("group", "top", { box: [10, 10, 50, 5], follow: [1, 0, 0, 0] }),
      node("text", "rest"),
    ]),
  }),
);

let frame: Component;
let top: Group;
let name: KitPart;
let badge: KitPart;

beforeEach(() => {
  frame = createObject("ui://Groups/Frame") as Component;
  [name, badge, top] = frame.children as unknown as [KitPart, KitPart, Group];
});

it("hides, moves and fades its members, and leaves each its own `visible`", () => {
  top.visible = false;
  expect([name.visible, badge.visible]).toEqual([false, false]);
  top.visible = true;
  expect([name.visible, badge.visible]).toEqual([true, false]);
  top.y += 30;
  top.alpha = 0.5;
  expect([name.y, badge.y, name.alpha]).toEqual([40, 40, 0.5]);
  frame.setSize(150, 100);
  expect([top.x, name.x, badge.x]).toEqual([60, 60, 90]);
});

it("brings its members into another component, in their order", () => {
  const content = stage.root.addChild(new Component());
  const back = content.addChild(new Component());
  content.addChild(top);
  expect(content.children).toEqual([back, name, badge, top]);
  expect([frame.children.length, name.onStage]).toEqual([1, true]);
  content.removeFromParent();
});
