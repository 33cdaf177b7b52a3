import type { proto } from "../../net/proto";
import { inTargetOrder, type TargetState } from "../../ui/targets/showTarget";
import { TaskStatusEnum } from "../tasks/TaskStatusEnum";

type Task = proto.MissionData;

/** `MissionData.drawAward` */
const [CLAIMED, UNCLAIMED] = [1, 2];

/** Undefined for a record that isn't to be shown. */
export function targetState({ state, drawAward }: Task): TargetState | undefined {
  if (state === TaskStatusEnum.doing) return "doing";
  if (state !== TaskStatusEnum.complete) return undefined;
  return ({ [CLAIMED]: "end", [UNCLAIMED]: "complete" } as const)[drawAward];
}

/** Targets that can be claimed come first, claimed ones last; among equals, the one that asks for less. */
export const shownTargets = (tasks: readonly Task[]): Task[] =>
  inTargetOrder(
    tasks.filter(targetState),
    (task) => targetState(task) ?? "end",
    ({ maxValue }) => maxValue,
  );
