import { CSkillGift } from "../../data/tables";
import { PropertyUtils } from "../../ui/skills/PropertyUtils";
import { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { SkillUtil } from "../../ui/skills/SkillUtil";

export type TalentState = "talent" | "locked" | "upgrade" | "top";

/** What can be done for a talent, or for a skill that is unlocked by stars. */
export function talentState(skillId: number, star: number): TalentState {
  const { type = 0, progressLv = 0 } = CSkillGift.take(skillId) ?? {};
  if (type !== SkillTypeEnum.Talent && star < progressLv) return "locked";
  if (!CSkillGift.take(skillId + 1)) return "top";
  return type === SkillTypeEnum.Talent ? "talent" : "upgrade";
}

/** Describes a talent, with what its next level brings if another star leads to it. */
export function talentText(skillId: number, star: number): string {
  const text = SkillUtil.skillAddDes(skillId);
  const { type = 0, progressLv = 0 } = CSkillGift.take(skillId) ?? {};
  const byStar = star > 0 && (type === SkillTypeEnum.Talent || star < progressLv);
  if (!byStar || !CSkillGift.take(skillId + 1)) return text;
  const next = PropertyUtils.valueFormat(...SkillUtil.skillAddProptery(skillId + 1));
  return `${text}[color=#40d863](下級+${next})[/color]`;
}
