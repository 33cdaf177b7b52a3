import { numbersIn, pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CTask } from "../../../src/data/tables";
import { TaskEnum } from "../../../src/game/tasks/TaskEnum";
import { TaskStatusEnum } from "../../../src/game/tasks/TaskStatusEnum";
import { EAwardType } from "../../../src/ui/reward/EAwardType";
import { comeAtOnce } from "../arrivals";
import { asItems } from "../Bag";
import { countDeed, deeds } from "../deeds";
import { estateOf } from "../Estate";
import type { Feature } from "../Feature";
import { progressOf } from "../goals";
import type { Role } from "../Role";
import { bookOf } from "../taskBook";
import { isGiven, listOf, type Record, recordOf } from "../tasks";

const { Task_all, Task_main, Task_daily, Task_sevenDay, Task_branch } = TaskEnum;
/** The lists that are kept up to date. */
const kinds = [Task_main, Task_branch, Task_daily, Task_sevenDay];

function send(role: Role, type: number, missionList: Record[]): void {
  const { told } = bookOf(role);
  for (const record of missionList) told.set(record.missionId ?? 0, JSON.stringify(record));
  role.send("SCMissionList", { type, missionList });
  if (type === Task_all || type === Task_branch) {
    role.send("SCreturnBranchMissionIdList", { branchMissionIdList: finishedBranches(role) });
  }
}

/** Branch tasks whose guides are over, whether or not their rewards were claimed. */
const finishedBranches = (role: Role): number[] =>
  rowsOf(CTask)
    .filter((task) => task.type === Task_branch && recordOf(role, task).state !== TaskStatusEnum.doing)
    .map(({ id }) => id);

/** Sends the tasks that have changed, but always all branch tasks, since clients expect that. */
export function afterwards(role: Role): void {
  const { told } = bookOf(role);
  for (const kind of told.size ? kinds : []) {
    const list = listOf(role, kind);
    const changed = list.filter((record) => told.get(record.missionId ?? 0) !== JSON.stringify(record));
    if (changed.length) send(role, kind, kind === Task_branch ? list : changed);
  }
}

export function newDay(role: Role): void {
  const { claimed, dawn } = bookOf(role);
  countDeed(role, deeds.login);
  for (const task of rowsOf(CTask).filter(({ type }) => type === Task_daily)) {
    claimed.delete(task.id);
    dawn.set(task.id, progressOf(role, task)[0]);
  }
}

export function welcome(role: Role): void {
  bookOf(role).told.clear();
}

export const answers: Feature["answers"] = {
  CSMissionList(role, { type }) {
    const asked = type === Task_all ? kinds : [type];
    const list = asked.flatMap((kind) => listOf(role, kind));
    send(role, type, list);
  },

  CSGetAward(role, { missionId }) {
    const book = bookOf(role);
    const task = CTask.take(missionId);
    const isOwn = task && (isGiven[task.type as TaskEnum]?.(role, task) ?? true);
    if (!isOwn || book.claimed.has(missionId) || recordOf(role, task).state !== TaskStatusEnum.complete)
      return role.refuse("SCGetAward");
    book.claimed.add(missionId);
    if (task.type === Task_main) book.main = task.nextId || missionId;
    role.reply("SCGetAward", { type: task.type });
    const gains = pairsIn(task.reward);
    role.bag.give(gains);
    role.send("SCReward", {
      type: EAwardType.TASK,
      reward: asItems(gains),
    });
    comeAtOnce(role, gains);
    send(role, task.type, listOf(role, task.type));
  },

  /** The bank opens once a main task is done, also before its reward is taken. */
  CSActiveBuilding(role, { id }) {
    const { bank, bankGrade } = estateOf(role);
    const [task = 0] = numbersIn(bankGrade?.parameter);
    const { main } = bookOf(role);
    const current = CTask.take(main);
    const isDone =
      main > task ||
      (main === task && !!current && recordOf(role, current).state === TaskStatusEnum.complete);
    const canOpen = bank?.id === id && bank.level === 0 && isDone;
    if (canOpen) bank.level = 1;
    role.reply("SCActiveBuilding", canOpen, { id });
  },
};

export const commands: Feature["commands"] = {
  /** `taskto 1014`: that main task is the current one; without a number, the next one is. */
  taskto(role, [id]) {
    const book = bookOf(role);
    book.main = Number(id) || CTask.take(book.main)?.nextId || book.main;
    afterwards(role);
  },
};
