// The tasks of a day, as the tables and the server tell of them.
import { App } from "../../core/App";
import { numbersIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CTask } from "../../data/tables";
import type { Target } from "../../ui/targets/showTarget";
import { TaskEnum } from "./TaskEnum";
import { TaskUtil } from "./TaskUtil";

/** The item that tasks bring and chests ask for. */
export const ACTIVITY = 1029;

type Task = Readonly<CTask>;

/** The `CTask.trigger` of tasks that open at a level. */
const BY_LEVEL = 1;
/** `MissionData.drawAward` */
const CLAIMED = 1;

let known: { level: number; tasks: readonly Task[] } | undefined;

/** The daily tasks that are open at the player's level. */
export function getDailyCfgArr(): readonly Task[] {
  const { lvl: level } = App.roleData;
  if (known?.level !== level) {
    const isOpen = ({ trigger, param2 }: Task) =>
      trigger !== BY_LEVEL || level >= (numbersIn(param2)[0] ?? 0);
    known = {
      level,
      tasks: rowsOf(CTask).filter((task) => task.type === TaskEnum.Task_daily && isOpen(task)),
    };
  }
  return known.tasks;
}

export function dailyProgress({ id, param }: Task): Pick<Target, "state" | "value" | "max"> {
  const record = TaskUtil.Model.dayTaskArr.find(({ missionId }) => missionId === id);
  const [value, max] = [record?.curValue ?? 0, numbersIn(param).at(-1) ?? 1];
  if (record?.drawAward === CLAIMED) return { state: "end", value, max };
  return { state: value >= max ? "complete" : "doing", value, max };
}
