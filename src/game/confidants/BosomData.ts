import { CBeauty, CBeautyGet } from "../../data/tables";
import { proto } from "../../net/proto";
import { ServantUtil } from "../heroes/ServantUtil";
import { earnedFor, isAwake } from "./earnSkills";
import { escortSkills, isCloseTo, loveSkills, moneyBy, moneyRateBy, talentBy } from "./fateSkills";

const ALL = 10_000;

/** A confidant: one whom the player has met, one still to be met, or another player's. */
export class BosomData extends proto.Confidant {
  /** Whether the player has met the confidant. */
  isAct = false;
  /** Fate points that the last talk has brought. */
  addLovePoint = 0;

  constructor(source: Partial<proto.Confidant>, owned = false) {
    super();
    this.init(source, owned);
  }

  init(source: Partial<proto.Confidant>, owned = false): void {
    Object.assign(this, source);
    this.isAct = owned;
  }

  get ID(): number {
    return this.cId;
  }
  get Config(): Readonly<CBeauty> | null {
    return CBeauty.take(this.cId);
  }
  /** How the confidant can be met. */
  get ConfigGet(): Readonly<CBeautyGet> | null {
    return CBeautyGet.take(this.cId);
  }

  get beautyRank(): number {
    return this.beauty || (this.Config?.rank ?? 0);
  }
  set beautyRank(rank: number) {
    this.beauty = rank;
  }

  get EffectValue(): number {
    return this.isAct ? this.fovar : (this.Config?.friendship ?? 0);
  }

  set AddLoveCount(points: number) {
    this.addLovePoint = points;
    this.fatePoint += points;
  }

  updateWeaveState(isEmployed: boolean): void {
    this.inBlackHouse = Number(isEmployed);
  }

  // --- skills for heroes: ids of their rows ---

  private get skills(): number[] {
    return this.fateSkills.map(({ fateSkillId }) => fateSkillId);
  }
  get loveSkillAry(): number[] {
    return loveSkills(this.Config, this.skills);
  }
  get scortSkillAry(): number[] {
    return escortSkills(this.skills);
  }

  loveSkillAddIntell(heroId: number): number {
    return this.isCloseTo(heroId) ? talentBy(this.loveSkillAry) : 0;
  }
  loveSkillMoneyBaseValue(): number {
    return moneyBy(this.loveSkillAry);
  }
  /** In hundredths of a percent. */
  loveSkillMoneyBasePer(heroId: number): number {
    return this.isCloseTo(heroId) ? moneyRateBy(this.loveSkillAry) : 0;
  }
  loveSkillMoneyValue(heroId: number): number {
    return this.moneyFor(heroId, this.loveSkillAry);
  }

  escortSkillMoneyBaseValue(): number {
    return moneyBy(this.scortSkillAry);
  }
  escortSkillMoneyBasePer(heroId: number): number {
    return this.isCloseTo(heroId) ? moneyRateBy(this.scortSkillAry) : 0;
  }
  escortSkillMoneyValue(heroId: number): number {
    return this.moneyFor(heroId, this.scortSkillAry);
  }

  private isCloseTo(heroId: number): boolean {
    return isCloseTo(this.Config, heroId);
  }

  private moneyFor(heroId: number, skills: readonly number[]): number {
    const hero = ServantUtil.getSetvantInfo(heroId);
    if (!hero.isAct || !this.isCloseTo(heroId)) return 0;
    return moneyBy(skills) + (hero.baseMoney * moneyRateBy(skills)) / ALL;
  }

  // --- skills for businesses ---

  /** What the skills add to one kind of business, in hundredths of a percent. */
  skillEarnByType(forStore: number): number {
    return earnedFor(this, forStore);
  }
  isOpen(index: number): boolean {
    return isAwake(this, index);
  }
}
