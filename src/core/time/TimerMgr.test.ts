import { beforeEach, describe, expect, it, vi } from "vitest";
import { App } from "../App";
import { type FrameSource, TimerMgr } from "./TimerMgr";

/** A clock that the test moves on by hand. */
class HandClock implements FrameSource {
  now = 1000;
  private listener = () => {};

  on(_type: "frame", fn: () => void, owner: object): void {
    this.listener = fn.bind(owner);
  }
  /** One displayed frame after the given time. */
  frame(ms: number): void {
    this.now += ms;
    this.listener();
  }
  /** Logic frames, one by one. */
  logicFrames(count: number): void {
    for (let i = 0; i < count; i++) this.frame(1000 / 60);
  }
}

let clock: HandClock;
let timer: TimerMgr;
let calls: string[];
const owner = {};
const note = (text: string) => () => {
  calls.push(text);
};

beforeEach(() => {
  clock = new HandClock();
  timer = new TimerMgr();
  timer.init(60, clock);
  calls = [];
});

describe("ticks", () => {
  it.each([
    [Number.NaN, 1],
    [0, 1],
    [16, 1],
    [17, 2],
    [100, 6],
    [210, 13],
    [1000, 60],
    [8000, 480],
  ])("come after %i ms at logic frame %i", (delayMs, frame) => {
    timer.regTick(delayMs, note("tick"), owner);
    clock.logicFrames(frame - 1);
    expect(calls).toEqual([]);
    clock.logicFrames(1);
    expect(calls).toEqual(["tick"]);
  });

  it("of one frame come in the order they were asked for, without cancelled ones", () => {
    timer.regTick(30, note("first"), owner);
    timer.regTick(30, () => timer.unregTick(cancelled), owner);
    const cancelled = timer.regTick(25, note("cancelled"), owner);
    timer.regTick(20, note("last"), owner);
    clock.logicFrames(2);
    expect(calls).toEqual(["first", "last"]);
  });

  it("hand over one value, and go on after a failure", () => {
    const warn = vi.spyOn(App, "pushDebugLog");
    vi.spyOn(console, "warn").mockImplementation(() => {});
    const failures = vi.spyOn(console, "error").mockImplementation(() => {});
    timer.regTick(
      1,
      () => {
        throw new Error("broken");
      },
      owner,
    );
    const greedy = (a: string, b?: string) => calls.push(a + b);
    timer.regTick(1, greedy, owner, "x");
    timer.regTick(1, (text: string) => calls.push(text), owner, "value");
    clock.logicFrames(1);
    expect(calls).toEqual(["value"]);
    expect(warn.mock.calls[0]?.[0]).toContain("TickCallBack:Error: broken");
    expect(failures.mock.calls).toEqual([[new Error("broken")]]);
    expect(warn.mock.calls[1]?.[0]).toContain("tick的回調參數只能為0個或者一個，當前為：2");
    vi.restoreAllMocks();
  });
});

describe("after a pause", () => {
  it("makes up for the missed logic frames", () => {
    const deltas: number[] = [];
    timer.regTick(9000, note("late"), owner);
    timer.regTick(500, note("early"), owner);
    timer.regSecondUpdate(note("second"), owner);
    timer.regLogicFrameUpdate(note("frame"), owner);
    timer.regRenderFrameUpdate((ms) => deltas.push(ms), owner);
    clock.frame(10_000);
    expect(calls).toEqual(["early", ...Array(8).fill("second"), "late", "second", "second", "frame"]);
    expect(deltas).toEqual([10_000]);
  });

  it("counts new delays from the clock, so that a chain of ticks goes on once", () => {
    function beat(): void {
      calls.push("beat");
      timer.regTick(8000, beat, owner);
    }
    timer.regTick(8000, beat, owner);
    clock.now += 60_000;
    timer.regTick(1000, note("asked on resume"), owner);
    clock.frame(0);
    expect(calls).toEqual(["beat"]);
    clock.frame(1000);
    expect(calls).toEqual(["beat", "asked on resume"]);
    clock.frame(7000);
    expect(calls).toEqual(["beat", "asked on resume", "beat"]);
  });
});

it("lists can change while they run", () => {
  function once(): void {
    calls.push("once");
    timer.unRegSecondUpdate(once, owner);
    timer.regSecondUpdate(note("new"), owner);
  }
  timer.regSecondUpdate(once, owner);
  timer.regSecondUpdate(note("next"), owner);
  clock.logicFrames(60);
  expect(calls).toEqual(["once", "next"]);
  clock.logicFrames(60);
  expect(calls).toEqual(["once", "next", "next", "new"]);
});

it("keeps the server's time between two answers of the server", () => {
  timer.setServerUnixtime(5_000_900);
  expect(timer.serverUnixTimeSec).toBe(5000);
  clock.frame(100);
  expect([timer.serverUnixtime, timer.serverUnixTimeSec]).toEqual([5_001_000, 5001]);
  timer.setServerUnixtime(5_000_700);
  expect(timer.serverUnixtime).toBe(5_000_700);
});

it("counts the days since the server opened from 1", () => {
  const day = 86_400_000;
  expect(timer.ServerOpenDays).toBe(1);
  timer.serverOpenTime = 1000;
  const days = [0, day, day + 1, 2 * day + 1].map((passed) => {
    timer.setServerUnixtime(1000 + passed);
    return timer.ServerOpenDays;
  });
  expect(days).toEqual([1, 1, 2, 3]);
});

it("writes durations and calendar fields", () => {
  expect([3725, 59.9, 360_000, -3].map((s) => timer.formatHourMinSec2(s))).toEqual([
    "01:02:05",
    "00:00:59",
    "100:00:00",
    "00:00:00",
  ]);
  expect(timer.formatHourMinSec5(3725, "-")).toBe("02-05");
  expect(timer.formatHourMinSec4(90_061)).toEqual(["01", "01", "01", "01"]);
  expect(timer.changeData4(new Date(2021, 2, 5, 8, 4, 9).getTime())).toEqual([
    2021,
    "03",
    "05",
    "08",
    "04",
    "09",
  ]);
});
