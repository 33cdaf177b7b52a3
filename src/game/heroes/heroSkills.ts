import { CFGUtils } from "../../core/util/CFGUtils";
import { numbersIn } from "../../data/lists";
import { type CGuest, CSkillGift } from "../../data/tables";
import type { proto } from "../../net/proto";
import { PropertyTypeEnum } from "../../ui/skills/PropertyTypeEnum";
import { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { isSameSkill, skillAddProptery } from "../../ui/skills/skillEffect";

type Ability = Pick<proto.DgAbility, "aId">;

export const skillsOfType = (abilities: readonly Ability[], type: SkillTypeEnum): number[] =>
  abilities.filter(({ aId }) => CSkillGift.take(aId)?.type === type).map(({ aId }) => aId);

/** Sorts `ids` like `order`, which may name the same skills at other levels. */
function skillSort(order: readonly number[], ids: readonly number[]): number[] {
  return order.flatMap((wanted) => ids.find((id) => isSameSkill(id, wanted)) ?? []);
}

/** The id of a talent's highest level that the hero's star has reached. */
function talentAt(first: number, star: number): number {
  let id = first;
  for (let next = CSkillGift.take(id + 1); next && next.progressLv <= star; next = CSkillGift.take(id + 1))
    id++;
  return id;
}

/** Which skills a hero has, each at its level, in the order in which the tables name them. */
export function skillsOf(hero: Readonly<CGuest> | null, abilities: readonly Ability[], star: number) {
  const main = skillSort(numbersIn(hero?.skill), skillsOfType(abilities, SkillTypeEnum.Skill));
  // The first three stand in reverse order.
  const [first, second, third, ...more] = main;
  const gifts = numbersIn(hero?.gift);
  const learned = skillsOfType(abilities, SkillTypeEnum.TalentSkill);
  const giftSkills = numbersIn(hero?.giftSkill);
  return {
    main: third === undefined ? main : [third, second as number, first as number, ...more],
    sideline: skillSort(numbersIn(hero?.sideline), skillsOfType(abilities, SkillTypeEnum.Avocation)),
    talents: skillSort(
      gifts,
      gifts.map((id) => talentAt(id, star)),
    ),
    talentSkills: giftSkills.map((id) => learned.findLast((own) => isSameSkill(own, id)) ?? id),
    ofSkins: skillsOfType(abilities, SkillTypeEnum.SkinSkill),
  };
}

/** What skills add to a hero's talent, including what is added by the skins that brought them. */
export function talentBySkills(
  abilities: readonly Pick<proto.DgAbility, "aId" | "fId">[],
  star: number,
): number {
  let total = 0;
  for (const { aId, fId } of abilities) {
    if ((CSkillGift.take(aId)?.progressLv ?? 0) > star) continue;
    const [property, value] = skillAddProptery(aId);
    if (property === PropertyTypeEnum.intelligence) total += value;
    if (fId) total += CFGUtils.skinAddIntell(fId, aId);
  }
  return total;
}

const forShops = [PropertyTypeEnum.shopMakeMoney, PropertyTypeEnum.chu_shi_build];

/** What skills add to all shops, in hundredths of a percent. */
export const shopsBySkills = (abilities: readonly Ability[]): number =>
  abilities.reduce((total, { aId }) => {
    const [property, value] = skillAddProptery(aId);
    return forShops.includes(property) ? total + value : total;
  }, 0);
