import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import { CTask } from "../../data/tables";
import type { proto } from "../../net/proto";
import { showTarget } from "../../ui/targets/showTarget";
import { TaskUtil } from "../tasks/TaskUtil";
import { SevenDayUtil } from "./SevenDayUtil";
import { stateOf } from "./sevenDayTasks";

export class SevenDayWelfareItem extends BaseItemView.of("SevenDay/SevenDayWelfareItem") {
  private task: proto.MissionData;

  override addEvent(): void {
    this.onTaps({ btn_go: this.goThere, btn_get: this.claim });
  }

  setData(task: proto.MissionData): void {
    this.task = task;
    const { missionId, curValue, maxValue } = task;
    const row = CTask.take(missionId);
    showTarget(this, {
      state: stateOf(task),
      text: TaskUtil.getTaskContent(missionId),
      value: curValue,
      max: maxValue,
      gains: pairsIn(row?.reward),
      hasWay: !!row && TaskUtil.hasWay(row.condition),
    });
  }

  private goThere(): void {
    if (SevenDayUtil.refuses(SevenDayUtil.Model.isOver)) return;
    const row = CTask.take(this.task.missionId);
    if (row) TaskUtil.jump(row.condition, row);
  }

  private claim(): void {
    if (SevenDayUtil.refuses(SevenDayUtil.Model.isCloseView)) return;
    TaskUtil.Ctrl.CS_GetAward(this.task.missionId);
  }
}
