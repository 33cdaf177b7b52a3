import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CDailyActive } from "../../../src/data/tables";
import { TaskEnum } from "../../../src/game/tasks/TaskEnum";
import { TaskStatusEnum } from "../../../src/game/tasks/TaskStatusEnum";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { setBadge } from "../badges";
import { type Feature, perRole } from "../Feature";
import { sendRewards } from "../letters";
import type { Role } from "../Role";
import { listOf } from "../tasks";

/** The item that daily tasks bring and chests ask for. */
const ACTIVITY = 1029;

const dayOf = perRole(() => ({ opened: [] as number[], toldIsDone: false }));

const mayOpen = (role: Role, chest: Readonly<CDailyActive> | null): chest is Readonly<CDailyActive> =>
  !!chest && !dayOf(role).opened.includes(chest.id) && role.bag.count(ACTIVITY) >= chest.active;

const tellChests = (role: Role) => role.send("SCDailyData", { allready_received: dayOf(role).opened });

export function newDay(role: Role): void {
  const left = rowsOf(CDailyActive).filter((chest) => mayOpen(role, chest));
  sendRewards(role, left);
  dayOf(role).opened = [];
  const points = role.bag.count(ACTIVITY);
  if (points) role.bag.pay([[ACTIVITY, points]]);
  tellChests(role);
}

export function welcome(role: Role): void {
  dayOf(role).toldIsDone = false;
}

export function afterwards(role: Role): void {
  const tasks = listOf(role, TaskEnum.Task_daily);
  const hasGains =
    rowsOf(CDailyActive).some((chest) => mayOpen(role, chest)) ||
    tasks.some(({ state }) => state === TaskStatusEnum.complete);
  setBadge(role, EsystemType.everyDayTask, hasGains);

  const day = dayOf(role);
  const isDone = tasks.every(({ state }) => state === TaskStatusEnum.end);
  if (isDone !== day.toldIsDone) role.reply("SCFinishDaily", isDone);
  day.toldIsDone = isDone;
}

export const answers: Feature["answers"] = {
  CSDailyData: tellChests,

  CSDailyReward(role, { grade_id }) {
    const chest = CDailyActive.take(grade_id);
    role.send("SCDailyReward");
    if (!mayOpen(role, chest)) return;
    dayOf(role).opened.push(grade_id);
    role.bag.reward(pairsIn(chest.reward));
    tellChests(role);
  },
};
