import type { BosomData } from "./BosomData";
import { BosomServantPanel } from "./BosomServantPanel";

/** The same for those whom a confidant escorts. */
export class BosomEscortPanel extends BosomServantPanel {
  protected override skillsOf(confidant: BosomData): readonly number[] {
    return confidant.scortSkillAry;
  }
  protected override moneyFor(confidant: BosomData, heroId: number): number {
    return confidant.escortSkillMoneyValue(heroId);
  }
}
