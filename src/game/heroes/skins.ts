// What the skins of a hero bring. The levels of a skin are rows with consecutive ids.
import { costJudgeTips } from "../../core/eui/costs";
import { CFGUtils } from "../../core/util/CFGUtils";
import { numbersIn, pairsIn } from "../../data/lists";
import { CSkin } from "../../data/tables";
import { isSameSkill } from "../../ui/skills/skillEffect";
import { type Offer, type Outfit, outfitsOf } from "../../ui/wardrobe/outfits";
import type { ServantData } from "./ServantData";

export const outfitsOfHero = ({ Config, guestFashion }: ServantData): Outfit[] =>
  outfitsOf(
    numbersIn(Config?.skinGroup),
    guestFashion.map(({ baseId }) => baseId),
  );

/** Whether a skin has a badge: it has a further level, and the bag holds the price in the skin's own row. */
export const isSkinPaid = (skinId: number): boolean =>
  skinId > 0 && !!CSkin.take(skinId + 1) && costJudgeTips(pairsIn(CSkin.take(skinId)?.cost));

export const effectOf = (hero: ServantData, { state, row }: Offer): string =>
  state === "locked" ? "效果:解鎖以下技能" : `效果:以下額外等級+${hero.skinAddLevel(row?.id ?? 0)}`;

/** The skills that a skin raises, each at the level that the hero has. */
export function skinSkillsOf(hero: ServantData, skinId: number): number[] {
  const groupOf = (id: number) => CSkin.take(id)?.skinGroup;
  const offered = numbersIn(hero.Config?.skinGroup).find((id) => groupOf(id) === groupOf(skinId));
  const own = hero.getSkinSkillAryByFid(skinId);
  return numbersIn(CSkin.take(offered ?? 0)?.skinSkill).map(
    (skillId) => own.find((id) => isSameSkill(id, skillId)) ?? skillId,
  );
}

/** What the skin adds to a skill: on its next level, or on its first when it isn't owned. */
export function skinGain(skillId: number, { id, isAct }: Outfit): { level: number; talent: number } {
  const shown = isAct ? id + 1 : id;
  return {
    level: CFGUtils.skinAddLevel(shown, skillId),
    talent: CFGUtils.skinAddIntell(shown, skillId),
  };
}
