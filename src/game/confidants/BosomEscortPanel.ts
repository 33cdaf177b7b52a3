import type { BosomData } from "./BosomData";
import { BosomServantPanel } from "./BosomServantPanel";

/** The skills by which a confidant strengthens the heroes whom they escort. */
export class BosomEscortPanel extends BosomServantPanel {
  protected override skillsOf(confidant: BosomData): readonly number[] {
    return confidant.scortSkillAry;
  }
  protected override moneyFor(confidant: BosomData, heroId: number): number {
    return confidant.escortSkillMoneyValue(heroId);
  }
}
