import { beforeAll, expect, it } from "vitest";
import { Button } from "./Button";
import type { Component } from "./Component";
import { bindClass, createObject } from "./Packages";
import type { ScreenText } from "./ScreenText";
import { component, givePackage, node } from "./testPackage";

const made = (item: string) => createObject(`ui://Kit/${item}`) as Component;

beforeAll(() =>
  givePackage("Kit", {
    Plate: { kind: "picture", frame: [0, 0, 32, 64], resolution: 2 },
    Row: component([node("text", "title", { options: { text: "糧倉" } })], { as: "button" }),
    Centred: component([
      node("text", "text", {
        box: [50, 0, 0, 0],
        pivot: [0.5, 0],
        anchored: true,
        options: { text: "一", fit: "both" },
      }),
    ]),
    Panel: component([
      node("picture", "back", { source: "ui://Kit/Plate", box: [0, 0, 100, 100], follow: [0, 0, 1, 1] }),
      node("component", "row", { source: "ui://Kit/Row", box: [10, 80, 80, 20], follow: [0.5, 1, 0, 0] }),
      node("text", "note", { box: [5, 5, 90, 20], follow: [0, 0, 1, 0] }),
    ]),
  }),
);

it("builds children in their order, then runs the hook of the class that is bound at that time", () => {
  const log: string[] = [];
  class First extends Button {}
  class Second extends Button {
    protected override onConstruct(): void {
      log.push(`${this.title} ${this.children.length}`);
    }
  }
  bindClass("ui://Kit/Row", First);
  const early = made("Row");
  bindClass("UI://Kit/Row", Second);
  bindClass("Kit/Row", Second);
  const panel = made("Panel");
  expect(panel.children.map((child) => child.name)).toEqual(["back", "row", "note"]);
  expect([early instanceof First, panel.getChild("row") instanceof Second, log]).toEqual([
    true,
    true,
    ["糧倉 1"],
  ]);
  expect([panel.getChild("none"), panel.getController("none"), createObject("ui://Kit/None")]).toEqual([
    null,
    null,
    null,
  ]);
});

it("lets children follow its size and keep what moved them", () => {
  const panel = made("Panel");
  const [back, row, note] = panel.children as [Component, Component, Component];
  row.x += 7;
  panel.setSize(140, 300);
  expect([back.width, back.height, row.x, row.y, row.width, note.width]).toEqual([
    140, 300, 37, 280, 80, 130,
  ]);
  panel.setSize(100, 100);
  expect([back.width, row.x, row.y, row.designX]).toEqual([100, 17, 80, 10]);
});

it("turns around its pivot without moving, unless the pivot is what stands at its place", () => {
  const panel = made("Panel");
  const corner = () => {
    const { x, y } = panel.toStage(0, 0);
    return [Math.round(x), Math.round(y)];
  };
  panel.setXY(10, 20);
  panel.setPivot(0.5);
  expect(corner()).toEqual([10, 20]);
  panel.rotation = 90;
  expect(corner()).toEqual([110, 20]);
  panel.rotation = 0;
  panel.setPivot(0.5, 1, true);
  panel.setSize(200, 100);
  expect(corner()).toEqual([-90, -80]);
});

it("keeps a text in its middle while that changes its width", () => {
  const label = made("Centred").getChild("text") as unknown as ScreenText;
  const middle = () => label.toStage(0, 0).x + label.width / 2;
  expect(middle()).toBeCloseTo(50);
  label.text = "一二三四五六七八";
  expect([label.width > 100, Math.round(middle())]).toEqual([true, 50]);
});

it("takes touches by its children and, when it is opaque, everywhere", () => {
  const panel = made("Row");
  const at = (x: number) => panel.hitTest(x, 5)?.name;
  panel.name = "row";
  expect([at(5), at(50)]).toEqual(["title", undefined]);
  panel.opaque = true;
  expect(at(50)).toBe("row");
  panel.touchable = false;
  expect([at(5), at(50)]).toEqual([undefined, undefined]);
});
