import type { Display } from "../../platform/display/Display";
import type { Component } from "../../platform/kit/Component";
import { App } from "../App";

/** Moves a whole screen below the notch if it has a roof of its own, and tells whether it has one. */
export function hangBelowNotch(pane: Component): boolean {
  if (!pane.getChild<Component>("frame")?.getChild("roof")) return false;
  const offset = App.getBarHeight();
  pane.y = offset;
  pane.setSize(App.stage.width, App.stage.height - offset);
  return true;
}

const designedY = new WeakMap<Display, number>();

/** Keeps objects at the top of the screen clear of the notch, however often it is asked. */
export function keepClearOfNotch(...objects: (Display | null | undefined)[]): void {
  const offset = App.getBarHeight();
  if (offset <= 0) return;
  for (const object of objects) {
    if (!object) continue;
    const y = designedY.get(object) ?? object.y;
    designedY.set(object, y);
    object.y = y + offset;
  }
}
