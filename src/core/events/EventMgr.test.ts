import { beforeEach, expect, it } from "vitest";
import { Display } from "../../platform/display/Display";
import { TouchEvent } from "../../platform/touch/TouchInput";
import { App } from "../App";
import { TimerMgr } from "../time/TimerMgr";
import { EventMgr } from "./EventMgr";

let heard: string[];
let button: Display;

class Owner extends Display {
  constructor(
    readonly title: string,
    private readonly isKit: boolean,
  ) {
    super();
  }
  override get isKitObject(): boolean {
    return this.isKit;
  }
  hear(event: TouchEvent): void {
    heard.push(`${this.title} ${event.type}`);
  }
}

const touch = (type: "tap" | "touchBegin") => button.emit(type, new TouchEvent(type, 0, 0, 0, button));

beforeEach(() => {
  heard = [];
  button = new Display();
});

it("takes off one listener, or all of an owner", () => {
  const one = new Owner("one", true);
  const two = new Owner("two", true);
  for (const owner of [one, one, two]) EventMgr.addClick(button, owner.hear, owner);
  EventMgr.addEvent(button, "touchBegin", one.hear, one);
  EventMgr.removeEvent(button, "touchEnd", one.hear, one);
  touch("tap");
  touch("touchBegin");
  expect(heard).toEqual(["one tap", "two tap", "one touchBegin"]);

  heard = [];
  EventMgr.removeClick(button, one.hear, one);
  touch("tap");
  touch("touchBegin");
  expect(heard).toEqual(["two tap", "one touchBegin"]);

  heard = [];
  EventMgr.removeObjAllEvent(one);
  touch("touchBegin");
  touch("tap");
  expect(heard).toEqual(["two tap"]);
});

it("sweeps listeners of views that left the stage", () => {
  const clock = {
    now: 0,
    frame: () => {},
    on: (_: "frame", fn: () => void, owner: object) => {
      clock.frame = fn.bind(owner);
    },
  };
  App.provide({ TimerMgr });
  App.TimerMgr.init(60, clock);
  EventMgr.reg();
  const open = App.stage.root.addChild(new Owner("open", true));
  const owners = [open, new Owner("closed", true), new Owner("controller", false)];
  for (const owner of owners) EventMgr.addClick(button, owner.hear, owner);

  clock.now = 30_000;
  clock.frame();
  touch("tap");
  expect(heard).toEqual(["open tap", "controller tap"]);

  open.removeFromParent();
  heard = [];
  clock.now = 60_000;
  clock.frame();
  touch("tap");
  expect(heard).toEqual(["controller tap"]);
});

it("hears gestures until they are taken off", () => {
  const owner = new Owner("owner", true);
  const { touches, root } = App.stage;
  root.addChild(button);
  button.surface.rect(0, 0, 100, 100).fill(0);
  const press = (): void => {
    touches.begin(1, 50, 50);
    touches.end(1, 50, 50);
  };
  EventMgr.addEvent(button, EventMgr.TOUCH_DRAG, owner.hear, owner);
  press();
  expect(heard).toEqual(["owner touchEnd"]);
  EventMgr.removeObjAllEvent(owner);
  press();
  expect(heard).toHaveLength(1);
  button.removeFromParent();
});
