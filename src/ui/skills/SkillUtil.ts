import { Util } from "../../core/util/Util";
import { CSkillBeauty, CSkillGift } from "../../data/tables";
import { PropertyUtils } from "./PropertyUtils";

type SkillRow = Readonly<CSkillGift> | Readonly<CSkillBeauty>;

const tableOf = (skillId: number) => (CSkillGift.hash.has(skillId) ? CSkillGift : CSkillBeauty);
const effectOf = ({ quality }: SkillRow) => Util.JsonAryNum(quality) as [attributeId: number, value: number];

/** Skills of heroes and confidants. Each level of a skill is a row of its own, the next level's id follows. */
export class SkillUtil {
  static take(skillId: number): SkillRow | null {
    return tableOf(skillId).take(skillId);
  }

  /** The attribute that a skill raises, and by how much all levels up to this one raise it. */
  static skillAddProptery(skillId: number): [attributeId: number, total: number] {
    const table = tableOf(skillId);
    const skill = table.take(skillId);
    if (!skill) return [0, 0];
    let total = 0;
    let id = skillId;
    for (let row: SkillRow | null = skill; row?.skillGroup === skill.skillGroup; row = table.take(--id)) {
      total += effectOf(row)[1];
    }
    return [effectOf(skill)[0], total];
  }

  static skillDes(skillId: number): string {
    return PropertyUtils.getPropDes(SkillUtil.skillAddProptery(skillId)[0]);
  }

  /** The effect with its value, or the value alone. */
  static skillAddDes(skillId: number, withDesc = true): string {
    const [attributeId, total] = SkillUtil.skillAddProptery(skillId);
    const value = PropertyUtils.valueFormat(attributeId, total);
    return withDesc ? Util.format(PropertyUtils.getPropDes(attributeId), [value]) : value;
  }
}
