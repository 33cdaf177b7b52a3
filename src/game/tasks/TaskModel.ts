import { BaseModel } from "../../core/module/BaseModel";
import { CTask } from "../../data/tables";
import type { proto } from "../../net/proto";
import { isMainKind, TaskEnum } from "./TaskEnum";
import { TaskStatusEnum } from "./TaskStatusEnum";
import { getTaskContent } from "./taskTexts";

type Task = proto.MissionData;

/** `CTask.condition` of tasks for workers and for levels of a building. */
const RECRUIT = 102;
const LEVEL = 103;

/** The player's tasks as the server tells them. */
export class TaskModel extends BaseModel {
  mainTask: Task | null = null;
  readonly dayTaskArr: Task[] = [];
  readonly sevenDayTaskArr: Task[] = [];
  readonly tenMillionAry: Task[] = [];
  readonly branchTaskArr: Task[] = [];
  readonly castleTaskArr: Task[] = [];
  /** Grades of the activity chests that were claimed today. */
  dailyData: readonly number[] = [];
  /** Whether all daily tasks are done. */
  dailyFinish = false;
  branchIdCompleteArr: readonly number[] = [];

  private readonly lists: Readonly<Partial<Record<number, Task[]>>> = {
    [TaskEnum.Task_daily]: this.dayTaskArr,
    [TaskEnum.Task_sevenDay]: this.sevenDayTaskArr,
    [TaskEnum.Task_ten_million]: this.tenMillionAry,
    [TaskEnum.Task_branch]: this.branchTaskArr,
    [TaskEnum.Task_castle]: this.castleTaskArr,
  };

  /** The task on the strip unless the player chooses another: the main one, after the last of them a branch task. */
  get leadingTask(): Task | null {
    if (this.mainTask?.state !== TaskStatusEnum.end) return this.mainTask;
    return this.branchTaskArr.toSorted(byStateAndId)[0] ?? null;
  }

  /** All other branch tasks, claimable ones first. */
  get otherTasks(): readonly Task[] {
    const { leadingTask } = this;
    return this.branchTaskArr.filter((task) => task !== leadingTask).sort(byStateAndId);
  }

  get mainTaskCfg(): Readonly<CTask> | null {
    return this.mainTask && CTask.take(this.mainTask.missionId);
  }

  fill(kind: number, tasks: readonly Task[]): void {
    if (kind === TaskEnum.Task_all) this.fillAll(tasks);
    else if (isMainKind(kind)) this.mainTask = tasks[0] ?? this.mainTask;
    else {
      const list = this.lists[kind];
      // The server always sends all branch tasks, never only some.
      if (list && kind === TaskEnum.Task_branch) list.length = 0;
      for (const task of tasks) if (list && belongs(task, kind)) merge(list, task);
    }
  }

  /** Fills all lists but that of the ten-million targets, which has messages of its own. */
  private fillAll(tasks: readonly Task[]): void {
    for (const list of Object.values(this.lists)) if (list && list !== this.tenMillionAry) list.length = 0;
    for (const task of tasks) {
      if (isMainKind(task.type)) this.mainTask = task;
      else if (task.type !== TaskEnum.Task_ten_million) this.lists[task.type]?.push(task);
    }
  }

  removeBranches(ids: readonly number[]): void {
    const left = this.branchTaskArr.filter(({ missionId }) => !ids.includes(missionId));
    this.branchTaskArr.splice(0, Number.POSITIVE_INFINITY, ...left);
  }

  /** What the main task asks for. */
  getContent(): string {
    return this.mainTask ? getTaskContent(this.mainTask.missionId, this.mainTask) : "";
  }

  /** Whether the main task is in progress and has this condition; buttons that serve it glow then. */
  isTypeTask(condition: number): boolean {
    return this.mainTask?.state === TaskStatusEnum.doing && this.mainTaskCfg?.condition === condition;
  }

  /** The page of a building's panel that the main task needs: 1 its workers, 2 its level. */
  buildRecruitOrUpLvl(): 0 | 1 | 2 {
    const condition = this.mainTaskCfg?.condition;
    return condition === RECRUIT ? 1 : condition === LEVEL ? 2 : 0;
  }
}

const byStateAndId = (a: Task, b: Task): number => a.state - b.state || a.missionId - b.missionId;

const belongs = (task: Task, kind: number) => kind !== TaskEnum.Task_castle || task.type === kind;

function merge(list: Task[], task: Task): void {
  const at = list.findIndex(({ missionId }) => missionId === task.missionId);
  list.splice(at < 0 ? list.length : at, 1, task);
}
