import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import type { Display } from "../display/Display";
import { stage } from "../stage/Stage";
import type { Button } from "./Button";
import type { KitPart } from "./KitObject";
import { kitSound } from "./kitSound";
import { createObject } from "./Packages";
import { component, givePackage, node } from "./testPackage";

beforeAll(() =>
  givePackage("Buttons", {
    Plate: { kind: "picture", frame: [0, 0, 32, 32] },
    Button: component(
      [
        node("picture", "back", { source: "ui://Buttons/Plate", box: [0, 0, 100, 100] }),
        node("text", "title", { options: { text: "買" } }),
        node("loader", "icon", { box: [50, 0, 40, 40] }),
      ],
      { as: "button", controllers: [{ name: "button", pages: ["up", "down", "selected"] }] },
    ),
    Plain: component([node("picture", "back", { source: "ui://Buttons/Plate", box: [0, 0, 100, 100] })], {
      as: "button",
    }),
    Dull: component(
      [
        node("picture", "back", { source: "ui://Buttons/Plate" }),
        node("loader", "icon"),
        node("text", "title", {
          options: { color: "#ffffff" },
          pages: [{ controller: "button", what: "color", values: { 1: "#000001" }, otherwise: "#ffffff" }],
        }),
      ],
      { as: "button", controllers: [{ name: "button", pages: ["up", "off"] }] },
    ),
  }),
);

let button: Button;
const log: string[] = [];

beforeEach(() => {
  log.length = 0;
  stage.root.removeChildren();
  button = createObject("ui://Buttons/Button") as Button;
  stage.root.addChild(button);
  button.on("change", () => log.push(`change ${button.selected}`));
  button.on("tap", () => log.push(`tap ${button.selected}`));
});

function tap(x = 5): void {
  stage.touches.begin(1, x, 5);
  stage.touches.end(1, x, 5);
}

it.each([
  ["plain", ["click", "tap false", "click", "tap false"]],
  ["check", ["click", "change true", "tap true", "click", "change false", "tap false"]],
  ["radio", ["click", "change true", "tap true", "tap true"]],
] as const)("a %s button clicks and changes before its taps are heard", (mode, expected) => {
  const clicks = vi.spyOn(kitSound, "tapped").mockImplementation(() => log.push("click"));
  button.mode = mode;
  tap();
  tap();
  clicks.mockRestore();
  expect(log).toEqual(expected);
});

it("shows its state by page, title and icon", () => {
  const look = () => [
    button.getController("button")?.selectedPage,
    button.titleField?.text,
    button.iconLoader?.url,
  ];
  button.apply({ selectedTitle: "已買", icon: "ui://Buttons/Plate", selectedIcon: "ui://Buttons/None" });
  stage.touches.begin(1, 5, 5);
  expect(look()).toEqual(["down", "買", "ui://Buttons/Plate"]);
  stage.touches.end(1, 700, 5);
  expect(look()[0]).toBe("up");
  button.selected = true;
  button.title = "買入";
  expect([look(), button.title, log]).toEqual([["selected", "已買", "ui://Buttons/None"], "買入", []]);
});

it("answers taps when it is grey, but not when it is disabled", () => {
  button.grayed = true;
  tap();
  expect(log.splice(0)).toEqual(["tap false"]);
  button.enabled = false;
  tap();
  button.enabled = true;
  expect([log, button.grayed]).toEqual([[], false]);
});

it("lets a child keep its colours while it is disabled", () => {
  const [back, title] = button.children as readonly Display[] as [KitPart, KitPart];
  button.enabled = false;
  title.enabled = true;
  expect([back.grayed, title.grayed, button.enabled]).toEqual([true, false, false]);
  button.enabled = true;
  expect(back.grayed).toBe(false);
});

it("sinks under the finger without slipping away from it, and springs back a little too far", () => {
  const plain = stage.root.addChild(createObject("ui://Buttons/Plain") as Button);
  const [back] = plain.children as readonly Display[] as [KitPart];
  plain.on("tap", () => log.push(`tap at ${back.toStage().y}`));
  stage.touches.begin(1, 70, 1);
  expect(back.toStage().y).toBe(5);
  stage.touches.end(1, 70, 1);
  expect(log).toEqual(["tap at 0"]);
  const places = [10, 60, 50, 20].map((ms) => {
    stage.showFrame(ms);
    return Math.round(back.toStage().y);
  });
  expect(places).toEqual([3, -2, 0, 0]);
});

it("has a look of its own while it is grey, and its old colours afterwards", () => {
  const dull = stage.root.addChild(createObject("ui://Buttons/Dull") as Button);
  const [back, icon] = dull.children as readonly Display[] as [KitPart, KitPart];
  dull.color = 0x123456;
  dull.enabled = false;
  expect([dull.color, back.grayed, icon.grayed, dull.enabled]).toEqual([1, false, true, false]);
  dull.enabled = true;
  expect([dull.color, icon.grayed]).toEqual([0x123456, false]);
});
