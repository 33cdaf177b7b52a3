import { pairsIn } from "../../data/lists";
import { CAnimal, type CAnimalSurmount, CAnimalUpgrade, CGuest } from "../../data/tables";
import { proto } from "../../net/proto";
import type { BagData } from "../../ui/items/BagData";
import { BagUtils } from "../../ui/items/BagUtils";
import { awakeningsOf, bonusFor, levelPrice, nextAwakening, talentOf } from "./petRules";

const inSlot = (skills: readonly proto.Skill[], slot: number) =>
  skills.find(({ skillIndex }) => skillIndex === slot);

/**
 * A pet of a player or, with nothing but its species, an entry of the atlas. A hero can "wear" one pet, like equipment.
 */
export class PetVo extends proto.RareAnimal {
  /** The server's record of a beast king, which names the owner. */
  bossData: proto.BeastKing | undefined;

  constructor(source: Partial<proto.RareAnimal>) {
    super();
    this.init(source);
  }

  init(source: Partial<proto.RareAnimal>): void {
    Object.assign(this, source);
  }

  get staticConf(): Readonly<CAnimal> | null {
    return CAnimal.take(this.rareAnimalBaseId);
  }
  get quality(): number {
    return this.staticConf?.quality ?? 0;
  }
  get animalName(): string {
    return this.staticConf?.animalName ?? "";
  }
  get intelligence(): number {
    return talentOf(this);
  }

  /** The job of the hero who wears it; 0 for none. */
  get job(): number {
    return CGuest.take(this.equiperId)?.job ?? 0;
  }
  /** What the pet adds to the earnings of a hero with this job, in percent. */
  getMoenySpeed(job: number): number {
    return bonusFor(this, job);
  }
  getMoneySpeedStr(job: number): string {
    return `${bonusFor(this, job)}%`;
  }

  // --- skills ---

  get skillList(): proto.Skill[] {
    return this.rareAnimalKills;
  }
  getSkillByIndex(slot: number): proto.Skill | undefined {
    return inSlot(this.skillList, slot);
  }
  /** What training has found for a skill and the player hasn't taken over yet. */
  getTempSkillByIndex(slot: number): proto.Skill | undefined {
    return inSlot(this.tmpSkill, slot);
  }
  /** How many skills count for a hero; without `heroId`, for the hero who wears the pet. */
  getMatchSkillCount(heroId = 0): number {
    const job = CGuest.take(heroId || this.equiperId)?.job;
    return this.skillList.filter(({ skillType }) => skillType === job).length;
  }

  // --- growth ---

  getAwakeCount(): number {
    return awakeningsOf(this);
  }
  get nextAwakening(): Readonly<CAnimalSurmount> | null {
    return nextAwakening(this);
  }
  /** The item and count that one level costs. */
  getUpLvlCost(): ReturnType<typeof levelPrice> {
    return levelPrice(this);
  }
  get isAtTop(): boolean {
    return this.rareAnimalLv >= (this.staticConf?.lvLimit ?? 0);
  }
  /** What its release brings, whatever was spent on levels. */
  getRecoveCost(): BagData[] {
    const gains = pairsIn(CAnimalUpgrade.take(this.rareAnimalBaseId)?.dismiss);
    return gains.map(([itemId, count]) => BagUtils.createDto(itemId, 0, count));
  }
}
