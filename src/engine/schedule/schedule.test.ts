import { afterAll, beforeAll, expect, it, vi } from "vitest";
import { stage } from "../../platform/stage/Stage";
import { HearbeatFactory } from "./HearbeatFactory";

beforeAll(() => {
  vi.useFakeTimers({ toFake: ["performance"] });
  HearbeatFactory.setup(stage);
});
afterAll(() => {
  vi.useRealTimers();
});

function frame(ms = 16): void {
  vi.advanceTimersByTime(ms);
  stage.showFrame(ms);
}

const log: string[] = [];
const say = (word: string) => () => log.push(word);

it("runs each order at most once a frame, with another one first each time, and at its interval", () => {
  const names = ["a", "b", "c"];
  for (const name of names) HearbeatFactory.addFrameOrder(say(name), log, name);
  expect(HearbeatFactory.addFrameOrder(say("other"), log, "a").id).toBe("a");
  frame();
  frame();
  expect(log.splice(0).join("")).toBe("abcbca");

  for (const name of names) HearbeatFactory.removeFrameOrder(name);
  HearbeatFactory.addFrameOrder(say("tick"), log, "slow").durTime = 400;
  for (const ms of [16, 16, 384, 1]) frame(ms);
  expect(log.splice(0)).toEqual(["tick", "tick"]);
  HearbeatFactory.removeFrameOrder("slow");
});

it("goes on after a failure, and past an order that removes another", () => {
  const failed = vi.fn((event: ErrorEvent) => event.preventDefault());
  addEventListener("error", failed);
  HearbeatFactory.addFrameOrder(
    () => {
      HearbeatFactory.removeFrameOrder("gone");
      throw new Error("a broken order");
    },
    log,
    "broken",
  );
  HearbeatFactory.addFrameOrder(say("gone"), log, "gone");
  HearbeatFactory.addFrameOrder(say("last"), log, "last");
  frame();
  removeEventListener("error", failed);
  expect([log.splice(0), failed.mock.calls.length]).toEqual([["last"], 1]);
  for (const name of ["broken", "last"]) HearbeatFactory.removeFrameOrder(name);
});

it("lets a delayed call ask for itself anew, and replaces a pending one of the same id", () => {
  let runs = 0;
  const again = () => {
    if (++runs < 3) HearbeatFactory.setTimeout(log, again, 50, "again");
  };
  HearbeatFactory.setTimeout(log, say("old"), 50, "again");
  HearbeatFactory.setTimeout(log, again, 50, "again");
  for (let i = 0; i < 6; i++) frame(50);
  expect([runs, log]).toEqual([3, []]);
});
