import { App } from "../../../core/App";
import { EventMgr } from "../../../core/events/EventMgr";
import { BaseItemView } from "../../../core/view/BaseItemView";
import type { proto } from "../../../net/proto";
import type { TouchEvent } from "../../../platform/touch/TouchInput";
import { TaskStatusEnum } from "../../tasks/TaskStatusEnum";
import { TaskUtil } from "../../tasks/TaskUtil";
import { selected } from "./selectTask";
import { claim, goOn, hasJustClaimed } from "./taskSteps";

/** Names of the tasks' flags, by `CTask.subType`. */
const flags = ["", "tisheng", "jianzu", "shengchan", "tansuo", "chengjiao"];

/** A task with its reward or the way to it. */
export class TaskDetailsItem extends BaseItemView.of("Main/TaskDetailsItem") {
  private record: proto.MissionData;

  override addEvent(): void {
    EventMgr.addClick(this, this.onTap, this);
    this.onTaps({ btn_taskMain: this.openRole });
  }

  setData(record: proto.MissionData): void {
    this.record = record;
    const { missionId, state, curValue, maxValue } = record;
    const isComplete = state === TaskStatusEnum.complete;
    const task = selected(record);
    const { img_bg, btn_taskGet, btn_taskGoto, txt_desc, loader_flag } = this.parts;
    this.pages.c1.selectedPage = img_bg.pages.c2.selectedPage = task?.isMain ? "main" : "branch";
    this.pages.state.selectedPage = isComplete ? "complete" : "doing";
    btn_taskGet.visible = isComplete;
    btn_taskGoto.visible = !isComplete;
    if (!task) return;
    const flag = flags[task.row.subType];
    loader_flag.url = flag ? `ui://Main/RW_XTB_${flag}` : "";
    txt_desc.text = `${TaskUtil.getTaskContent(missionId, record)}\n(${curValue}/${maxValue})`;
  }

  private onTap(): void {
    if (this.record.state === TaskStatusEnum.complete) {
      claim(this.record);
      return;
    }
    const task = selected(this.record);
    if (!task || hasJustClaimed()) return;
    this.sendNotification("CLOSE_TASK_DETAILS");
    TaskUtil.currSelectedTask = task;
    App.mainTask?.setCurrTaskData();
    goOn(task.row, false);
  }

  private openRole(event: TouchEvent): void {
    event.stop();
    App.ViewMgr.openPanel("RoleUpLvlView");
  }
}
