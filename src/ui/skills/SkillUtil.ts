import { Util } from "../../core/util/Util";
import { numbersIn } from "../../data/lists";
import { PropertyUtils } from "./PropertyUtils";
import { type SkillRow, skillAddProptery, tableOf } from "./skillEffect";

/** Skills of heroes and confidants. Each level of a skill is a row of its own, the next level's id follows. */
export class SkillUtil {
  static take(skillId: number): SkillRow | null {
    return tableOf(skillId).take(skillId);
  }

  static readonly skillAddProptery = skillAddProptery;

  static skillDes(skillId: number): string {
    return PropertyUtils.getPropDes(SkillUtil.skillAddProptery(skillId)[0]);
  }

  /** What this level of a skill adds, whatever the levels below it gave. */
  static levelDes(skillId: number): string {
    const [attributeId = 0, value = 0] = numbersIn(SkillUtil.take(skillId)?.quality);
    return Util.format(PropertyUtils.getPropDes(attributeId), [
      PropertyUtils.valueFormat(attributeId, value),
    ]);
  }

  /** The effect with its value, or the value alone. */
  static skillAddDes(skillId: number, withDesc = true): string {
    const [attributeId, total] = SkillUtil.skillAddProptery(skillId);
    const value = PropertyUtils.valueFormat(attributeId, total);
    return withDesc ? Util.format(PropertyUtils.getPropDes(attributeId), [value]) : value;
  }
}
