import { numbersIn } from "../../data/lists";
import { type CBeauty, CQuality, CSkillGift } from "../../data/tables";
import { PropertyTypeEnum } from "../../ui/skills/PropertyTypeEnum";
import { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { isSameSkill, skillAddProptery } from "../../ui/skills/skillEffect";

// What a confidant's skills give the heroes who are close to them. Skills are ids of their rows.

const FLAT = 1;
const RATE = 2;

const ofType = (skills: readonly number[], type: SkillTypeEnum) =>
  skills.filter((id) => CSkillGift.take(id)?.type === type);

/** A confidant's love skills, in the order in which the table names their first levels; others are left out. */
export function loveSkills(row: Readonly<CBeauty> | null, skills: readonly number[]): number[] {
  const left = new Set(ofType(skills, SkillTypeEnum.Love));
  return numbersIn(row?.guestSkill).flatMap((first) => {
    const known = [...left].find((id) => isSameSkill(id, first));
    return known !== undefined && left.delete(known) ? known : [];
  });
}

export const escortSkills = (skills: readonly number[]): number[] =>
  ofType(skills, SkillTypeEnum.ScortSkill).sort((a, b) => a - b);

export const isCloseTo = (row: Readonly<CBeauty> | null, heroId: number): boolean =>
  numbersIn(row?.guestId).includes(heroId);

function total(skills: readonly number[], counts: (attributeId: number) => boolean): number {
  return skills
    .map(skillAddProptery)
    .reduce((sum, [attributeId, value]) => (counts(attributeId) ? sum + value : sum), 0);
}

export const moneyBy = (skills: readonly number[]): number =>
  total(skills, (id) => CQuality.take(id)?.type === FLAT);
/** In hundredths of a percent. */
export const moneyRateBy = (skills: readonly number[]): number =>
  total(skills, (id) => CQuality.take(id)?.type === RATE);
export const talentBy = (skills: readonly number[]): number =>
  total(skills, (id) => id === PropertyTypeEnum.intelligence);
