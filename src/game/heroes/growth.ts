// What a hero's growth costs and brings.
import { CFGUtils } from "../../core/util/CFGUtils";
import { numbersIn, pairsIn } from "../../data/lists";
import { CGuestLv, CSkillGift } from "../../data/tables";
import { PropertyTypeEnum } from "../../ui/skills/PropertyTypeEnum";
import { PropertyUtils } from "../../ui/skills/PropertyUtils";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import type { ServantData } from "./ServantData";

const TEN = 10;

/** The knowledge that the next level or the next ten cost; levels behind a breakthrough don't count. */
export function levelPrice(level: number, isTen: boolean): number {
  let price = 0;
  for (let next = level + 1; next <= level + (isTen ? TEN : 1); next++) {
    const row = CGuestLv.take(next);
    if (!row) break;
    price += row.lvUpCost;
    if (pairsIn(row.breakCost).length) break;
  }
  return price;
}

/** Whether a hero levels, has to break through first, or has come to the end. */
export function stepOf(hero: ServantData): "level" | "break" | "top" {
  if (hero.isNeedBreak) return "break";
  return hero.dgLv >= hero.lvLimit || !CGuestLv.take(hero.dgLv + 1) ? "top" : "level";
}

export interface SkillFacts {
  readonly name: string;
  /** With the levels that the skin adds. */
  readonly level: number;
  readonly property: number;
  readonly now: string;
  /** Empty on the last level. */
  readonly next: string;
  /** Alternatives, of which one is paid. */
  readonly prices: readonly (readonly [itemId: number, count: number])[];
}

/** What a skill does for a hero now, and on its next level. */
export function skillFacts(hero: ServantData, skillId: number): SkillFacts | null {
  const row = CSkillGift.take(skillId);
  if (!row) return null;
  const next = CSkillGift.take(skillId + 1);
  const [property, value] = SkillUtil.skillAddProptery(skillId);
  const skin = hero.getSkillStructor(skillId)?.fId ?? 0;
  const bySkin = property === PropertyTypeEnum.intelligence && skin > 0;
  const added = bySkin ? CFGUtils.skinAddIntell(skin, skillId) : 0;
  return {
    name: row.skillName,
    level: row.lv + (bySkin ? CFGUtils.skinAddLevel(skin, skillId) : 0),
    property,
    now: PropertyUtils.valueFormat(property, value + added),
    next: next
      ? PropertyUtils.valueFormat(
          numbersIn(next.quality)[0] ?? 0,
          SkillUtil.skillAddProptery(skillId + 1)[1] + added,
        )
      : "",
    prices: pairsIn(row.lvUPCost),
  };
}
