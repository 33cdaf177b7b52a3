import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import { CImperialTask, CTaskCondition } from "../../data/tables";
import type { proto } from "../../net/proto";
import { showTarget } from "../../ui/targets/showTarget";
import { TaskStatusEnum } from "../tasks/TaskStatusEnum";
import { TaskUtil } from "../tasks/TaskUtil";

/** A task of the week. Its points come by themselves. */
export class EmpireExpGetItem extends BaseItemView.of("RecruitWealth/EmpireExpItem") {
  private task: proto.MissionData;

  override addEvent(): void {
    this.onTaps({ btn_go: this.goThere });
  }

  private get condition(): number {
    return CImperialTask.take(this.task.missionId)?.condition ?? 0;
  }

  setData(task: proto.MissionData): void {
    this.task = task;
    const { missionId, state, level, curValue, maxValue } = task;
    const isKnown = !!CTaskCondition.take(this.condition);
    // For some conditions the count is the second parameter, after a building that may be any.
    const params = [maxValue, maxValue];
    showTarget(this, {
      state: state === TaskStatusEnum.doing ? "doing" : "end",
      text: isKnown ? `${level}.${TaskUtil.getTaskDesc(this.condition, params)}` : "",
      value: Math.min(curValue, maxValue),
      max: maxValue,
      gains: pairsIn(CImperialTask.take(missionId)?.integral),
    });
  }

  private goThere(): void {
    App.ViewMgr.closePanel("EmpireExpGetPanel");
    if (CTaskCondition.take(this.condition)) TaskUtil.jump(this.condition);
  }
}
