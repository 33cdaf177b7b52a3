import { afterEach, expect, it, vi } from "vitest";
import { App } from "./App";
import { Log } from "./Log";
import { SingtonCls } from "./SingtonCls";

const { height } = App.stage;
afterEach(() => {
  App.stage.height = height;
});

it("keeps clear of the notch on long screens, and tells wide ones", () => {
  const at = (height: number) => {
    App.stage.height = height;
    return [App.getBarHeight(), App.isWideScreen()];
  };
  expect(at(1334)).toEqual([0, false]);
  expect(at(1200)).toEqual([0, true]);
  expect(at(1500)).toEqual([50, false]);
  expect(at(1334)).toEqual([50, false]);
});

it("hands out one instance of each class, made at first use", () => {
  class Base extends SingtonCls {
    constructor(readonly made = "plain") {
      super();
    }
  }
  class Derived extends Base {}
  const base = Base.getInstance("once");
  expect(Base.getInstance("twice")).toBe(base);
  expect(base.made).toBe("once");
  expect(Derived.getInstance()).not.toBe(base);

  const TimerMgr = { getInstance: vi.fn(() => Derived.getInstance()) };
  App.provide({ TimerMgr: TimerMgr as never });
  expect(TimerMgr.getInstance).not.toHaveBeenCalled();
  expect(App.TimerMgr).toBe(Derived.getInstance());
});

it("writes debug lines, and errors with their trace", () => {
  const lines = vi.spyOn(App, "pushDebugLog");
  const console = vi.spyOn(globalThis.console, "warn").mockImplementation(() => {});
  Log.log("a", 1, true);
  Log.error("broken");
  expect(lines.mock.calls[0]).toEqual(["a 1 true\n"]);
  expect(lines.mock.calls[1]?.[0]).toMatch(/^\[color=#ff0000\]Error: broken\n.*\[\/color\] \n$/s);
  expect(console).toHaveBeenCalledOnce();
  vi.restoreAllMocks();
});
