import { CTask } from "../../../data/tables";
import type { proto } from "../../../net/proto";
import { isMainKind } from "../../tasks/TaskEnum";
import { TaskStatusEnum } from "../../tasks/TaskStatusEnum";
import type { SelectedTask } from "../../tasks/TaskUtil";

type Task = proto.MissionData;

const isComplete = ({ state }: Task) => state === TaskStatusEnum.complete;

export function selected(record: Task | null | undefined): SelectedTask | null {
  const row = record && CTask.take(record.missionId);
  return row ? { row, record, isMain: isMainKind(row.type) } : null;
}

/**
 * The task that the strip follows: what can be claimed, the leading one first; else the one that the player went for
 * last, as long as there is one; else the leading one.
 */
export function selectTask(
  current: SelectedTask | null,
  leading: Task | null,
  others: readonly Task[],
): SelectedTask | null {
  if (!leading) return current;
  const claimable = isComplete(leading) ? leading : others.find(isComplete);
  const followed =
    !current?.isMain && others.find(({ missionId }) => missionId === current?.record.missionId);
  return selected(claimable ?? (followed || leading));
}
