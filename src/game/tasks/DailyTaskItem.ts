import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import type { CTask } from "../../data/tables";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { showTarget } from "../../ui/targets/showTarget";
import { dailyProgress } from "./dailyTasks";
import { TaskUtil } from "./TaskUtil";

export class DailyTaskItem extends BaseItemView.of("Task/DailyTaskItem") {
  private task: Readonly<CTask>;

  override addEvent(): void {
    this.onTaps({ btn_go: () => JumpUtils.jumpToView(this.task.jump), btn_get: this.claim });
  }

  setData(task: Readonly<CTask>): void {
    this.task = task;
    showTarget(this, {
      ...dailyProgress(task),
      text: TaskUtil.getTaskContent(task.id),
      gains: pairsIn(task.reward),
      hasWay: task.jump !== 0,
    });
  }

  private claim(): void {
    if (dailyProgress(this.task).state !== "complete") return;
    TaskUtil.Ctrl.CS_GetAward(this.task.id);
    RedPointUtil.handleReqPointUpdate(EsystemType.everyDayTask);
  }
}
