import { listsIn, numbersIn, pairsIn } from "../../src/data/lists";
import { rowsBy, rowsOf } from "../../src/data/rows";
import { CGuest, CGuestLv, CItem, CProgressLv, CSkillGift, CSkin } from "../../src/data/tables";
import { haloFor } from "../../src/game/gallery/entries";
import { skillsOf, talentBySkills } from "../../src/game/heroes/heroSkills";
import { mayRefine } from "../../src/game/heroes/limits";
import { bonusFor, talentOf } from "../../src/game/pets/petRules";
import { proto } from "../../src/net/proto";
import { sum } from "../../src/platform/util/sum";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { SkillTypeEnum } from "../../src/ui/skills/SkillTypeEnum";
import { attributes } from "./attributes";
import type { Pair } from "./Bag";
import { confidantsOf } from "./Confidants";
import { perStanding } from "./Feature";
import { petsOf } from "./Pets";
import type { Role } from "./Role";

/** The heroes that every player has from the beginning. */
export const beginners = (): number[] =>
  rowsOf(CGuest).flatMap(({ id, achieve }) => (achieve === EsystemType.Servant ? id : []));
const DUE = 1;
const DONE = 2;
/** `type`, `subType` and `qualityId` of a book for all heroes. Books for one job have the next numbers. */
const [UPGRADE, FOR_HEROES, BOOK_FOR_ALL] = [2, 1, 14];

/** The levels that bring talent. */
const breakthroughs = rowsBy(CGuestLv, ({ intelligence }) => intelligence > 0);

/** The heroes of a player, who level, learn, dress and earn by the tables. */
export class Heroes {
  readonly list: proto.DoorGuest[] = [];

  constructor(private readonly role: Role) {
    for (const id of beginners()) this.join(id);
  }

  find(id: number): proto.DoorGuest | undefined {
    return this.list.find(({ dgId }) => dgId === id);
  }

  tell(): void {
    this.role.send("SCDgList", { roleId: this.role.id, dgList: this.list });
  }

  private join(id: number, dgLv = 1): proto.DoorGuest | undefined {
    const row = CGuest.take(id);
    if (!row || this.find(id)) return undefined;
    const skills = [row.skill, row.sideline, row.giftSkill].flatMap(numbersIn);
    const hero = Object.assign(new proto.DoorGuest(), {
      dgId: id,
      dgLv,
      dgAbility: skills.map((aId) => Object.assign(new proto.DgAbility(), { aId })),
    });
    this.list.push(hero);
    this.grantTalents(hero);
    return hero;
  }

  /** A hero joins; the player is told, also about the heroes who gain by it. */
  grant(id: number): boolean {
    const activeDg = this.join(id);
    if (!activeDg) return false;
    this.role.reply("SCActiveDg", { activeDg });
    for (const doorGuest of this.list) {
      if (!haloFor(doorGuest.dgId, [activeDg])) continue;
      this.reckon(doorGuest);
      this.role.send("SCDgUpdate", { doorGuest });
    }
    return true;
  }

  /** Gives a hero the talents that belong to his star. */
  grantTalents(hero: proto.DoorGuest): void {
    const learnt = hero.dgAbility.filter(({ aId }) => CSkillGift.take(aId)?.type !== SkillTypeEnum.Talent);
    const { talents } = skillsOf(CGuest.take(hero.dgId), [], hero.star);
    hero.dgAbility = [...learnt, ...talents.map((aId) => Object.assign(new proto.DgAbility(), { aId }))];
    this.reckon(hero);
  }

  /** Works out talent and power anew. */
  reckon(hero: proto.DoorGuest): void {
    const row = CGuest.take(hero.dgId);
    const level = CGuestLv.take(hero.dgLv);
    const passed = breakthroughs(true).filter(
      ({ lv }) => lv < hero.dgLv || (lv === hero.dgLv && hero.needBrush === DONE),
    );
    const pet = petsOf(this.role).wornBy(hero.dgId);
    hero.intell =
      (row?.intelligence ?? 0) +
      talentBySkills(hero.dgAbility, hero.star) +
      sum(passed.map(({ intelligence }) => intelligence)) +
      (pet ? talentOf(pet) : 0) +
      confidantsOf(this.role).talentFor(hero.dgId);
    const star = CProgressLv.take(hero.star);
    const halo = this.role.server.isEarly ? 0 : haloFor(hero.dgId, this.list);
    const percent = (star?.earnPercent ?? 0) + halo + (pet ? bonusFor(pet, row?.job ?? 0) : 0);
    const base = (level?.earn ?? 0) * hero.intell;
    const gifts = sum(
      confidantsOf(this.role)
        .giftsFor(hero.dgId, base)
        .map(({ plus }) => plus),
    );
    const own = Math.floor(base * (1 + percent / 100) + (star?.earn ?? 0) + gifts);
    hero.makeMoney = own + hero.addMmInWob + hero.addMmInItem;
    hero.rareAnimalIndex = pet?.rareAnimalIndex ?? 0;
  }

  /** Raises a hero by up to `most` levels, as far as the player can pay. A breakthrough that is due stops it. */
  levelUp(hero: proto.DoorGuest, most: number): boolean {
    let gained = 0;
    while (gained < most && hero.needBrush !== DUE) {
      const next = CGuestLv.take(hero.dgLv + 1);
      if (!next || !this.role.bag.pay([[attributes.knowledge, next.lvUpCost]])) break;
      hero.dgLv++;
      hero.needBrush = pairsIn(next.breakCost).length ? DUE : 0;
      gained++;
    }
    this.reckon(hero);
    return gained > 0;
  }

  breakThrough(hero: proto.DoorGuest): boolean {
    const price = pairsIn(CGuestLv.take(hero.dgLv)?.breakCost);
    if (hero.needBrush !== DUE || !this.role.bag.pay(price)) return false;
    hero.needBrush = DONE;
    this.reckon(hero);
    return true;
  }

  /** Raises a skill by a level; `type` tells which of two prices is paid. */
  learn(hero: proto.DoorGuest, skillId: number, type: number): boolean {
    const skill = hero.dgAbility.find(({ aId }) => aId === skillId);
    const row = CSkillGift.take(skillId);
    const price = pairsIn(row?.lvUPCost)[type - 1];
    const isSame = CSkillGift.take(skillId + 1)?.skillGroup === row?.skillGroup;
    if (!skill || !row || row.progressLv > hero.star || !isSame || !price || !this.role.bag.pay([price]))
      return false;
    skill.aId++;
    this.reckon(hero);
    return true;
  }

  /** A part of the power that a hero has by himself: what fights and books have added doesn't count. */
  private partOf(hero: proto.DoorGuest, part: number): number {
    return Math.ceil((hero.makeMoney - hero.addMmInWob - hero.addMmInItem) * part);
  }

  hone(hero: proto.DoorGuest, part: number): number {
    const power = this.partOf(hero, part);
    this.harden(hero, power);
    return power;
  }

  /** Adds power that a hero has gained by fighting, for good. */
  harden(hero: proto.DoorGuest, power: number): void {
    hero.addMmInWob += power;
    this.reckon(hero);
    this.role.send("SCDgUpdate", { doorGuest: hero });
  }

  refine(hero: proto.DoorGuest): boolean {
    const price = pairsIn(CProgressLv.take(Math.max(1, hero.star))?.giftSkill);
    if (!mayRefine(hero, this.list) || !CProgressLv.take(hero.star + 1) || !this.role.bag.pay(price))
      return false;
    hero.star++;
    this.grantTalents(hero);
    return true;
  }

  /** A hero reads books; those for one job are no use to the others. */
  study(hero: proto.DoorGuest, itemId: number, count: number): boolean {
    const book = CItem.take(itemId);
    const readers = [BOOK_FOR_ALL, BOOK_FOR_ALL + (CGuest.take(hero.dgId)?.job ?? 0)];
    if (book?.type !== UPGRADE || book.subType !== FOR_HEROES || !readers.includes(book.qualityId))
      return false;
    if (!this.role.bag.pay([[itemId, count]])) return false;
    const [[percent = 0] = []] = listsIn(book.params);
    hero.addMmInItem += this.partOf(hero, percent / 100) * count;
    this.reckon(hero);
    return true;
  }

  /** Unlocks a skin at its first level, or raises an owned one to the next. */
  dressUp(hero: proto.DoorGuest, skinId: number): boolean {
    const owned = hero.guestFashion.find(({ baseId }) => baseId === skinId);
    const price = pairsIn(CSkin.take(owned ? skinId + 1 : skinId)?.cost) as Pair[];
    const isHers = numbersIn(CGuest.take(hero.dgId)?.skinGroup).some(
      (first) => CSkin.take(first)?.skinGroup === CSkin.take(skinId)?.skinGroup,
    );
    if (!isHers || (owned && !CSkin.take(skinId + 1)) || !this.role.bag.pay(price)) return false;
    if (owned) {
      owned.baseId++;
      for (const skill of hero.dgAbility) if (skill.fId === skinId) skill.fId++;
      if (hero.fId === skinId) hero.fId++;
    } else {
      hero.guestFashion.push(Object.assign(new proto.Fashion(), { baseId: skinId }));
      for (const aId of numbersIn(CSkin.take(skinId)?.skinSkill)) {
        if (!hero.dgAbility.some((skill) => skill.aId === aId)) {
          hero.dgAbility.push(Object.assign(new proto.DgAbility(), { aId, fId: skinId }));
        }
      }
    }
    this.reckon(hero);
    return true;
  }
}

/** The level of a neighbour's best hero. The last grades take so long that heroes rise further in each of them. */
const bestLevel = ({ standing }: Role): number =>
  Math.floor((standing - 0.5) * 9 + Math.max(0, standing - 18.5) * 5);

/** Neighbours have the more heroes, the higher they stand. */
export const heroesOf = perStanding(
  (role) => new Heroes(role),
  (role, heroes) => {
    const known = rowsOf(CGuest).slice(0, role.level * 2);
    for (const { id } of known) heroes.grant(id);
    for (const [i, hero] of heroes.list.entries()) {
      hero.dgLv = Math.max(1, bestLevel(role) - i * 5);
      hero.star = Math.min(3, Math.floor(role.level / 5));
      heroes.grantTalents(hero);
    }
  },
);
