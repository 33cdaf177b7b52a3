import { afterEach, beforeAll, beforeEach, expect, it } from "vitest";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { FPSUtils } from "../../engine/schedule/FPSUtils";
import { resources } from "../../platform/resources/Resources";
import type { SkeletonFile } from "../../platform/skeleton/format";
import { stage } from "../../platform/stage/Stage";
import { SpineAvatar } from "./SpineAvatar";
import { SpineEvent } from "./SpineEvent";

const skeleton: SkeletonFile = {
  bones: [{ name: "all", at: [0, 0] }],
  slots: [{ name: "body", box: [-5, -20, 10, 20], held: { all: 1 } }],
  skins: { default: { body: "body" }, bare: { body: "" } },
  actions: {
    idle: { seconds: 1, bones: { all: { x: [0, 0, 1, 100] } } },
    hit: { seconds: 0.2, events: [[0.1, "bang"]], colours: { body: { alpha: [0, 0.5, 0.2, 0.5] } } },
  },
};

beforeAll(async () => {
  const canvas = new OffscreenCanvas(10, 20);
  canvas.getContext("2d"); // an empty picture
  const picture = await canvas.convertToBlob();
  const files = ["one", "two"].flatMap((id) => [
    [`resource/assets/spine/${id}.png`, picture, "image"] as const,
    [`resource/assets/spine/${id}.atlas`, new Blob([`${id}.png\nbody 0 0 10 20\n`]), "text"] as const,
    [`resource/assets/spine/${id}.json`, new Blob([JSON.stringify(skeleton)]), "json"] as const,
  ]);
  const entries = files.map(([name, blob, kind]) => [name, { url: URL.createObjectURL(blob), kind }]);
  const manifest = new Blob([JSON.stringify({ resources: Object.fromEntries(entries), groups: {} })]);
  await resources.loadManifest(URL.createObjectURL(manifest), "");
});

let figure: SpineAvatar;
let log: unknown[];

beforeEach(() => {
  FPSUtils.fps = 60;
  log = [];
  figure = stage.root.addChild(PoolMgr.create(SpineAvatar, "test"));
});
afterEach(() => PoolMgr.recover(figure));

const arrival = () => new Promise<void>((resolve) => figure.setLoadResFunc(resolve));
const body = () => figure.children[0]?.children[0];
/** How far the figure has walked. */
const x = () => Math.round((body()?.node.getLocalBounds().x ?? Number.NaN) + 5);

it("plays an action as often as told and reports it", async () => {
  for (const kind of Object.values(SpineEvent))
    figure.addEvent(kind, (...values) => log.push([kind, ...values]), null, "mine");
  figure.setSpine("one", 0, 0, 1, 1, "hit", 2);
  await arrival();
  for (let i = 0; i < 6; i++) stage.showFrame(100);
  const pass = [
    ["LoopStart", "mine"],
    ["Custom", "bang", "mine"],
    ["LoopEnd", "mine"],
  ];
  expect(log).toEqual([["PlayStart", "mine"], ...pass, ...pass, ["PlayEnd", "mine"], ["TrackEnd", "mine"]]);
});

it("a listener can begin the next action, which doesn't keep the colours of the last", async () => {
  figure.addOnceEvent(SpineEvent.PlayEnd, () => figure.play("idle"), null);
  figure.setSpine("one", 0, 0, 1, 1, "hit", 1);
  await arrival();
  expect(body()?.alpha).toBe(0.5);
  stage.showFrame(200);
  expect(body()?.alpha).toBe(1);
  stage.showFrame(500);
  expect(x()).toBe(50);
  figure.play("idle"); // runs already
  expect(x()).toBe(50);
});

it("remembers what it is told before the model arrives", async () => {
  figure.setSpine("one", 0, 0, -1, 1);
  figure.play("hit", 1);
  figure.play("idle");
  figure.isStop = true;
  await arrival();
  stage.showFrame(300);
  expect([figure.scaleX, x()]).toEqual([-1, 0]);
  figure.isStop = false;
  stage.showFrame(500);
  expect(x()).toBe(50);
});

it("shows only the last model, and only once, however fast models change", async () => {
  figure.setSpine("two");
  figure.recover();
  stage.root.addChild(figure);
  figure.setSpine("one");
  figure.setSpine("two");
  await arrival();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect([figure.sid, figure.children.length]).toEqual(["two", 1]);
  const leftOver = ["png", "atlas", "json"].filter((kind) =>
    resources.get(`resource/assets/spine/one.${kind}`),
  );
  expect(leftOver).toEqual([]);
  figure.setSkin("bare");
  expect(body()?.visible).toBe(false);
});

it.each([
  { fps: 60, updates: 12 },
  { fps: 45, updates: 4 },
  { fps: 35, updates: 3 },
  { fps: 20, updates: 1 },
  { fps: 9, updates: 0 },
])("moves $updates times in 12 frames at $fps a second and loses no time", async ({ fps, updates }) => {
  figure.setSpine("one");
  await arrival();
  FPSUtils.fps = fps;
  const places = Array.from({ length: 12 }, () => {
    stage.showFrame(16);
    return body()?.node.getLocalBounds().x;
  });
  expect(new Set([-5, ...places]).size - 1).toBe(updates);
  FPSUtils.fps = 60;
  stage.showFrame(308);
  expect(x()).toBe(50);
});

it("ends a counted action in time where the phone is too slow to move figures", async () => {
  figure.addEvent(SpineEvent.LoopEnd, () => log.push("pass"), null);
  figure.addOnceEvent(SpineEvent.PlayEnd, () => figure.play("idle"), null);
  figure.setSpine("one", 0, 0, 1, 1, "hit", 2);
  await arrival();
  FPSUtils.fps = 5;
  stage.showFrame(190);
  expect(log).toEqual([]);
  stage.showFrame(200);
  stage.showFrame(200);
  expect(log).toEqual(["pass", "pass"]);
  stage.showFrame(2000);
  expect(x()).toBe(0);
});

it("ends the actions of a model that can't be had", async () => {
  figure.setLoadResFunc(() => log.push("loaded"));
  figure.addEvent(SpineEvent.PlayStart, () => log.push("start"), null);
  figure.addEvent(SpineEvent.PlayEnd, () => log.push("end"), null);
  figure.setSpine("missing", 0, 0, 1, 1, "die", 1);
  await expect.poll(() => log).toEqual(["start"]);
  stage.showFrame(500);
  expect(log).toEqual(["start", "end"]);
});
