import { CTask } from "../../../data/tables";
import type { proto } from "../../../net/proto";
import { TaskStatusEnum } from "../../tasks/TaskStatusEnum";
import type { SelectedTask } from "../../tasks/TaskUtil";

type Task = proto.MissionData;

const isComplete = ({ state }: Task) => state === TaskStatusEnum.complete;

/** Claimable ones first. */
export const byStateAndId = (a: Task, b: Task): number => a.state - b.state || a.missionId - b.missionId;

export function selected(record: Task | null | undefined, isMain: boolean): SelectedTask | null {
  const row = record && CTask.take(record.missionId);
  return row ? { row, record, isMain } : null;
}

/**
 * The task that the strip follows: what can be claimed, the main task first; else the branch task that the player
 * went for last, as long as there is one; else the main task.
 */
export function selectTask(
  current: SelectedTask | null,
  main: Task | null,
  branches: readonly Task[],
): SelectedTask | null {
  if (!main) return current;
  const claimable = isComplete(main) ? main : branches.find(isComplete);
  if (claimable) return selected(claimable, claimable === main);
  const followed = current && !current.isMain && current.record.missionId;
  const branch = branches.find(({ missionId }) => missionId === followed);
  return selected(branch, false) ?? selected(main, true);
}
