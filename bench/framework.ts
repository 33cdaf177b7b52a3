import { EventMgr } from "../src/core/events/EventMgr";
import { NotificationMgr } from "../src/core/notice/NotificationMgr";
import { TimerMgr } from "../src/core/time/TimerMgr";
import { Display } from "../src/platform/display/Display";
import type { Bench } from "./measure";

class Listener {
  heard = 0;
  hear(code: number): void {
    this.heard += code;
  }
}

const listeners = Array.from({ length: 50 }, () => new Listener());
for (const listener of listeners) NotificationMgr.addNotification("USER_QUICK_KEY", listener.hear, listener);

const buttons = Array.from({ length: 5 }, () => new Display());
const row = new Listener();
const onTap = (): void => {};
for (let i = 0; i < 10_000; i++) EventMgr.addClick(new Display(), onTap, listeners[i % 50] as Listener);

const FRAME_MS = 1000 / 60;
const clock = {
  now: 0,
  frame: () => {},
  on(_: "frame", fn: () => void, owner: object): void {
    clock.frame = fn.bind(owner);
  },
};
const timer = new TimerMgr();
timer.init(60, clock);
const pending = Array.from({ length: 500 }, (_, i) => ({ due: 1e12 + i, fn: onTap }));
for (const { due } of pending) timer.regTick(due, onTap, row);
let now = 0;

export const benches: Bench[] = [
  {
    name: "a notification to 50 listeners, against 50 calls",
    ours: () => NotificationMgr.sendNotification("USER_QUICK_KEY", 1),
    base() {
      for (const listener of listeners) listener.hear(1);
    },
  },
  {
    name: "5 listeners of a row come and go among 10,000, against on and off",
    ours() {
      for (const button of buttons) EventMgr.addClick(button, onTap, row);
      EventMgr.removeObjAllEvent(row);
    },
    base() {
      for (const button of buttons) button.on("tap", onTap, row);
      for (const button of buttons) button.off("tap", onTap, row);
    },
  },
  {
    name: "a frame of the clock with 500 ticks to come, against a look at each",
    aim: 1,
    ours() {
      clock.now += FRAME_MS;
      clock.frame();
    },
    base() {
      now += FRAME_MS;
      for (const tick of pending) if (tick.due <= now) tick.fn();
    },
  },
];
