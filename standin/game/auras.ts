import { auraOf, footprint } from "../../content/map/auras";
import { getBuildGradeInfo } from "../../src/game/buildings/catalogue";
import type { Rect } from "../../src/platform/display/geometry";
import type { Building } from "./Estate";

const FLIPPED = 1;

/** Both end at their `x` and `y`. */
const meet = (a: Rect, b: Rect) =>
  a.x - a.width < b.x && b.x - b.width < a.x && a.y - a.height < b.y && b.y - b.height < a.y;

function groundOf({ baseId, level, gx: x, gy: y, flip }: Building): Rect {
  const [w, h] = footprint(getBuildGradeInfo(baseId, level)?.build_model ?? "");
  return flip === FLIPPED ? { x, y, width: h, height: w } : { x, y, width: w, height: h };
}

/** What a town's buildings do for some of them on average, in hundredths of a percent. */
export function helpFor(some: readonly Building[], town: readonly Building[]): number {
  const grounds = some.map(groundOf);
  let sum = 0;
  for (const { baseId, level, gx, gy } of grounds.length ? town : []) {
    const { buff = 0, build_model = "" } = getBuildGradeInfo(baseId, level) ?? {};
    if (!buff) continue;
    const aura = auraOf(build_model, baseId, level).map((area) => ({
      ...area,
      x: gx + area.x,
      y: gy + area.y,
    }));
    sum += buff * grounds.filter((ground) => aura.some((area) => meet(area, ground))).length;
  }
  return Math.round(sum / (some.length || 1));
}
