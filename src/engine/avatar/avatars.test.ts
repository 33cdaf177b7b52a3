import { Texture } from "pixi.js";
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from "vitest";
import { type DrawnAct, writeActs } from "../../../content/art/figures/writeActs";
import { Log } from "../../core/Log";
import { Display } from "../../platform/display/Display";
import { resources } from "../../platform/resources/Resources";
import { stage } from "../../platform/stage/Stage";
import { Engine } from "../Engine";
import { TolvexOrder } from "../schedule/TolvexOrder";
import { AvatarRender } from "./AvatarRender";
import { AvatarUnitDisplay } from "./AvatarUnitDisplay";
import { Effect } from "./Effect";

const drawn: DrawnAct = { frames: 2, dirs: 8, replay: 1, speed: 100, size: [1, 1], foot: [0, 0] };
const figure = { stand: drawn, walk: { ...drawn, frames: 8 }, attack: drawn, death: drawn };
const glow = { ...drawn, dirs: 1 } as const;

const parts: Record<string, Record<string, DrawnAct>> = {
  mid_porter: figure,
  mid_lady: figure,
  mid_guard: figure,
  mid_turner: figure,
  mid_late: figure,
  mid_cart: { stand: drawn },
  wid_blade: figure,
  wgid_blade: figure,
  eid_once: { stand: glow, run: glow },
  eid_loop: { stand: { ...glow, replay: -1 } },
};

let asked: string[];
const log: unknown[] = [];
const offline = new Set<string>();

beforeAll(() => {
  vi.useFakeTimers({ toFake: ["performance"] });
  Engine.initEngine(stage);
});
afterAll(() => {
  vi.useRealTimers();
});

beforeEach(() => {
  asked = [];
  log.length = 0;
  vi.spyOn(resources, "load").mockImplementation(async (url) => {
    const file = url.replace(/^resource\/zh_CN\/parts\/|\?.*$/g, "");
    asked.push(file);
    const name = /\/(\w+)\.ma$/.exec(file)?.[1];
    if (!name) return new Texture({ source: Texture.WHITE.source }) as never;
    if (!parts[name] || offline.has(name)) throw new Error("offline");
    return writeActs(name, parts[name]) as never;
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  stage.root.removeChildren();
});

/** Lets time pass in frames of 10 ms, and everything that was asked for arrive. */
async function pass(ms: number): Promise<void> {
  for (let left = ms; left > 0; left -= 10) {
    vi.advanceTimersByTime(10);
    stage.showFrame(10);
    for (let turns = 0; turns < 20; turns++) await null;
  }
}

function person(id: string): AvatarUnitDisplay {
  const display = stage.root.addChild(new AvatarUnitDisplay());
  display.loadAvatarParts("mid", id, true);
  return display;
}

const picture = (display: Display) => (display.children[0] as unknown as { texture: Texture | null }).texture;

it("shares the files of a part, and asks for a sheet when somebody turns to it", async () => {
  const [first, second] = [person("porter"), person("porter")];
  await pass(300);
  expect(asked).toEqual(["outputs/mid_porter.ma", "mids/mid_porter/stand_0.png"]);
  expect(picture(second)).not.toBeNull();
  first.dir = 3;
  await pass(400);
  expect(asked.slice(2)).toEqual(["mids/mid_porter/stand_3.png"]);
});

it("walks at its own pace, ends an attack in readiness, and stays down when it dies", async () => {
  const guard = person("guard");
  guard._ActionPlayEndOrder_ = new TolvexOrder(log, (act) => log.push(act));
  guard.play("walk");
  await pass(100);
  const seen = new Set<Texture | null>();
  for (let i = 0; i < 90; i++) {
    await pass(10);
    seen.add(picture(guard));
  }
  expect(seen.size).toBe(8);

  guard.play("attack");
  await pass(400);
  expect([guard.act, log.splice(0)]).toEqual(["warm", ["attack"]]);
  await pass(600);
  expect(guard.act).toBe("stand");

  guard.play("death");
  await pass(900);
  expect([guard.act, new Set(log).size]).toEqual(["death", 1]);
  guard.play("stand");
  await pass(600);
  expect(guard.act).toBe("stand");
});

it("stacks the parts of a body by direction, with the effects around it", () => {
  const guard = person("guard");
  const [mid] = guard.children;
  for (const kind of ["wid", "wgid"]) guard.loadAvatarParts(kind, "blade");
  const behind = guard.loadEffect("loop", "body_bottom").bitmap;
  const before = guard.loadEffect("once").bitmap;
  const placeOfBody = [5, 2, 3].map((dir) => {
    guard.dir = dir;
    return guard.children.indexOf(mid as Display);
  });
  expect(placeOfBody).toEqual([3, 1, 2]);
  expect([guard.children[0], guard.children[4]]).toEqual([behind, before]);
});

it("tells the end also of an act that a body doesn't have", async () => {
  const cart = person("cart");
  cart._ActionPlayEndOrder_ = new TolvexOrder(log, (act) => log.push(act));
  cart.play("attack");
  await pass(1200);
  expect([log, cart.act]).toEqual([["attack"], "stand"]);
});

it("asks again for a part that couldn't be had when the next one wants to show it", async () => {
  const error = vi.spyOn(Log, "error").mockImplementation(() => {});
  offline.add("mid_lady");
  const lady = person("lady");
  await pass(300);
  expect([asked.length, error.mock.calls.length]).toEqual([1, 1]);
  offline.clear();
  person("lady");
  await pass(300);
  expect(picture(lady)).not.toBeNull();
});

it("lets go of the pictures of people out of sight", async () => {
  const walker = person("turner");
  walker.alwayInterStage = false;
  await pass(300);
  expect(picture(walker)).not.toBeNull();
  walker.x = 2000;
  await pass(500);
  expect(picture(walker)).toBeNull();
});

it("is there at once when it comes back onto the stage", async () => {
  const walker = person("turner");
  await pass(300);
  walker.removeFromParent();
  await pass(600);
  stage.root.addChild(walker);
  expect(picture(walker)).not.toBeNull();
  walker.play("walk");
  await pass(60);
  expect(asked.at(-1)).toBe("mids/mid_turner/walk_0.png");
});

it("wears nothing where a table names no part", async () => {
  const guard = person("guard");
  for (const id of ["", "0"]) guard.loadAvatarParts("wid", id);
  await pass(300);
  expect([guard.children.length, asked.filter((file) => file.includes("wid"))]).toEqual([1, []]);
});

it("lays the shadow into its layer while the figure is on the stage", async () => {
  const town = stage.root.addChild(new Display());
  const layer = town.addChild(new Display());
  AvatarUnitDisplay.shoawdLayer = layer;
  const porter = town.addChild(person("porter"));
  porter.isShowShoawd = true;
  const [shadow] = layer.children;
  porter.setXY(100, 200);
  await pass(10);
  expect([shadow?.x, shadow?.y]).toEqual([100, 200]);
  porter.visible = false;
  await pass(10);
  expect(shadow?.visible).toBe(false);
  porter.removeFromParent();
  expect(layer.children).toEqual([]);
  stage.root.addChild(porter);
  expect([layer.children, porter.children[0]]).toEqual([[], shadow]);
  porter.dispose();

  const late = town.addChild(person("late"));
  late.isShowShoawd = true;
  const withFigure = [layer.children[0]?.visible];
  await pass(300);
  expect([...withFigure, layer.children[0]?.visible]).toEqual([false, true]);
  AvatarUnitDisplay.shoawdLayer = null;
});

it("plays an effect once, after its delay, and tells its end once", async () => {
  const porter = person("porter");
  porter.setEffectEndCallBack((_, name) => log.push(name), log);
  porter.loadEffect("once", "body_top", { key: "late", delay: 400, act: "run" });
  await pass(390);
  expect([porter.hasEffect("late"), asked.some((file) => file.includes("run_0"))]).toEqual([true, false]);
  await pass(500);
  expect([porter.hasEffect("late"), log]).toEqual([false, ["eid_once"]]);
});

it("goes on with the other effects while one holds its last frame", async () => {
  const effect = stage.root.addChild(new Effect());
  const held = effect.loadEffect("once", "body_top", { stopFrame: 100 });
  const endless = effect.loadEffect("loop");
  await pass(900);
  expect([held.currFrame, effect.children.length, effect.loadEffect("loop")]).toEqual([2, 2, endless]);
  held.gotoAndStop = false;
  await pass(300);
  expect(effect.children).toEqual([endless.bitmap]);
});

it("ends an effect that can't be had, and runs nothing for what has left the stage", async () => {
  vi.spyOn(Log, "error").mockImplementation(() => {});
  const before = AvatarRender.unitQueue.size;
  const effect = stage.root.addChild(new Effect());
  effect.loadEffect("missing");
  effect.loadEffect("loop");
  await pass(2500);
  expect(effect.children).toHaveLength(1);
  effect.removeFromParent();
  expect(AvatarRender.unitQueue.size).toBe(before);
});
