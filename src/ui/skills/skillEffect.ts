import { numbersIn } from "../../data/lists";
import { CSkillBeauty, CSkillGift } from "../../data/tables";
import { getOrMake } from "../../platform/util/getOrMake";

export type SkillRow = Readonly<CSkillGift> | Readonly<CSkillBeauty>;

export const tableOf = (skillId: number) => (CSkillGift.hash.has(skillId) ? CSkillGift : CSkillBeauty);

/** Whether two ids are levels of the same skill. */
export const isSameSkill = (one: number, other: number) =>
  CSkillGift.take(one)?.skillGroup === CSkillGift.take(other)?.skillGroup;

type Effect = readonly [attributeId: number, total: number];

const effects = new WeakMap<SkillRow, Effect>();

/** The attribute that a skill raises, and by how much all levels up to this one raise it. */
export function skillAddProptery(skillId: number): Effect {
  const table = tableOf(skillId);
  const skill = table.take(skillId);
  if (!skill) return [0, 0];
  return getOrMake(effects, skill, () => {
    let total = 0;
    let id = skillId;
    for (let row: SkillRow | null = skill; row?.skillGroup === skill.skillGroup; row = table.take(--id)) {
      total += numbersIn(row.quality)[1] ?? 0;
    }
    return [numbersIn(skill.quality)[0] ?? 0, total];
  });
}
