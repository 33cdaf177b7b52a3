import { App } from "../../core/App";
import { numbersIn } from "../../data/lists";
import type { CTaskGuide } from "../../data/tables";
import { BosomUtils } from "../confidants/BosomUtils";
import { TaskUtil } from "../tasks/TaskUtil";
import { TravelUtils } from "../travels/TravelUtils";
import { canBuild, canHire, canMerge, lacksIncome, mayRise } from "./income";

/** Whether a goal is reached, by the first number of `CTaskGuide.condition`; the other numbers are passed on. */
const tests: Readonly<Record<number, (goal: number, section: number) => boolean>> = {
  1: (task) => TaskUtil.checkMainTask(task),
  2: (level) => App.roleData.lvl >= level,
  4(chapter, section) {
    const { chapterId = 0, sectionId = 0 } = App.PassUtil.Model.passInfo ?? {};
    return chapterId > chapter || (chapterId === chapter && sectionId >= section);
  },
  5: (task) => (TaskUtil.getServMainTaskData()?.missionId ?? 0) >= task,
  6: (task) => TaskUtil.Model.branchIdCompleteArr.includes(task),
  7: () => !(lacksIncome() && canHire()),
  8: () => !(lacksIncome() && canBuild()),
  9: () => !(lacksIncome() && canMerge()),
  10: () => !mayRise(),
  // A player without spirit isn't led to talks or journeys.
  11: (task) => TaskUtil.checkMainTask(task) || BosomUtils.Model.powerCount <= 0,
  12(task) {
    const { isTelling, cur_spirit } = TravelUtils.Model;
    return !isTelling && (TaskUtil.checkMainTask(task) || cur_spirit === 0);
  },
};

/** Whether the player has reached what a guide leads to. */
export function checkGuide({ condition }: Readonly<CTaskGuide>): boolean {
  const [kind = 0, goal = 0, section = 0] = numbersIn(condition);
  return tests[kind]?.(goal, section) ?? false;
}
