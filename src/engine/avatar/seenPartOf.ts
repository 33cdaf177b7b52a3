import type { Display } from "../../platform/display/Display";
import { stage } from "../../platform/stage/Stage";
import { frames } from "../../platform/time/Frames";

const area = { left: 0, top: 0, right: 0, bottom: 0 };
let layer: Display | null = null;
let at = -1;

/** The part of a layer that the screen shows, worked out once a frame: most figures stand in the same layer. */
export function seenPartOf(display: Display): Readonly<typeof area> {
  if (layer !== display || at !== frames.time) {
    const { x: left, y: top } = display.fromStage(0, 0);
    const { x: right, y: bottom } = display.fromStage(stage.width, stage.height);
    Object.assign(area, { left, top, right, bottom });
    layer = display;
    at = frames.time;
  }
  return area;
}
