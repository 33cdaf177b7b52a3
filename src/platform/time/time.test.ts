import { expect, it, vi } from "vitest";
import { frames } from "./Frames";
import { after, Timers } from "./Timers";
import { finishTweens, stopTweens, tween } from "./Tween";

it("chains tweens, waits and calls, and stops without a callback", () => {
  const log: string[] = [];
  const box = { x: 0, y: 5 };
  tween(box)
    .wait(100)
    .to({ x: 10 }, 100)
    .call(() => log.push(`at ${box.x}`))
    .to({ x: 20, y: 0 }, 100);
  frames.advance(150);
  expect(box.x).toBeCloseTo(5);
  frames.advance(100);
  expect([log, box]).toEqual([["at 10"], { x: 15, y: 2.5 }]);
  stopTweens(box);
  frames.advance(100);
  expect(box.x).toBe(15);

  const light = { alpha: 0 };
  tween(light, { loop: true }).to({ alpha: 1 }, 100).set({ alpha: 0 });
  frames.advance(350);
  expect(light.alpha).toBeCloseTo(0.5);
  stopTweens(light);
});

it("runs `onStep` before a call that the step leads to, and not again after it", () => {
  const log: string[] = [];
  const box = { x: 0 };
  tween(box, { onStep: () => log.push(`step ${box.x}`) })
    .wait(10)
    .to({ x: 10 }, 10)
    .call(() => log.push("half"))
    .to({ x: 20 }, 10)
    .call(() => log.push("end"));
  for (const ms of [5, 10, 10, 10]) frames.advance(ms);
  expect(log).toEqual(["step 0", "step 5", "step 10", "half", "step 15", "step 20", "end"]);
});

it("takes an object at once to where its tweens lead", () => {
  const arrived: number[] = [];
  const box = { x: 0, y: 0 };
  tween(box)
    .to({ x: 10 }, 100)
    .to({ y: 5 }, 100)
    .call(() => arrived.push(box.x));
  finishTweens(box);
  expect([box, arrived]).toEqual([{ x: 10, y: 5 }, [10]]);
});

it("keys timers by function and owner, and restarts a pending one", () => {
  const timers = new Timers();
  const log: unknown[] = [];
  const owner = {
    tick(arg: string) {
      log.push(arg);
      if (log.length === 3) timers.stop(this.tick, this);
    },
  };
  timers.start(100, -1, owner.tick, owner, "old");
  frames.advance(90);
  timers.start(100, -1, owner.tick, owner, "new");
  frames.advance(90);
  expect(log).toEqual([]);
  for (let i = 0; i < 10; i++) frames.advance(50);
  expect([log, timers.isRunning(owner.tick, owner)]).toEqual([["new", "new", "new"], false]);
  timers.start(10, 1, owner.tick, owner, "once");
  frames.advance(1000);
  frames.advance(1000);
  expect(log).toHaveLength(4);
});

it("gives timers and tweens that begin between two frames no time from before, and those that begin in a frame all that follows", () => {
  const timers = new Timers();
  const log: string[] = [];
  const box = { x: 0 };
  const again = () => {
    log.push("timer");
    timers.start(200, 1, again);
  };
  const since = vi.spyOn(frames, "measure").mockReturnValue(150);
  after(200, () => log.push("after"));
  timers.start(200, 1, again);
  tween(box).to({ x: 200 }, 200);
  frames.advance(200);
  expect([log, box.x]).toEqual([[], 50]);
  frames.advance(150);
  expect([log.sort(), box.x]).toEqual([["after", "timer"], 200]);
  frames.advance(200);
  since.mockRestore();
  expect(log).toHaveLength(3);
});

it("lets one function wait several times", () => {
  let calls = 0;
  const call = () => calls++;
  after(10, call);
  after(20, call).cancel();
  after(30, call);
  frames.advance(40);
  expect(calls).toBe(2);
});
