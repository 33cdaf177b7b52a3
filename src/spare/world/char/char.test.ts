import { Texture } from "pixi.js";
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { FPSUtils } from "../../../engine/schedule/FPSUtils";
import { HearbeatFactory } from "../../../engine/schedule/HearbeatFactory";
import { TolvexOrder } from "../../../engine/schedule/TolvexOrder";
import type { Display } from "../../../platform/display/Display";
import { resources } from "../../../platform/resources/Resources";
import { stage } from "../../../platform/stage/Stage";
import { InteractiveManager } from "../../quad/InteractiveManager";
import { Tile } from "../grid/Tile";
import { TileGroup } from "../grid/TileGroup";
import { Scene } from "../Scene";
import { Char } from "./Char";
import { CharBool } from "./CharBool";
import { HurtImage } from "./HurtImage";
import { MainChar } from "./MainChar";
import { NumberImage } from "./NumberImage";
import { WorldPartRequester } from "./WorldPartRequester";

let scene: Scene;
const log: string[] = [];

beforeAll(() => {
  vi.useFakeTimers({ toFake: ["performance"] });
  vi.spyOn(resources, "load").mockReturnValue(new Promise(() => {}));
  HearbeatFactory.setup(stage);
});
afterAll(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});
beforeEach(() => {
  log.length = 0;
  scene = stage.root.addChild(new Scene());
});
afterEach(() => {
  scene.dispose();
  TileGroup.instance.clear();
});

function pass(ms: number, step = 10): void {
  for (let left = ms; left > 0; left -= step) {
    vi.advanceTimersByTime(step);
    stage.showFrame(step);
  }
}

function somebody(CharClass = Char): Char {
  const char = new CharClass();
  char.speed = 200;
  char.moveEndHandler = new TolvexOrder(log, () => log.push(`end ${char.act}`));
  scene.addItem(char);
  return char;
}

const at = (x: number, y = 0) => ({ x, y });

it("walks short ways, runs long ones, and slows down upwards and downwards", () => {
  const cases: [way: [number, number], act: string, speed: number][] = [
    [[200, 0], "run", 200],
    [[0, 200], "run", 100],
    [[60, 40], "walk", 100],
  ];
  for (const [[x, y], act, speed] of cases) {
    const char = somebody();
    char.tarMoveTo([at(x, y)]);
    expect([char.act, char.speed]).toEqual([act, speed]);
    char.dispose();
  }
});

it("goes from point to point, stands at the end and tells it once", () => {
  const char = somebody();
  char.tarMoveTo([at(20), at(100), at(100, 50), at(200, 50)]);
  expect([char.surplusDis(), char.path_length]).toEqual([200, 2]);
  pass(500);
  expect(char.x).toBeCloseTo(100, 0);
  pass(2000);
  expect([char.x, char.y, char.isRuning, log]).toEqual([200, 50, false, ["end stand"]]);
  const me = somebody(MainChar);
  me.tarMoveTo([at(100)]);
  pass(1000);
  expect([me.x, log[1]]).toEqual([100, "end run"]);
  char.dispose();
  me.dispose();
});

it("ends at once what leads nowhere", () => {
  const char = somebody();
  for (const way of [[], [at(35)], [at(100), at(100), at(300)]]) {
    char.tarMoveTo(way);
    pass(1500);
  }
  expect([char.x, log]).toEqual([100, ["end stand", "end stand", "end stand"]]);
  char.dispose();
});

it("doesn't jump after a slow frame, and rests while it is frozen", () => {
  const char = somebody();
  char.tarMoveTo([at(1000)]);
  pass(1000, 1000);
  expect(char.x).toBeCloseTo(4);
  char.isFrozen = true;
  pass(100);
  expect(char.x).toBeCloseTo(4);
  char.dispose();
});

it("can be stopped or sent elsewhere by whoever hears of its new tile", () => {
  const char = somebody();
  char.tileChangeHander = new TolvexOrder(log, (key: string) => {
    log.push(key);
    char.stopMoveNow(true);
  });
  char.tarMoveTo([at(300, 150)]);
  pass(2000);
  expect([log, char.act]).toEqual([["1_1"], "stand"]);
  const half = new Tile(3, 3, 1);
  half.isAlpha = true;
  TileGroup.instance.putItem(half);
  char.setXY(230, 110);
  expect([log[1], char.alpha]).toEqual(["3_3", 0.5]);
  char.dispose();
});

it("is as new after the pool, and an ordinary one", () => {
  const me = somebody(MainChar);
  me.lock();
  me.lockSkill = true;
  me.lockEndHander = new TolvexOrder(log, (lock: string) => log.push(lock));
  expect(me.lockState).toBe(3);
  pass(10);
  expect([log, me.lockState]).toEqual([["lockMove"], 2]);
  me.recover();
  expect([
    me.speed,
    me.runSpeed,
    me.lockState,
    me.isMainChar,
    InteractiveManager.objectQueue.has(me),
  ]).toEqual([0, 230, 0, false, false]);
  me.onInit();
  expect(InteractiveManager.objectQueue.has(me)).toBe(true);
  me.dispose();
  expect(InteractiveManager.objectQueue.has(me)).toBe(false);
});

it("carries its name and its shadow, and drops the name when it dies", () => {
  const char = somebody();
  char.charName = "捕快";
  char.setXY(300, 400);
  pass(10);
  expect([char.head.x, char.head.y, scene.topLayer.children.includes(char.head)]).toEqual([300, 290, true]);
  expect(scene.bomLayer.children).toHaveLength(1);
  char.setDeath();
  expect([char.act, char.parent, char.head.parent]).toEqual(["death", scene.bomLayer, null]);
  char.tarMoveTo([at(0)]);
  pass(100);
  expect(char.x).toBe(300);
  char.dispose();
});

it("lets hurt images rise one after another until they have faded", () => {
  const char = somebody();
  const images = Array.from({ length: 5 }, () => HurtImage.GetNew());
  for (const image of images) char.addHeadImage(image);
  const rising = () => images.filter(({ onStage }) => onStage).length;
  pass(10);
  expect(rising()).toBe(1);
  pass(80);
  expect(rising()).toBe(1);
  pass(10);
  expect(rising()).toBe(2);
  pass(2500);
  expect(rising()).toBe(0);
  const last = HurtImage.GetNew();
  last.setStartY(0, 1);
  char.addHeadImage(last);
  pass(20);
  expect([last.y, last.scaleX > 1]).toEqual([-100, true]);
  char.dispose();
  expect(last.onStage).toBe(false);
});

it("writes damage with pictures, and uses them again", () => {
  const image = NumberImage.GetNew();
  const write = (text: string) => image.write(text, () => Texture.WHITE);
  write("-12");
  const signs = [...image.children];
  expect(signs.map(({ x }) => x)).toEqual([0, 1, 2]);
  write("7");
  expect([image.children.length, signs.includes(image.children[0] as Display)]).toEqual([1, true]);
  image.end();
  expect([image.children.length, NumberImage.GetNew()]).toEqual([0, image]);
});

it("shows health when all pictures of the bar are there", async () => {
  const bar = stage.root.addChild(new CharBool());
  const [, fill] = bar.children as unknown as { width: number; texture: Texture | null }[];
  const widths = [150, 40, -10].map((value) => {
    bar.setValue(value, 100);
    return fill?.width;
  });
  expect(widths).toEqual([50, 20, 0]);
  vi.mocked(resources.load).mockResolvedValue(Texture.WHITE as never);
  const requester = WorldPartRequester.getInstance();
  for (const tag of ["bool_2", "bool_0", "select"]) await requester.loadImage(`${tag}.png`, tag);
  expect([CharBool.isChayrBoolReady, fill?.texture]).toEqual([false, null]);
  await requester.loadImage("bool_1.png", "bool_1");
  expect([CharBool.isChayrBoolReady, fill?.texture]).toEqual([true, Texture.WHITE]);
  bar.dispose();
});

it("keeps the screen inside the world", () => {
  const { width: w, height: h } = stage;
  const seen = [at(100, 100), at(5000, 5000), at(9900, 9900)].map(({ x, y }) => {
    scene.sceneMoveTo(x, y);
    return [scene.x, scene.y];
  });
  expect(seen).toEqual([
    [0, 0],
    [w / 2 - 5000, h / 2 - 5000],
    [w - 10_000, h - 10_000],
  ]);
  scene.pixel_width = 500;
  expect([scene.getCameraFocusTo(400, 0).x, scene.getCameraFocusPoint(400, 0).x]).toEqual([-25, 250]);
});

it("sorts by depth as often as the phone can bear, and finds who stands near", () => {
  const [low, high] = [somebody(), somebody()];
  low.setXY(100, 300);
  high.setXY(100, 100);
  scene.addItem(low);
  const order = () => scene.layers[1].children.map((item) => (item === low ? "low" : "high")).join(" ");
  scene.sceneMoveTo(0, 0);
  expect([order(), scene.midLayerQueue]).toEqual(["high low", [high, low]]);
  high.y = 500;
  FPSUtils.fps = 12;
  vi.advanceTimersByTime(1000);
  scene.sceneMoveTo(0, 0);
  expect(order()).toBe("high low");
  FPSUtils.fps = 15;
  scene.sceneMoveTo(0, 0);
  expect(order()).toBe("low high");

  expect([scene.find(100, 300, 60), scene.findBySize(low.tilePoint, 3)]).toEqual([[low], [low]]);
  low.isDeath = true;
  expect(scene.findBySize(low.tilePoint, 3)).toEqual([]);
  scene.removeItem(low, 2);
  expect([scene.midLayerQueue.includes(low), low.parent]).toEqual([true, null]);
  for (const char of [low, high]) char.dispose();
});
