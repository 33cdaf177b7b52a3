import { App } from "../../core/App";
import type { Display } from "../../platform/display/Display";
import type { Component } from "../../platform/kit/Component";
import { finishTweens } from "../../platform/time/Tween";
import type { MainTaskView } from "../main/strip/MainTaskView";

/** Borrows the strip with the current task from the main screen, and gives it back. */
export class TaskStripGuest {
  /** The strip's place on the main screen. `up` counts from the lower edge: the player may turn the phone meanwhile. */
  private home: { parent: Display; index: number; x: number; up: number } | null = null;

  constructor(private readonly room: Component) {}

  take(): void {
    const strip = App.mainTask as MainTaskView | undefined;
    if (this.home || !strip?.parent) return;
    // The strip may still be on its way to its usual place.
    finishTweens(strip);
    const { parent, x, y } = strip;
    this.home = { parent, index: parent.getChildIndex(strip), x, up: parent.height - y };
    this.room.addChild(strip);
    // The strip's list unrolls upwards.
    strip.setXY(0, this.room.height - strip.height);
  }

  giveBack(): void {
    const { home } = this;
    const strip = App.mainTask as MainTaskView | undefined;
    this.home = null;
    if (!home || strip?.parent !== this.room) return;
    home.parent.addChildAt(strip, home.index);
    strip.setXY(home.x, home.parent.height - home.up);
  }
}
