import { beforeAll, expect, it } from "vitest";
import { Display } from "../../platform/display/Display";
import { Component } from "../../platform/kit/Component";
import { stage } from "../../platform/stage/Stage";
import { RichText } from "../../platform/text/RichText";
import { App } from "../App";
import { countUp } from "../eui/countUp";
import { startTrial } from "../view/trial";
import { EffUtils } from "./EffUtils";
import { flyIcons } from "./flyIcons";
import { TweenUtils } from "./TweenUtils";

beforeAll(() => startTrial({}, []));

const frames = (count: number, ms: number) => {
  for (let i = 0; i < count; i++) stage.showFrame(ms);
};

it("flies in a straight line at its speed, gets small and only then calls back", () => {
  let done = 0;
  const icon = TweenUtils.resGetTween("", { x: 240, y: 0 }, { from: { x: 0, y: 0 }, onDone: () => done++ });
  frames(10, 100);
  expect([icon.x, icon.scaleX, done]).toEqual([240, 0.5, 0]);
  frames(3, 100);
  expect([icon.parent, done]).toEqual([null, 1]);
});

it("flies along a curve and leaves a plain object to its owner", () => {
  const coin = new Display();
  const bend = [
    { x: 0, y: 0 },
    { x: 100, y: 0 },
    { x: 100, y: 100 },
  ] as const;
  TweenUtils.BezierCurveTW(coin, bend, { ease: "linear" });
  frames(1, 100);
  expect([coin.x, coin.y]).toEqual([75, 25]);
  frames(1, 100);
  expect([coin.x, coin.y, coin.parent]).toEqual([100, 100, stage.root]);
  coin.removeFromParent();
});

it("flies many icons from one object to another, and calls back when the last is there", () => {
  const [from, to] = [stage.root.addChild(new Component()), stage.root.addChild(new Component())];
  to.setXY(300, 400);
  let done = 0;
  const icons = App.LayerMgr.topLayer.children;
  const before = icons.length;
  flyIcons("", { from, to, count: 3, onDone: () => done++ });
  frames(5, 100);
  expect(icons.length - before).toBe(3);
  frames(3, 100);
  expect([icons.length - before, done]).toEqual([0, 1]);
  frames(3, 100);
  expect([to.x, to.y, to.scaleX]).toEqual([300, 400, 1]);
});

it("counts a text up, and from there on to another amount", () => {
  const field = new RichText();
  countUp(field, 100, 200);
  frames(1, 100);
  expect(field.text).toBe("50");
  countUp(field, 10, 100, (amount) => `${amount}兩`, 50);
  frames(2, 50);
  expect(field.text).toBe("10兩");
});

it("types whole characters in their colours, and begins anew for the next text", () => {
  const field = new RichText();
  const ends: string[] = [];
  const type = (text: string) => EffUtils.typerEffect(field, text, 100, () => ends.push(text));
  type("");
  type("a[color=#0000ff]😀[/color]");
  frames(2, 100);
  expect([field.text, ends]).toEqual(["a[color=255]😀[/color]", ["a[color=#0000ff]😀[/color]"]]);
  type("old");
  frames(1, 100);
  type("新");
  frames(1, 100);
  expect([field.text, ends.at(-1)]).toEqual(["新", "新"]);
});

it("lets one object blink at a time", () => {
  const [first, second] = [new Display(), new Display()];
  EffUtils.setGlowFilter(first);
  frames(1, 400);
  expect(first.filters).toHaveLength(0);
  frames(1, 400);
  expect(first.filters).toHaveLength(1);
  EffUtils.setGlowFilter(second);
  expect(first.filters).toHaveLength(0);
  EffUtils.removeGlow();
});
