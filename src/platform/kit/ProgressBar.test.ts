import { beforeAll, beforeEach, describe, expect, it } from "vitest";
import type { Display } from "../display/Display";
import { stage } from "../stage/Stage";
import type { DropDown } from "./DropDown";
import { ScrollView } from "./list/ScrollView";
import { createObject } from "./Packages";
import type { Picture } from "./Picture";
import type { ProgressBar } from "./ProgressBar";
import { root } from "./Root";
import { Shape } from "./Shape";
import type { Slider } from "./Slider";
import { component, givePackage, node } from "./testPackage";

beforeAll(() =>
  givePackage("Bars", {
    Plate: { kind: "picture", frame: [0, 0, 32, 32] },
    Bar: component(
      [
        node("picture", "bar", { source: "ui://Bars/Plate", box: [10, 0, 80, 10], follow: [0, 0, 1, 0] }),
        node("text", "title"),
      ],
      { as: "progress", options: { max: 200 } },
    ),
    Slider: component(
      [
        node("picture", "bar", { source: "ui://Bars/Plate", box: [10, 0, 80, 10] }),
        node("picture", "grip", { source: "ui://Bars/Plate", box: [0, 0, 20, 20] }),
      ],
      { as: "slider", size: [100, 20] },
    ),
    Row: component([node("text", "title")], { as: "button", size: [100, 30] }),
    Choices: component([
      node("list", "list", {
        box: [5, 5, 90, 90],
        follow: [0, 0, 1, 1],
        options: { item: "ui://Bars/Row", selection: "single" },
      }),
    ]),
    Sort: component([node("text", "title")], { as: "dropdown", size: [100, 30] }),
  }),
);

beforeEach(() => stage.root.removeChildren());

const show = <T extends Display>(item: string) =>
  stage.root.addChild(createObject(`ui://Bars/${item}`) as Display as T);

function touch(...points: [number, number][]): void {
  const [first = [0, 0], ...rest] = points;
  stage.touches.begin(1, ...first);
  for (const point of rest) stage.touches.move(1, ...point);
  stage.touches.end(1, ...(points.at(-1) ?? first));
}

describe("a progress bar", () => {
  const texts = (bar: ProgressBar) => [bar.bar?.width, bar.titleField?.text];

  it("shows its value, one above the maximum too, at any width", () => {
    const bar = show<ProgressBar>("Bar");
    bar.value = 50;
    expect(texts(bar)).toEqual([20, "50/200"]);
    bar.setSize(180, 100);
    expect(texts(bar)).toEqual([40, "50/200"]);
    bar.value = 300;
    bar.title = "滿";
    bar.max = 400;
    expect([...texts(bar), bar.value]).toEqual([120, "滿", 300]);
  });

  it("moves to a value until one is set", () => {
    const bar = show<ProgressBar>("Bar");
    bar.tweenTo(100, 100);
    stage.showFrame(50);
    expect(texts(bar)).toEqual([20, "50/200"]);
    bar.value = 10;
    stage.showFrame(100);
    expect(bar.value).toBe(10);
  });

  it("fills a picture that is made for it", () => {
    const bar = show<ProgressBar>("Bar");
    const picture = bar.getChild("bar") as unknown as Picture;
    bar.value = 0;
    picture.width = 80;
    picture.fill = { method: "ring", amount: 1 };
    bar.value = 50;
    expect([picture.fillAmount, picture.width]).toEqual([0.25, 80]);
  });
});

it("slides in whole numbers and tells only what the player does", () => {
  const slider = show<Slider>("Slider");
  const log: number[] = [];
  slider.on("change", () => log.push(slider.value));
  slider.max = 4;
  slider.value = 9;
  expect([slider.value, slider.grip?.x, log]).toEqual([4, 80, []]);
  touch([31, 5], [48, 5], [52, 5], [500, 5]);
  expect([log, slider.grip?.x]).toEqual([[1, 2, 4], 80]);
  slider.draggable = false;
  touch([31, 5]);
  expect(slider.value).toBe(4);
});

it("keeps the finger to itself where the screen around it scrolls", () => {
  const view = stage.root.addChild(new ScrollView());
  view.setSize(100, 100);
  view.apply({ scroll: "both" });
  const slider = view.addChild(createObject("ui://Bars/Slider") as unknown as Slider);
  view.addChild(new Shape()).setSize(300, 300);
  view.setChildIndex(slider, 1);
  view.settle();
  touch([20, 5], [50, 60], [60, 60]);
  expect([slider.value > 0, view.scrollPane.x, view.scrollPane.y]).toEqual([true, 0, 0]);
});

it("chooses from a list that opens upwards too", () => {
  stage.root.addChild(root);
  const sort = root.addChild(createObject("ui://Bars/Sort") as unknown as DropDown);
  const log: string[] = [];
  sort.on("change", () => log.push(sort.value));
  sort.y = 500;
  sort.side = "above";
  sort.apply({
    item: "ui://Bars/Choices",
    choices: [
      { label: "按戰力", value: "1" },
      { label: "按時間", value: "2" },
    ],
  });
  const list = () => root.children.find((child) => child !== sort);
  touch([5, 505]);
  expect([list()?.y, list()?.height, sort.title]).toEqual([430, 70, "按戰力"]);
  touch([5, 505]);
  expect(list()).toBeUndefined();
  touch([5, 505]);
  touch([8, 470]);
  expect([list(), sort.title, log]).toEqual([undefined, "按時間", ["2"]]);
  sort.value = "1";
  expect([sort.title, log.length]).toEqual(["按戰力", 1]);
  sort.dispose();
});
