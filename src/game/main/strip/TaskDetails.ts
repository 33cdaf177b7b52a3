import { App } from "../../../core/App";
import { BaseSimpleView } from "../../../core/view/BaseSimpleView";
import { stopTweens, tween } from "../../../platform/time/Tween";
import { isMainKind, TaskEnum } from "../../tasks/TaskEnum";
import { TaskUtil } from "../../tasks/TaskUtil";
import { selectTask } from "./selectTask";
import type { TaskDetailsItem } from "./TaskDetailsItem";

/** From this role level on there is a list of tasks. */
export const LIST_LEVEL = 4;
const SLIDE_MS = 300;

/** Whether a change of this kind of tasks shows on the strip; undefined stands for all kinds. */
export const concernsStrip = (kind: TaskEnum | undefined): boolean =>
  !kind || kind === TaskEnum.Task_branch || isMainKind(kind);

/** All tasks: the leading one at the top, which slides away when the next one comes, and below it the others. */
export class TaskDetails extends BaseSimpleView.of("Main/TaskDetails") {
  private lastTaskId = -1;
  private isPlayRoll = false;
  /** The row of the leading task, and the one that slides in with the next task. */
  private mainRows: readonly [TaskDetailsItem, TaskDetailsItem];

  override initSkin(): void {
    const { com_mainTask, com_mainTask2 } = this.parts.com_passing.parts;
    this.mainRows = [com_mainTask, com_mainTask2];
  }

  override addEvent(): void {
    this.onNotices({ UPDATE_TASK: this.updateTaskData });
  }

  override initData(): void {
    this.updateTaskData();
  }

  updateTaskData(kind?: TaskEnum): void {
    if (App.roleData.lvl < LIST_LEVEL || !concernsStrip(kind)) return;
    const { leadingTask, otherTasks } = TaskUtil.Model;
    this.parts.list.show(otherTasks, (row, record) => row.setData(record));
    TaskUtil.currSelectedTask = selectTask(TaskUtil.currSelectedTask, leadingTask, otherTasks);
    App.mainTask?.setCurrTaskData();
    this.showLeadingTask();
  }

  /** Shows the leading task. A change during a slide shows with the next change. */
  private showLeadingTask(): void {
    const { leadingTask: task } = TaskUtil.Model;
    if (!task || this.isPlayRoll) return;
    const [current, next] = this.mainRows;
    const isNew = this.lastTaskId !== -1 && this.lastTaskId !== task.missionId;
    this.lastTaskId = task.missionId;
    if (!isNew) {
      current.setData(task);
      return;
    }
    next.setData(task);
    this.isPlayRoll = true;
    tween<TaskDetailsItem>(current).to({ x: -current.width }, SLIDE_MS);
    tween<TaskDetailsItem>(next).to({ x: 0 }, SLIDE_MS).call(this.onSlid, this);
  }

  private onSlid(): void {
    const [gone, current] = this.mainRows;
    this.mainRows = [current, gone];
    gone.x = gone.width;
    this.isPlayRoll = false;
  }

  /** Ends the slide when the list closes. */
  override onDispose(): void {
    if (!this.isPlayRoll) return;
    const [current, next] = this.mainRows;
    stopTweens(current);
    stopTweens(next);
    next.x = 0;
    this.onSlid();
  }
}
