import { numbersIn } from "../../src/data/lists";
import { rowsBy } from "../../src/data/rows";
import { CTask } from "../../src/data/tables";
import { TaskEnum } from "../../src/game/tasks/TaskEnum";
import { TaskStatusEnum } from "../../src/game/tasks/TaskStatusEnum";
import { progressOf } from "./goals";
import type { MessageFields } from "./messages";
import type { Role } from "./Role";
import { dayOf, isOpen } from "./sevenDays";
import { bookOf } from "./taskBook";

type Task = Readonly<CTask>;
export type Record = NonNullable<MessageFields<"SCMissionList">["missionList"]>[number];

const { Task_main, Task_daily, Task_sevenDay, Task_ten_million, Task_branch } = TaskEnum;
const { complete, doing, end } = TaskStatusEnum;
/** In these lists claimed tasks stay "complete", and `drawAward` tells that they are claimed. */
const staysComplete: readonly number[] = [Task_sevenDay, Task_ten_million];
/** `CTask.trigger`: from a level on. */
const BY_LEVEL = 1;

export function recordOf(role: Role, task: Task): Record {
  const { claimed, dawn } = bookOf(role);
  const [reached, goal] = progressOf(role, task, dawn.get(task.id));
  const isClaimed = claimed.has(task.id);
  const claimedState = staysComplete.includes(task.type) ? complete : end;
  return {
    missionId: task.id,
    type: task.type,
    state: isClaimed ? claimedState : reached >= goal ? complete : doing,
    curValue: Math.min(reached, goal),
    maxValue: goal,
    drawAward: isClaimed ? 1 : 2,
  };
}

/** Whether the player's level has opened the place where a task is done. */
const isOpenAt = ({ level }: Role, { trigger, param2 }: Task): boolean =>
  trigger !== BY_LEVEL || level >= (numbersIn(param2)[0] ?? 0);

/** Which tasks a player has, by the kind of list. Of kinds that aren't here he has all. */
export const isGiven: { readonly [Kind in TaskEnum]?: (role: Role, task: Task) => boolean } = {
  [Task_main]: (role, { id }) => id === bookOf(role).main,
  [Task_branch]: (role, task) => isOpenAt(role, task) && !bookOf(role).claimed.has(task.id),
  [Task_daily]: isOpenAt,
  [Task_sevenDay]: (role, { day }) => isOpen(role) && day <= dayOf(role),
};

/** By `CTask.condition`: which of its parameters is the kind of building that is to be built. */
const kindAt: { readonly [condition: number]: number } = { 106: 0, 1012: 1 };

/** Whether the main task waits for one more building of a kind. */
export function isToBuild(role: Role, kind: number): boolean {
  const task = CTask.take(bookOf(role).main);
  if (!task || recordOf(role, task).state !== doing) return false;
  return numbersIn(task.param)[kindAt[task.condition] ?? -1] === kind;
}

const tasksOf = rowsBy<Task, number>(CTask, ({ type }) => type);

/** The tasks of a kind that a player has, as clients hear of them. */
export const listOf = (role: Role, kind: TaskEnum): Record[] =>
  tasksOf(kind)
    .filter((task) => isGiven[kind]?.(role, task) ?? true)
    .map((task) => recordOf(role, task));
