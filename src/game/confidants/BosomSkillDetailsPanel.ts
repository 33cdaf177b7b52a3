import { BaseView } from "../../core/view/BaseView";
import { BosomUtils } from "./BosomUtils";
import { showTotals } from "./showTotals";

/** What all confidants together add to the businesses. */
export class BosomSkillDetailsPanel extends BaseView.of("BosomFriend/BosomSkillDetails") {
  override initSkin(): void {
    this.clickClose = true;
  }

  override initData(): void {
    const confidants = BosomUtils.getActBosomAry();
    const count = confidants.reduce((sum, { skillList }) => sum + skillList.length, 0);
    showTotals(this.parts, confidants);
    this.parts.txt_count.text = `激活技能数:${count}`;
  }
}
