import { beforeAll, expect, it } from "vitest";
import { App } from "../../core/App";
import { startTrial } from "../../core/view/trial";
import { Display } from "../../platform/display/Display";
import { stage } from "../../platform/stage/Stage";
import { FogRing } from "./FogRing";
import { Play } from "./Play";
import { playPrisoner } from "./walkers";

beforeAll(() => startTrial({}, []));

const pass = async (ms: number) => {
  for (let left = ms; left > 0; left -= 50) {
    stage.showFrame(Math.min(left, 50));
    // Scripts go on between two frames.
    await new Promise((resolve) => setTimeout(resolve));
  }
};

it("a play goes on step by step; cancelled, it stops where it stands and puts its things away", async () => {
  const log: string[] = [];
  const play = new Play();
  const ended = play.run(async () => {
    try {
      await play.wait(100);
      log.push("one");
      await play.wait(100);
      log.push("two");
    } finally {
      log.push("tidy");
    }
  });
  await pass(150);
  expect([play.isRunning, ...log]).toEqual([true, "one"]);
  play.cancel();
  await ended;
  await pass(200);
  expect([play.isRunning, ...log]).toEqual([false, "one", "tidy"]);
});

it("a play that fails says so", async () => {
  const play = new Play();
  await expect(play.run(() => Promise.reject(new Error("no castle")))).rejects.toThrow("no castle");
  expect(play.isRunning).toBe(false);
});

it("fog opens and disappears; it closes from wherever it is, and stays", async () => {
  const fog = new FogRing();
  fog.showClosed();
  fog.open();
  await pass(3300);
  expect([Math.round(fog.radius), fog.onStage]).toEqual([1190, true]);
  await pass(100);
  expect(fog.onStage).toBe(false);
  fog.close();
  await pass(3400);
  expect([fog.radius, fog.onStage]).toEqual([200, true]);
  fog.hide();
});

it("a prisoner lands, goes to work and disappears; when the yard leaves the stage, he goes at once", async () => {
  const yard = App.stage.root.addChild(new Display());
  const walk = () => playPrisoner(yard, { x: 0, y: 0 }, { x: 100, y: 50 });
  void walk();
  await pass(400);
  const [prisoner] = yard.children;
  expect([prisoner?.x, prisoner?.y]).toEqual([0, 0]);
  await pass(1100);
  expect([prisoner?.x, prisoner?.y]).toEqual([100, 50]);
  await pass(1100);
  expect(yard.children).toHaveLength(0);
  const cut = walk();
  await pass(100);
  yard.removeFromParent();
  await cut;
  expect(yard.children).toHaveLength(0);
});
