import type { proto } from "../../net/proto";
import { inTargetOrder, type TargetState } from "../../ui/targets/showTarget";
import { TaskStatusEnum } from "../tasks/TaskStatusEnum";
import { TaskUtil } from "../tasks/TaskUtil";

type Task = proto.MissionData;

/** `MissionData.drawAward` */
const CLAIMED = 1;

export function stateOf({ state, drawAward }: Task): TargetState {
  if (state === TaskStatusEnum.doing) return "doing";
  return state === TaskStatusEnum.end || drawAward === CLAIMED ? "end" : "complete";
}

export const tasksOf = (day: number): Task[] =>
  inTargetOrder(TaskUtil.getSevenDayCfgAry(day), stateOf, ({ missionId }) => missionId);

export const canClaim = (day: number): boolean =>
  TaskUtil.getSevenDayCfgAry(day).some((task) => stateOf(task) === "complete");
