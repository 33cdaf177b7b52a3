import { TaskEnum } from "../../../src/game/tasks/TaskEnum";
import { TaskStatusEnum } from "../../../src/game/tasks/TaskStatusEnum";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { setBadge } from "../badges";
import type { Feature } from "../Feature";
import type { Role } from "../Role";
import { listOf } from "../tasks";

/** `MissionData.drawAward` */
const CLAIMED = 1;

const openTasks = (role: Role) =>
  listOf(role, TaskEnum.Task_ten_million).filter(({ drawAward }) => drawAward !== CLAIMED);

/** Closes the page for players who have claimed everything. */
export function welcome(role: Role): void {
  role.send("SCMillioinTarIntoClose", { close: openTasks(role).length ? 2 : 1 });
}

export const afterwards = (role: Role) =>
  setBadge(
    role,
    EsystemType.Ten_Million,
    openTasks(role).some(({ state }) => state === TaskStatusEnum.complete),
  );

export const commands: Feature["commands"] = {
  /** `income 1000000`: silver a second. */
  income: (role, [silver = "1000"]) => role.change({ moneySpeed: Number(silver) - role.moneySpeed }),
};
