import { beforeAll, beforeEach, describe, expect, it } from "vitest";
import { stage } from "../stage/Stage";
import type { Component } from "./Component";
import type { TransitionStep } from "./format";
import type { KitPart } from "./KitObject";
import { createObject } from "./Packages";
import { component, givePackage, node } from "./testPackage";

const fade: TransitionStep = {
  at: 0,
  target: "lamp",
  what: "alpha",
  from: 0,
  to: 1,
  duration: 100,
  ease: "linear",
};
const steps = (...more: TransitionStep[]) => ({ steps: more });

beforeAll(() =>
  givePackage("Moves", {
    View: component([node("text", "lamp", { box: [10, 20, 5, 5], follow: [0, 1, 0, 0] })], {
      controllers: [{ name: "c1", pages: ["dark", "light"] }],
      transitions: {
        fade: steps(
          fade,
          { at: 50, what: "label", name: "half" },
          { at: 80, what: "page", name: "c1", to: 1 },
        ),
        rise: steps({ at: 0, target: "lamp", what: "place", to: [10, 0], duration: 100, ease: "linear" }),
        hop: steps(
          { at: 0, target: "lamp", what: "place", relative: true, from: [0, 0], to: [0, -50], duration: 50 },
          { at: 50, target: "lamp", what: "place", relative: true, to: [0, 0], duration: 50 },
        ),
        empty: steps(),
        glow: { ...steps(fade), autoPlay: true, times: -1 },
      },
    }),
  }),
);

let view: Component;
let lamp: KitPart;
const log: string[] = [];
const end = () => {
  log.push("end");
};

beforeEach(() => {
  log.length = 0;
  stage.root.removeChildren();
  view = createObject("ui://Moves/View") as Component;
  lamp = view.getChild("lamp") as KitPart;
});

const transition = (name: string) => {
  const found = view.getTransition(name);
  if (!found) throw new Error(`no transition ${name}`);
  return found;
};

describe("playing", () => {
  it("moves on with the frames, also hidden or off the stage, and tells its labels and its end once", () => {
    const fading = transition("fade");
    view.visible = false;
    fading.onLabel("half", () => log.push(`half ${lamp.alpha}`));
    fading.play({ onEnd: end });
    expect(lamp.alpha).toBe(0);
    stage.showFrame(25);
    expect([lamp.alpha, fading.playing]).toEqual([0.25, true]);
    fading.paused = true;
    stage.showFrame(500);
    fading.paused = false;
    stage.showFrame(35);
    expect([log, view.getController("c1")?.selectedIndex]).toEqual([["half 0.6"], 0]);
    stage.showFrame(100);
    stage.showFrame(100);
    expect([log, lamp.alpha, view.getController("c1")?.selectedIndex, fading.playing]).toEqual([
      ["half 0.6", "end"],
      1,
      1,
      false,
    ]);
  });

  it.each([
    ["later", { delay: 50 }, [1, 0.1, 0.4]],
    ["backwards", { backwards: true }, [0.7, 0.4, 0.1]],
    ["faster", { speed: 2 }, [0.6, 1, 1]],
    ["twice", { times: 2, speed: 2 }, [0.6, 1, 0.8]],
  ])("can play %s", (_, options, alphas) => {
    transition("fade").play(options);
    const seen = alphas.map(() => {
      stage.showFrame(30);
      return Math.round(lamp.alpha * 10) / 10;
    });
    expect(seen).toEqual(alphas);
  });

  it("ends an empty or missing one on the next frame, never inside the call", () => {
    view.playTransition("empty", { onEnd: end });
    view.playTransition("none", { onEnd: end });
    expect(log).toEqual([]);
    stage.showFrame(16);
    expect(log).toEqual(["end", "end"]);
  });

  it("keeps to the designed places in a component that has grown, also while it plays", () => {
    view.setSize(100, 400);
    transition("rise").play();
    stage.showFrame(50);
    expect([lamp.x, lamp.y]).toEqual([10, 310]);
    view.setSize(100, 500);
    stage.showFrame(50);
    expect([lamp.x, lamp.y]).toEqual([10, 400]);
    transition("hop").play();
    view.setSize(100, 400);
    stage.showFrame(100);
    expect(lamp.y).toBe(300);
  });

  it("starts where it first started when it is played again on its way", () => {
    const hop = transition("hop");
    hop.play();
    stage.showFrame(40);
    hop.play();
    stage.showFrame(100);
    expect(lamp.y).toBe(20);
  });
});

describe("the end callback", () => {
  it.each<[string, () => void]>([
    ["a stop, which shows the end", () => transition("fade").stop()],
    ["another play", () => transition("fade").play()],
    ["leaving the stage", () => view.removeFromParent()],
  ])("doesn't run after %s", (_, act) => {
    stage.root.addChild(view);
    transition("fade").play({ onEnd: end });
    stage.showFrame(20);
    act();
    stage.showFrame(200);
    expect([log, lamp.alpha]).toEqual([[], 1]);
  });
});

it("plays by itself while on the stage", () => {
  const glow = transition("glow");
  expect(glow.playing).toBe(false);
  stage.root.addChild(view);
  stage.showFrame(130);
  glow.playWhile(true);
  stage.showFrame(20);
  expect([glow.playing, lamp.alpha]).toEqual([true, 0.5]);
  view.removeFromParent();
  expect(glow.playing).toBe(false);
});
