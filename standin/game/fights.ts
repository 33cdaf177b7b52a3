import { numbersIn } from "../../src/data/lists";
import { CSkillGift } from "../../src/data/tables";
import { skillsOfType } from "../../src/game/heroes/heroSkills";
import type { proto } from "../../src/net/proto";
import { PropertyTypeEnum } from "../../src/ui/skills/PropertyTypeEnum";
import { SkillTypeEnum } from "../../src/ui/skills/SkillTypeEnum";
import { heroesOf } from "./Heroes";
import type { Role } from "./Role";

const MOST_FIGHTERS = 6;
/** How much a hero's strength can change from fight to fight. */
const MOOD = 0.1;

export type LineUp = readonly proto.BattleGuestData[];

/** What the leader shows before a fight: his best talent, which is part of his strength already. */
function feats({ dgId, dgAbility }: proto.DoorGuest): proto.SkillData[] {
  const talents = skillsOfType(dgAbility, SkillTypeEnum.Talent);
  const gain = (id: number) => {
    const [attribute, value = 0] = numbersIn(CSkillGift.take(id)?.quality);
    return attribute === PropertyTypeEnum.intelligence ? value : 0;
  };
  const [best] = talents.filter(gain).sort((a, b) => gain(b) - gain(a));
  return best ? [{ skillId: best, myTargetList: [dgId], otherTargetList: [] }] : [];
}

/** Heroes as they stand in a fight, the first one in front. */
export const lineUp = (heroes: readonly proto.DoorGuest[]): proto.BattleGuestData[] =>
  heroes.slice(0, MOST_FIGHTERS).map((hero, pos) => ({
    guestId: hero.dgId,
    pos,
    level: hero.dgLv,
    start: hero.star,
    monSpeed: hero.makeMoney,
    skillList: pos ? [] : feats(hero),
    cd: 0,
    leftTimes: 0,
    coolingCount: 0,
  }));

/** The strongest heroes of a role, the best one first. */
export const lineUpOf = (role: Role): proto.BattleGuestData[] =>
  lineUp([...heroesOf(role).list].sort((a, b) => b.makeMoney - a.makeMoney));

export const powerOf = (side: LineUp): number => side.reduce((sum, { monSpeed }) => sum + monSpeed, 0);

/**
 * Decides a fight. Heroes fight one after the other, and each takes from his opponent as much strength as he has
 * himself. So the side with more strength in all is left at the end; the attackers must have more.
 */
export function fight(mine: LineUp, theirs: LineUp, random: () => number) {
  const today = (side: LineUp) =>
    side.map((guest) => ({
      ...guest,
      monSpeed: Math.max(1, Math.round(guest.monSpeed * (1 + (2 * random() - 1) * MOOD))),
    }));
  const roundData: proto.BattleRoundData = { myGuest: today(mine), otherGuest: today(theirs) };
  return { roundData, isWon: powerOf(roundData.myGuest) > powerOf(roundData.otherGuest) };
}

/** How many defenders fall: each takes from the attackers as much strength as he has himself. */
export function fallen({ myGuest, otherGuest }: proto.BattleRoundData): number {
  let left = powerOf(myGuest);
  return otherGuest.filter(({ monSpeed }) => {
    left -= monSpeed;
    return left >= 0;
  }).length;
}

export const inOrder = (heroes: readonly proto.BattleGuestData[]) =>
  [...heroes].sort((a, b) => a.pos - b.pos).map(({ guestId }) => guestId);
