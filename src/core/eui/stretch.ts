import { headingOf, type Point } from "../../platform/display/geometry";
import type { KitPart } from "../../platform/kit/KitObject";

/** Lays a thin part from one point to another. */
export function stretch(line: KitPart, from: Point, to: Point): void {
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  line.setXY(from.x, from.y);
  line.width = Math.hypot(dx, dy);
  line.rotation = headingOf(dx, dy);
}
