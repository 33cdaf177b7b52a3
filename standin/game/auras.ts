import { auraOf, footprint } from "../../content/map/auras";
import { CBuildingGrade } from "../../src/data/tables";
import { getBuildGradeInfo } from "../../src/game/buildings/catalogue";
import type { Rect } from "../../src/platform/display/geometry";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { sum } from "../../src/platform/util/sum";
import type { Building } from "./Estate";

const FLIPPED = 1;

/** Where a building stands, and where it helps others by how much. Areas end at their `x` and `y`. */
interface Site extends Pick<Building, "level" | "gx" | "gy" | "flip"> {
  readonly ground: Rect;
  readonly aura: readonly Rect[];
  readonly buff: number;
  /** The rows that it was read from. */
  readonly grades: object;
}

const meet = (a: Rect, b: Rect) =>
  a.x - a.width < b.x && b.x - b.width < a.x && a.y - a.height < b.y && b.y - b.height < a.y;

function survey({ baseId, level, gx, gy, flip }: Building): Site {
  const { buff = 0, build_model = "" } = getBuildGradeInfo(baseId, level) ?? {};
  const [w, h] = footprint(build_model);
  const [width, height] = flip === FLIPPED ? [h, w] : [w, h];
  const aura = buff ? auraOf(build_model, baseId, level) : [];
  return {
    ...{ level, gx, gy, flip, buff, grades: CBuildingGrade.hash },
    ground: { x: gx, y: gy, width, height },
    aura: aura.map((area) => ({ ...area, x: gx + area.x, y: gy + area.y })),
  };
}

const sites = new WeakMap<Building, Site>();

/** Keeps the site of each building: incomes are reckoned after each message, while buildings seldom change. */
function siteOf(building: Building): Site {
  const known = sites.get(building);
  const isSame =
    known?.level === building.level &&
    known.gx === building.gx &&
    known.gy === building.gy &&
    known.flip === building.flip &&
    known.grades === CBuildingGrade.hash;
  if (isSame) return known;
  const site = survey(building);
  sites.set(building, site);
  return site;
}

/** How the buildings of a town help each other, as long as none is built, moved or raised. */
export class Auras {
  private readonly sites: readonly Site[];
  private readonly known = new Map<Building, number>();

  constructor(town: readonly Building[]) {
    this.sites = town.map(siteOf);
  }

  areThoseOf(town: readonly Building[]): boolean {
    return town.length === this.sites.length && town.every((one, i) => siteOf(one) === this.sites[i]);
  }

  /** In hundredths of a percent. */
  helpFor(building: Building): number {
    return getOrMake(this.known, building, () => {
      const { ground } = siteOf(building);
      return sum(this.sites.map(({ aura, buff }) => (aura.some((area) => meet(area, ground)) ? buff : 0)));
    });
  }
}
