import { numbersIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import {
  CBeauty,
  CBeautyEarnSkill,
  CIdentityGrade,
  CPupilQuality,
  CRank,
  CSkillGift,
} from "../../src/data/tables";
import { earnedFor, earnPrice } from "../../src/game/confidants/earnSkills";
import { isCloseTo, loveSkills, moneyBy, moneyRateBy, talentBy } from "../../src/game/confidants/fateSkills";
import { proto } from "../../src/net/proto";
import { sum } from "../../src/platform/util/sum";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { skillAddProptery } from "../../src/ui/skills/skillEffect";
import type { Pair } from "./Bag";
import { perStanding } from "./Feature";
import type { Role } from "./Role";

const { Sliver_Coin, Emerald_Diamond } = BagConsts;
const BY_ITEM = 1;
/** A talk brings `TALK` fate points for each title that the confidant has reached, and fewer than `LUCK` more. */
const [TALK, LUCK] = [10, 10];
/**
 * What the first step of an earn skill adds, in hundredths of a percent, and after how many steps it is half of that.
 */
const [EARN_STEP, HALVED_AFTER] = [100, 20];

const skillsOf = ({ cId, fateSkills }: proto.Confidant) =>
  loveSkills(
    CBeauty.take(cId),
    fateSkills.map(({ fateSkillId }) => fateSkillId),
  );

/** The confidants of a player, who talk, learn and rise by the tables. */
export class Confidants {
  readonly list: proto.Confidant[] = [];
  /** Points of spirit below the limit; negative when the player has more than that. */
  private spent = 0;
  /** When the next point of spirit comes back; 0 while none is missing. */
  private dueMs = 0;
  private readonly meetings = new Map<number, number>();

  constructor(private readonly role: Role) {}

  find(id: number): proto.Confidant | undefined {
    return this.list.find(({ cId }) => cId === id);
  }

  /** When the player met somebody; 0 for never. */
  metAt(id: number): number {
    return this.meetings.get(id) ?? 0;
  }

  meet(id: number): proto.Confidant | undefined {
    const row = CBeauty.take(id);
    if (!row || this.find(id)) return undefined;
    const confidant = Object.assign(new proto.Confidant(), {
      cId: id,
      beauty: row.rank,
      fovar: row.friendship,
      charm: row.charm,
      fateSkills: numbersIn(row.guestSkill).map((fateSkillId) =>
        Object.assign(new proto.cSkill(), { fateSkillId }),
      ),
    });
    this.list.push(confidant);
    this.meetings.set(id, this.role.server.now());
    this.learnToEarn(confidant);
    this.reckon(confidant);
    return confidant;
  }

  /** Adds the earn skills for which the influence has grown enough, and returns them. */
  learnToEarn(confidant: proto.Confidant): proto.earnSkill[] {
    const news = rowsOf(CBeautyEarnSkill)
      .filter(
        ({ id, progFriendship }) => id > confidant.skillList.length && progFriendship <= confidant.fovar,
      )
      .map(({ id }) => Object.assign(new proto.earnSkill(), { index: id, puls: EARN_STEP }));
    confidant.skillList.push(...news);
    return news;
  }

  private reckon(confidant: proto.Confidant): void {
    const quality = CPupilQuality.take(CRank.take(confidant.beauty)?.quality ?? 0);
    const [first = 0] = numbersIn(CBeauty.take(confidant.cId)?.rankEffect);
    const [, bonus] = skillAddProptery(first + confidant.beauty - 1);
    confidant.pupilEarnSpeed = (quality?.ratio ?? 0) + bonus;
  }

  // --- spirit and talks ---

  /** Spirit now, and when the next point comes. */
  get spirit(): { spirit: number; timeStamp: number } {
    const { talk_limit = 0, talk_recovery = 0 } = CIdentityGrade.take(this.role.level) ?? {};
    const now = this.role.server.now();
    const each = talk_recovery * 1000;
    if (!this.dueMs) this.dueMs = now + each;
    for (; this.spent > 0 && this.dueMs <= now; this.dueMs += each) this.spent--;
    if (this.spent <= 0) this.dueMs = 0;
    return { spirit: talk_limit - this.spent, timeStamp: this.dueMs };
  }

  refresh(points: number): void {
    this.spent -= points;
  }

  /** As many talks as there is spirit for, each with somebody the player knows. */
  talk(most: number): proto.upBeauty[] {
    const { server } = this.role;
    const count = this.list.length ? Math.min(most, this.spirit.spirit) : 0;
    this.spent += count;
    return Array.from({ length: count }, () => {
      const confidant = server.pick(this.list);
      const up_date = TALK * confidant.beauty + Math.floor(server.random() * LUCK);
      confidant.fatePoint += up_date;
      return Object.assign(new proto.upBeauty(), { cId: confidant.cId, up_date });
    });
  }

  /** Doubles the fate points that a lucky talk has brought. */
  bless(talk: proto.upBeauty): void {
    const confidant = this.find(talk.cId);
    if (confidant) confidant.fatePoint += talk.up_date;
    talk.up_date *= 2;
  }

  // --- skills and titles ---

  /** Pays with an item or with silver. */
  raiseEarnSkill(confidant: proto.Confidant, index: number, type: number): proto.earnSkill | undefined {
    const skill = confidant.skillList.find((one) => one.index === index);
    if (!skill) return undefined;
    const price: Pair = type === BY_ITEM ? [Emerald_Diamond, 1] : [Sliver_Coin, earnPrice(skill.upCount)];
    if (!this.role.bag.pay([price])) return undefined;
    skill.puls += Math.ceil(EARN_STEP / (1 + skill.upCount / HALVED_AFTER));
    skill.upCount++;
    return skill;
  }

  raiseLoveSkill(confidant: proto.Confidant, skillId: number): boolean {
    const skill = confidant.fateSkills.find(({ fateSkillId }) => fateSkillId === skillId);
    const row = CSkillGift.take(skillId);
    const [[, price] = []] = pairsIn(row?.lvUPCost);
    const isSame = CSkillGift.take(skillId + 1)?.skillGroup === row?.skillGroup;
    if (!skill || !isSame || price === undefined || confidant.fatePoint < price) return false;
    confidant.fatePoint -= price;
    skill.fateSkillId++;
    return true;
  }

  rise(confidant: proto.Confidant): boolean {
    const next = CRank.take(confidant.beauty + 1);
    if (!next || confidant.fovar < next.friendship || confidant.charm < next.charm) return false;
    if (this.list.length < next.amount) return false;
    confidant.beauty++;
    this.reckon(confidant);
    return true;
  }

  // --- what businesses and heroes gain ---

  /** In hundredths of a percent. */
  bonusFor(business: number): number {
    return sum(this.list.map((one) => earnedFor(one, business)));
  }

  talentFor(heroId: number): number {
    return sum(this.closeTo(heroId).map((one) => talentBy(skillsOf(one))));
  }
  /** What each of those who are close to a hero adds to his power. */
  giftsFor(heroId: number, power: number): { cId: number; plus: number }[] {
    return this.closeTo(heroId).map((one) => {
      const skills = skillsOf(one);
      return { cId: one.cId, plus: moneyBy(skills) + (power * moneyRateBy(skills)) / 10_000 };
    });
  }
  private closeTo(heroId: number): proto.Confidant[] {
    return this.list.filter(({ cId }) => isCloseTo(CBeauty.take(cId), heroId));
  }
}

/** The higher a neighbour stands, the more confidants he has, and the better he knows them. */
export const confidantsOf = perStanding(
  (role) => new Confidants(role),
  (role, confidants) => {
    for (const { id, friendship, charm } of rowsOf(CBeauty).slice(0, Math.floor(role.level / 2))) {
      const known = confidants.find(id) ?? confidants.meet(id);
      if (!known) continue;
      // Neighbours of the same grade differ in how much they care for people.
      const warmth = 5 + ((Number(role.id) * 7) % 10);
      known.fovar = friendship + role.level * (known.cId % 7) * warmth;
      known.charm = charm + role.level * (known.cId % 5) * 7;
      while (confidants.rise(known));
      confidants.learnToEarn(known);
    }
  },
);

export function sendSpirit(role: Role): void {
  role.reply("SCRecoverySpiritProcess", { ...confidantsOf(role).spirit });
}

export function refreshSpirit(role: Role, points: number): void {
  confidantsOf(role).refresh(points);
  sendSpirit(role);
}
