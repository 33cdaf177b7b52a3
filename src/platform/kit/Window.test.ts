import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest";
import type { Display } from "../display/Display";
import { stage } from "../stage/Stage";
import { InputField } from "../text/InputField";
import { frames } from "../time/Frames";
import { Component } from "./Component";
import type { KitPart } from "./KitObject";
import { createObject } from "./Packages";
import { root } from "./Root";
import { component, givePackage, node } from "./testPackage";
import { Window } from "./Window";

beforeAll(() =>
  givePackage("Windows", {
    Plate: { kind: "picture", frame: [0, 0, 32, 32] },
    Close: component([node("picture", "", { source: "ui://Windows/Plate" })], {
      as: "button",
      size: [10, 10],
    }),
    Frame: component([node("component", "closeButton", { source: "ui://Windows/Close" })]),
    Pane: component([
      node("component", "frame", {
        source: "ui://Windows/Frame",
        box: [0, 0, 100, 100],
        follow: [0, 0, 1, 1],
      }),
    ]),
  }),
);

let layer: Component;
const log: string[] = [];
const touch = (x: number, y: number) => {
  stage.touches.begin(1, x, y);
  stage.touches.end(1, x, y);
};
const watch = (display: Display) => {
  display.on("added", () => log.push("+"));
  display.on("removed", () => log.push("-"));
};

beforeEach(() => {
  log.length = 0;
  stage.root.removeChildren();
  stage.root.addChild(root);
  root.removeChildren();
  layer = root.addChild(new Component());
  layer.setSize(root.width, root.height);
});

describe("a window", () => {
  it("shows its pane, comes to the top without entering again, and hides by its close button", () => {
    const window = new Window();
    watch(window);
    window.contentPane = createObject("ui://Windows/Pane") as Component;
    window.setSize(300, 200);
    expect([window.contentPane.width, window.frame?.height]).toEqual([300, 200]);
    layer.addChild(window);
    const other = layer.addChild(new Window());
    window.visible = false;
    window.show(layer);
    expect([window.isShowing, layer.children, log]).toEqual([true, [other, window], ["+"]]);
    window.visible = true;
    touch(5, 5);
    expect([window.isShowing, log]).toEqual([false, ["+", "-"]]);
  });

  it("takes the focus from an input", () => {
    const input = layer.addChild(new InputField());
    input.on("focusOut", () => log.push("out"));
    input.focus();
    const window = layer.addChild(new Window());
    window.requestFocus();
    expect(log).toEqual(["out"]);
  });

  it("is hidden with all others by the root, whatever layer it is on", () => {
    const windows = [layer, root].map((parent) => parent.addChild(new Window()));
    root.closeAllWindows();
    expect([windows.map((window) => window.isShowing), layer.parent]).toEqual([[false, false], root]);
  });
});

it("keeps a dark layer that is as large as the stage and takes the touches", () => {
  layer.addChild(root.modalLayer);
  expect([root.modalLayer.width, root.modalLayer.height]).toEqual([stage.width, stage.height]);
  expect(stage.root.hitTest(700, 1000)).toBe(root.modalLayer);
  root.modalLayer.removeFromParent();
  expect(stage.root.hitTest(700, 1000)).toBeNull();
});

it("keeps touches from what is just coming or going, and from what lies beneath", () => {
  const button = (parent: Component, name: string) => {
    const made = parent.addChild(new Component());
    made.opaque = true;
    made.setSize(50, 50);
    made.on("tap", () => log.push(name));
    return made;
  };
  button(layer, "beneath");
  const panel = layer.addChild(new Window());
  button(panel, "panel");
  stage.touches.begin(2, 5, 5);
  root.deafen(panel, 300);
  stage.touches.end(2, 5, 5);
  touch(5, 5);
  stage.touches.begin(1, 5, 5);
  stage.showFrame(300);
  stage.touches.end(1, 5, 5);
  expect([log, stage.touches.count]).toEqual([[], 0]);
  touch(5, 5);
  expect(log).toEqual(["panel"]);
});

it("keeps touches away for just as long after a tap that a slow phone hears between two frames", () => {
  const since = vi.spyOn(frames, "measure").mockReturnValue(250);
  root.deafen(layer, 300);
  since.mockRestore();
  const isDeafAfter = (ms: number) => {
    stage.showFrame(ms);
    return root.isDeaf(layer);
  };
  expect([isDeafAfter(500), isDeafAfter(50)]).toEqual([true, false]);
});

it.each([
  ["doesn't press", 150, ["tap"]],
  ["presses", 700, ["tap", "tap"]],
])("%s what took 900 ms to appear by a second tap after %d ms", (_, ms, heard) => {
  layer.opaque = true;
  layer.on("tap", () => log.push("tap"));
  // Touches have a clock of their own.
  const begun = frames.now + 1e6;
  for (const at of [begun, begun + ms]) {
    stage.touches.begin(1, 5, 5, at);
    stage.touches.end(1, 5, 5, at);
    root.deafen(layer);
    stage.showFrame(900);
  }
  expect(log).toEqual(heard);
});

it.each([
  ["rests", 5, [200, 200, 400]],
  ["has tapped for a second", 5, [200, 200, 200, 200, 200]],
  ["goes elsewhere", 300, [200, 200]],
])("presses nothing beneath a window that has closed until a hasty finger %s", (_, x, pauses) => {
  const beneath = layer.addChild(new Component());
  beneath.opaque = true;
  beneath.setSize(500, 50);
  // This tap closes the window.
  touch(5, 5);
  beneath.on("tap", () => log.push("beneath"));
  root.deafen(root);
  for (const pause of pauses) {
    expect(log).toEqual([]);
    stage.showFrame(pause);
    touch(x, 5);
  }
  expect(log).toEqual(["beneath"]);
});

describe("a popup", () => {
  let popup: KitPart;
  let target: Component;

  const box = (width: number, height: number) => {
    const made = new Component();
    made.opaque = true;
    made.setSize(width, height);
    return made;
  };

  beforeEach(() => {
    popup = box(200, 100);
    watch(popup);
    target = layer.addChild(box(50, 20));
  });

  it.each([
    ["below its target", 100, 100, "below", 100, 120],
    ["above it", 100, 300, "above", 100, 200],
    ["above it where there is no room below", 100, 1300, "below", 100, 1200],
    ["below it where there is no room above", 100, 50, "above", 100, 70],
    ["on the stage", 720, 100, "below", 550, 120],
  ] as const)("is placed %s", (_, x, y, side, left, top) => {
    target.setXY(x, y);
    root.popups.show(popup, target, side);
    expect([popup.x, popup.y]).toEqual([left, top]);
    root.popups.close();
  });

  it("closes with any touch outside, before the tap of the same touch is heard", () => {
    target.on("tap", () => log.push(`tap ${popup.onStage}`));
    root.popups.show(popup, target);
    touch(5, 30);
    expect(log.splice(0)).toEqual(["+"]);
    touch(5, 5);
    expect([log.splice(0), root.popups.wasOpen(popup)]).toEqual([["-", "tap false"], true]);
    touch(5, 5);
    expect([log.splice(0), root.popups.wasOpen(popup)]).toEqual([["tap false"], false]);
    root.popups.show(popup, target);
    popup.removeFromParent();
    expect([log, root.popups.isOpen(popup)]).toEqual([["+", "-"], false]);
  });

  it("that is guarded keeps the touch that closes it from everything else", () => {
    target.on("tap", () => log.push("tap"));
    root.popups.show(popup, target, "below", { isGuarded: true });
    touch(5, 5);
    expect(log.splice(0)).toEqual(["+", "-"]);
    touch(5, 5);
    expect(log).toEqual(["tap"]);
  });

  it("stays open under one that was opened from inside it", () => {
    const inner = box(20, 20);
    root.popups.show(popup, target);
    root.popups.show(inner, popup);
    touch(100, 60);
    expect([popup.onStage, inner.onStage]).toEqual([true, false]);
    root.popups.show(inner, popup);
    touch(700, 700);
    expect([popup.onStage, inner.onStage]).toEqual([false, false]);
  });

  it("closes with the place of its target, and so does a popup opened from inside it", () => {
    const inner = box(20, 20);
    root.popups.show(popup, target);
    root.popups.show(inner, popup);
    root.popups.closeIn(box(1, 1));
    expect(inner.onStage).toBe(true);
    root.popups.closeIn(layer);
    expect([popup.onStage, inner.onStage]).toEqual([false, false]);
  });
});
