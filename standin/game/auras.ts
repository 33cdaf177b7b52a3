import { auraOf, footprint } from "../../content/map/auras";
import { getBuildGradeInfo } from "../../src/game/buildings/catalogue";
import type { Rect } from "../../src/platform/display/geometry";
import type { Building } from "./Estate";

const FLIPPED = 1;

/** Where a building stands, and where it helps others by how much. Areas end at their `x` and `y`. */
interface Site extends Pick<Building, "level" | "gx" | "gy" | "flip"> {
  readonly ground: Rect;
  readonly aura: readonly Rect[];
  readonly buff: number;
}

const meet = (a: Rect, b: Rect) =>
  a.x - a.width < b.x && b.x - b.width < a.x && a.y - a.height < b.y && b.y - b.height < a.y;

function survey({ baseId, level, gx, gy, flip }: Building): Site {
  const { buff = 0, build_model = "" } = getBuildGradeInfo(baseId, level) ?? {};
  const [w, h] = footprint(build_model);
  const [width, height] = flip === FLIPPED ? [h, w] : [w, h];
  const aura = buff ? auraOf(build_model, baseId, level) : [];
  return {
    ...{ level, gx, gy, flip, buff },
    ground: { x: gx, y: gy, width, height },
    aura: aura.map((area) => ({ ...area, x: gx + area.x, y: gy + area.y })),
  };
}

const sites = new WeakMap<Building, Site>();

/** Incomes are reckoned after each message, while buildings seldom change. */
function siteOf(building: Building): Site {
  const known = sites.get(building);
  const isSame =
    known?.level === building.level &&
    known.gx === building.gx &&
    known.gy === building.gy &&
    known.flip === building.flip;
  if (isSame) return known;
  const site = survey(building);
  sites.set(building, site);
  return site;
}

/** What a town's buildings do for some of them on average, in hundredths of a percent. */
export function helpFor(some: readonly Building[], town: readonly Building[]): number {
  const grounds = some.map((one) => siteOf(one).ground);
  let sum = 0;
  for (const building of grounds.length ? town : []) {
    const { buff, aura } = siteOf(building);
    if (buff) for (const ground of grounds) if (aura.some((area) => meet(area, ground))) sum += buff;
  }
  return Math.round(sum / (some.length || 1));
}
