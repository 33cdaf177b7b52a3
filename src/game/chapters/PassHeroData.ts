import type { ServantData } from "../heroes/ServantData";
import type { Fighter } from "./nextStep";
import { PassConst } from "./PassConst";

/** A hero, and how often he has attacked the boss. */
export class PassHeroData implements Fighter {
  constructor(
    readonly hero: ServantData,
    /** Attacks made on this boss. */
    readonly count: number,
  ) {}

  get id(): number {
    return this.hero.dgId;
  }
  get power(): number {
    return this.hero.makeMoney;
  }
  get remainbattle(): number {
    return PassConst.MaxBattleCount - this.count;
  }
  get left(): number {
    return this.remainbattle;
  }
}
