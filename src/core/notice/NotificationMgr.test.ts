import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../App";
import { NotificationMgr } from "./NotificationMgr";

const { addNotification, removeNotification, sendNotification } = NotificationMgr;
let heard: string[];

class Listener {
  constructor(
    readonly name: string,
    readonly isKitObject = false,
  ) {}
  hear(body?: unknown): void {
    heard.push(`${this.name}:${body}`);
  }
}

/** Each test uses other names, so that listeners of earlier tests hear nothing. */
beforeEach(() => {
  heard = [];
});

it("reaches controllers before views, each owner and listener once", () => {
  const view = new Listener("view", true);
  const one = new Listener("one");
  const two = new Listener("two");
  for (const owner of [view, one, one, two]) addNotification("USER_QUICK_KEY", owner.hear, owner);
  sendNotification("USER_QUICK_KEY", 7);
  expect(heard).toEqual(["one:7", "two:7", "view:7"]);

  removeNotification("USER_QUICK_KEY", one.hear, one);
  heard = [];
  sendNotification("USER_QUICK_KEY", 8);
  expect(heard).toEqual(["two:8", "view:8"]);
});

it("goes on when listeners are added or removed meanwhile, and when one fails", () => {
  const log = vi.spyOn(App, "pushDebugLog");
  const failures = vi.spyOn(console, "error").mockImplementation(() => {});
  const last = new Listener("last");
  const late = new Listener("late");
  const gone = new Listener("gone");
  const first = {
    hear(): void {
      removeNotification("ADD_BUILD", first.hear, first);
      removeNotification("ADD_BUILD", gone.hear, gone);
      addNotification("ADD_BUILD", late.hear, late);
      sendNotification("UPDATE_BUILD_SKIN", 5);
      throw new Error("broken");
    },
  };
  const inner = new Listener("inner");
  addNotification("UPDATE_BUILD_SKIN", inner.hear, inner);
  addNotification("ADD_BUILD", first.hear, first);
  addNotification("ADD_BUILD", gone.hear, gone);
  addNotification("ADD_BUILD", last.hear, last);
  sendNotification("ADD_BUILD", 1);
  sendNotification("ADD_BUILD", 2);
  expect(heard).toEqual(["inner:5", "last:1", "late:1", "last:2", "late:2"]);
  expect(log.mock.calls).toEqual([
    [expect.stringMatching(/^sendNotification:ADD_BUILD {2}1\nError: broken/)],
  ]);
  expect(failures.mock.calls).toEqual([[new Error("broken")]]);
  vi.restoreAllMocks();
});

it("calls higher priorities first", () => {
  for (const [name, priority] of [
    ["a", 0],
    ["b", 0],
    ["c", 3],
    ["d", 0],
  ] as const) {
    const owner = new Listener(name);
    addNotification("MOVE_BUILD", owner.hear, owner, priority);
  }
  sendNotification("MOVE_BUILD", 0);
  expect(heard).toEqual(["c:0", "a:0", "b:0", "d:0"]);
});
