// The missions of a grade, which lead to the next one.
import { EuiUtils } from "../../core/eui/EuiUtils";
import { numbersIn } from "../../data/lists";
import { CIdentityTask, CTaskCondition } from "../../data/tables";
import type { proto } from "../../net/proto";
import { TaskUtil } from "../tasks/TaskUtil";

export interface CastleMission {
  readonly text: string;
  readonly value: number;
  readonly goal: number;
  /** As `TaskUtil.jump2` takes it; "0" for none. */
  readonly way: string;
  readonly guideGroup: number;
}

const DONE = 1;
export const isDone = ({ state }: proto.MissionData): boolean => state === DONE;

/** The value of `CIdentityTask.condition` for missions about income. */
const INCOME = 110;
export const isAboutIncome = ({ missionId }: proto.MissionData): boolean =>
  CIdentityTask.take(missionId)?.condition === INCOME;

/** By `CIdentityTask.condition`: the goal of missions whose first parameter isn't the number to reach. */
const goals: Readonly<Record<number, (params: readonly number[]) => number>> = {
  103: ([, level = 1]) => level,
  105: () => 1,
  109: () => 1,
  132: () => 1,
};

/** Null for a mission that the tables don't know. */
export function missionOf({ missionId, curValue }: proto.MissionData): CastleMission | null {
  const row = CIdentityTask.take(missionId);
  if (!row || !CTaskCondition.take(row.condition)) return null;
  const params = numbersIn(row.param);
  const special = goals[row.condition]?.(params);
  const goal = special ?? params[0] ?? 1;
  return {
    text: TaskUtil.getTaskDesc(row.condition, special === undefined ? [EuiUtils.overLength(goal)] : params),
    value: curValue,
    goal,
    way: row.doIt,
    guideGroup: row.guideGroup,
  };
}

/** What is left to do comes first. */
export const inMissionOrder = (missions: proto.MissionData[]): proto.MissionData[] =>
  missions.sort((a, b) => Number(isDone(a)) - Number(isDone(b)) || a.missionId - b.missionId);
