import { TweenUtils } from "../../core/effects/TweenUtils";
import type { Point } from "../../platform/display/geometry";

const SPEED = 1.2;
const SCALE = 0.4;
const TRAIL = "ui001";
/** How far the way swings out for each of the eight parts of the screen, counted from the middle. */
const ASIDE = 50;
const PARTS = 4;
/** Where along the way it swings out. */
const BEND_AT = 0.75;

/** What was collected flies to its counter, or to the bag, in a bow of light. */
export function flyGain(itemId: number, from: Point, to: Point, partWidth: number, onDone: () => void): void {
  const icon = TweenUtils.CreateIconItem(itemId, SCALE);
  if (!icon) {
    onDone();
    return;
  }
  icon.name = "Dig_Mine_Grid_Bezier_Loader";
  const part = Math.floor(from.x / partWidth);
  const aside = Math.abs(PARTS - part) * ASIDE * (part < PARTS ? -1 : 1);
  const bend = {
    x: from.x + (to.x - from.x) * BEND_AT + aside,
    y: from.y + (to.y - from.y) * BEND_AT,
  };
  TweenUtils.BezierCurveTW(icon, [from, bend, to], { speed: SPEED, effectId: TRAIL, onDone });
}
