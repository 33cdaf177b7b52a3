import type { Display } from "../../platform/display/Display";
import { App } from "../App";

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
