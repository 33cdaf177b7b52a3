import { beforeEach, expect, it } from "vitest";
import { Display } from "../display/Display";
import { Stage } from "../stage/Stage";
import { frames } from "../time/Frames";
import type { TouchEvent, TouchInput } from "./TouchInput";

const plate = (name: string, x: number, width: number): Display => {
  const display = new Display();
  display.name = name;
  display.x = x;
  display.surface.rect(0, 0, width, 50).fill(0, 0);
  return display;
};

let root: Display;
let touches: TouchInput;
let log: string[];

const types = ["touchBegin", "touchMove", "touchEnd", "touchReleasedOutside", "tap"] as const;

function listen(display: Display): Display {
  for (const type of types) display.on(type, () => log.push(`${display.name} ${type}`));
  return display;
}

beforeEach(() => {
  ({ root, touches } = new Stage());
  log = [];
});

it("goes from the target outwards until it is stopped, and reaches the stage on empty ground", () => {
  const window = root.addChild(listen(plate("window", 0, 200)));
  const button = window.addChild(listen(plate("button", 10, 50)));
  listen(root);
  button.on("tap", (event: TouchEvent) => event.stop());
  touches.begin(1, 20, 10);
  touches.end(1, 21, 10);
  touches.begin(1, 500, 500);
  expect(log).toEqual([
    ...["button", "window", "stage"].map((name) => `${name} touchBegin`),
    ...["button", "window", "stage"].map((name) => `${name} touchEnd`),
    "button tap",
    "stage touchBegin",
  ]);
});

it("gives no tap after a release elsewhere, a scroll or a cancelled touch", () => {
  const left = root.addChild(listen(plate("left", 0, 50)));
  root.addChild(listen(plate("right", 100, 50)));
  touches.begin(1, 10, 10);
  touches.end(1, 110, 10);
  expect(log.splice(0)).toEqual(["left touchBegin", "right touchEnd", "left touchReleasedOutside"]);
  touches.begin(1, 10, 10);
  touches.cancelTap(1);
  touches.end(1, 10, 10);
  touches.begin(1, 10, 10);
  left.on("touchEnd", ({ cancelled }) => log.push(`cancelled ${cancelled}`));
  touches.cancelAll();
  expect(log.splice(0)).toEqual([
    "left touchBegin",
    "left touchEnd",
    "left touchBegin",
    "left touchEnd",
    "cancelled true",
  ]);
  left.tapsAsOne = true;
  left.addChild(plate("icon", 0, 10));
  left.addChild(plate("title", 20, 10));
  touches.begin(1, 5, 5);
  touches.end(1, 25, 5);
  expect(log).toContain("left tap");
});

it("follows two fingers, and lets touches through objects that take none", () => {
  root.addChild(listen(plate("below", 0, 50)));
  const above = root.addChild(plate("above", 0, 50));
  above.touchSelf = false;
  for (const id of [1, 2, 3]) touches.begin(id, 10, 10);
  expect(log).toEqual(["below touchBegin", "below touchBegin"]);
});

it("counts a finger that pans for long, but not the thumb that holds the phone", () => {
  for (const id of [1, 2]) touches.begin(id, 10, 10);
  expect(touches.count).toBe(2);
  frames.advance(3000);
  touches.move(1, 15, 10);
  touches.move(2, 90, 10);
  frames.advance(3000);
  expect(touches.count).toBe(1);
});
