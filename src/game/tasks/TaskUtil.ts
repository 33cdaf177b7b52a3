import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { CTask } from "../../data/tables";
import type { proto } from "../../net/proto";
import { TaskStatusEnum } from "./TaskStatusEnum";
import { goBy, goToBuilding, hasWay, jump, jump2, taskGuideTo } from "./taskPlaces";
import { getTaskContent, getTaskDesc } from "./taskTexts";

declare module "../../core/App" {
  interface SharedObjects {
    TaskUtil: typeof TaskUtil;
  }
}

/** The task that the strip on the main screen shows. */
export interface SelectedTask {
  readonly row: Readonly<CTask>;
  readonly record: proto.MissionData;
  readonly isMain: boolean;
}

/** What other features ask of tasks: `TaskUtil.getTaskDesc(103, [2, 3])`, `TaskUtil.jump(103)`. */
export class TaskUtil extends featureFace(CtrlConst.TaskCtrl) {
  static readonly getTaskDesc = getTaskDesc;
  static readonly getTaskContent = getTaskContent;
  static readonly hasWay = hasWay;
  static readonly jump = jump;
  static readonly jump2 = jump2;
  static readonly goBy = goBy;
  static readonly taskGuideTo = taskGuideTo;

  /** The task that the strip shows. Null for beginners, who have no list of tasks yet: theirs is the main task. */
  static currSelectedTask: SelectedTask | null = null;
  /** Tasks whose story has begun since the client started. */
  static readonly playedStoryIdArr = new Set<number>();

  static readonly model = () => TaskUtil.Model;

  static getServMainTaskData(): proto.MissionData | null {
    return TaskUtil.Model.mainTask;
  }

  /** The tasks of one of the seven days. */
  static getSevenDayCfgAry(day: number): proto.MissionData[] {
    return TaskUtil.Model.sevenDayTaskArr.filter(({ missionId }) => CTask.take(missionId)?.day === day);
  }

  static getTenMillionAry(): readonly proto.MissionData[] {
    return TaskUtil.Model.tenMillionAry;
  }

  /** The main task that the player works on; none without tasks. */
  static currTaskCfg(): Readonly<CTask> | null {
    return TaskUtil.Model.mainTaskCfg;
  }

  /** Whether the main task is in progress and has this condition; buttons that serve it glow then. */
  static isTypeTask(condition: number): boolean {
    return TaskUtil.Model.isTypeTask(condition);
  }

  /** Whether the player has done a main task, claimed or not. */
  static checkMainTask(id: number): boolean {
    const task = TaskUtil.getServMainTaskData();
    if (!task) return false;
    return task.missionId > id || (task.missionId === id && task.state === TaskStatusEnum.complete);
  }

  /** Leads to the building that a task is about; by default to that of the main task. */
  static jumpToScene(task: Readonly<CTask> | null = TaskUtil.currTaskCfg()): void {
    if (task) goToBuilding(task);
  }
}

App.TaskUtil = TaskUtil;
