import { BaseView } from "../../core/view/BaseView";
import { pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CImperialSecret } from "../../data/tables";
import { showSections } from "./RewardSection";

/** All that the pass gives, in all its periods. */
export class EmpirePrevRewardPanel extends BaseView.of("RecruitWealth/EmpirePrevReward") {
  override initData(): void {
    const levels = rowsOf(CImperialSecret).filter(({ level }) => level > 0);
    showSections(this.parts.list, [
      ["普通密令", levels.flatMap(({ reward }) => pairsIn(reward))],
      ["帝国密令", levels.flatMap(({ high_reward }) => pairsIn(high_reward))],
    ]);
  }
}
