import { beforeAll, beforeEach, expect, it } from "vitest";
import { App } from "../../core/App";
import { pass, startTrial } from "../../core/view/trial";
import { CItem } from "../../data/tables";
import { Component } from "../../platform/kit/Component";
import type { TransitionData } from "../../platform/kit/format";
import { component, givePackage, node } from "../../platform/kit/testPackage";
import { stage } from "../../platform/stage/Stage";
import { TipsMgr } from "./TipsMgr";

type Tip = Component<{ titls: { text: string } }>;

const PLAY_MS = 200;
const HEIGHT = 40;

beforeAll(async () => {
  await startTrial({}, []);
  const text = node("richtext", "titls", { options: { singleLine: true, fontSize: 10 } });
  const t0: TransitionData = { steps: [{ at: 0, what: "alpha", from: 1, to: 0, duration: PLAY_MS }] };
  const item = [
    node("shape", "tipBg", { options: { shape: { kind: "rect" } } }),
    node("loader", "loader_icon"),
    node("richtext", "txt_count"),
  ];
  await givePackage("Tips", {
    compTxt: component([text], { size: [100, HEIGHT] }),
    compScaleTxt: component([text], { size: [100, HEIGHT], transitions: { t0 } }),
    compResGet: component(item, { transitions: { t0 } }),
  });
  App.provide({ TipsMgr });
  CItem.hash.put(7, { id: 7, Icon: 7 } as CItem);
});

const onScreen = () => App.LayerMgr.tipUILayer.children as readonly Tip[];
const shown = () => onScreen().filter(({ visible }) => visible);
const textsShown = () => shown().map(({ parts }) => parts.titls.text);

function run(ms: number): void {
  for (let time = 0; time < ms; time += 33) stage.showFrame(33);
}

beforeEach(() => {
  run(6000);
  expect(onScreen()).toHaveLength(0);
});

it("plays messages one after another and drops what was just said", async () => {
  const { TipsMgr } = App;
  for (const text of ["a", "b", "a"]) TipsMgr.ScaleTips(text);
  const seen: string[] = [];
  for (let i = 0; i < 20; i++) {
    run(33);
    expect(shown().length).toBeLessThanOrEqual(1);
    seen.push(...textsShown());
  }
  expect([...new Set(seen)]).toEqual(["a", "b"]);
  expect(seen.at(-1)).toBe("b");

  TipsMgr.ScaleTips("c");
  await pass(1100);
  TipsMgr.ScaleTips("c");
  expect(onScreen().filter(({ parts }) => parts.titls.text === "c")).toHaveLength(2);
});

it("lets ten messages rise at a time, never on one another, and fade at their top", () => {
  const start = App.stage.height / 3;
  for (let i = 1; i <= 11; i++) App.TipsMgr.ErrorInfo(`${i}`);
  run(33);
  expect(textsShown()).toEqual(["1", "2", "3", "4", "5", "6", "7", "8", "9", "10"]);
  let last: Tip | undefined;
  for (let time = 0; time < 2800; time += 33) {
    const places = shown().map(({ y }) => y);
    const apart = places.slice(1).map((y, i) => y - (places[i] ?? 0));
    expect(Math.min(HEIGHT, ...apart)).toBe(HEIGHT);
    last = shown().at(-1);
    run(33);
  }
  expect([last?.parts.titls.text, Math.round(start - (last?.y ?? 0))]).toEqual(["11", 120]);
  expect(last?.alpha).toBeLessThan(1);
});

it("shows a gain in the middle of its host, as long as that is there", () => {
  const host = App.stage.root.addChild(new Component());
  host.setSize(300, 200);
  expect(App.TipsMgr.ResGetTips(host, 8, 1)).toBeNull();
  App.TipsMgr.ResGetTips(host, 7, 12_345, false, "+", true, 10, -20);
  const [tip] = host.children as readonly Component<{ txt_count: { text: string } }>[];
  expect([tip?.x, tip?.y, tip?.parts.txt_count.text]).toEqual([160, 80, "+12K"]);
  host.removeFromParent();
  expect(host.children).toHaveLength(0);

  App.stage.root.addChild(host);
  App.TipsMgr.ResGetTips(host, 7, 1);
  run(PLAY_MS + 50);
  expect(host.children).toHaveLength(0);
  host.dispose();
});

it("a message rises just as fast at a low frame rate", () => {
  App.TipsMgr.ErrorInfo("slowly");
  for (let i = 0; i < 8; i++) stage.showFrame(100);
  expect(Math.round(App.stage.height / 3 - (onScreen()[0]?.y ?? 0))).toBe(120);
});
