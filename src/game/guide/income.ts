// What somebody whose next grade waits for his income can do for it right now.
import { App } from "../../core/App";
import { CBuildingBasic, CIdentityTask } from "../../data/tables";
import type { proto } from "../../net/proto";
import { BuildUtils } from "../buildings/BuildUtils";
import { getNeedMoney } from "../buildings/catalogue";
import { canPay, priceOf } from "../buildings/costs";
import { isDone } from "../role/castleMissions";
import { TaskUtil } from "../tasks/TaskUtil";

/** `CTask.condition`, `CIdentityTask.condition` */
const [GRADE, INCOME] = [113, 110];
/** Nobody is sent to a shop for a single worker: an emptied purse fills up first. */
const WORTH_THE_WAY = 10;
let isSaving = false;

const isAboutIncome = ({ missionId }: proto.MissionData) =>
  CIdentityTask.take(missionId)?.condition === INCOME;
const missing = () => App.roleData.castleMissionArr.filter((mission) => !isDone(mission));

const wantsGrade = () => TaskUtil.isTypeTask(GRADE);

export const lacksIncome = (): boolean => wantsGrade() && missing().some(isAboutIncome);

/** Nothing is missing for the grade, or something else than income. */
export const mayRise = (): boolean => wantsGrade() && !(missing().length && missing().every(isAboutIncome));

export function canHire(): boolean {
  const kind = BuildUtils.getBestBusiness();
  // The town tells what stands there once it shows.
  if (!kind) return true;
  const { guyNum = 0, maxGuyNum = 0 } = BuildUtils.getBuildingDataPB(kind) ?? {};
  const room = maxGuyNum - guyNum;
  const canPayFor = (count: number) => getNeedMoney(kind, guyNum, count) <= App.roleData.silver;
  if (!canPayFor(1)) isSaving = true;
  else if (canPayFor(Math.min(room, WORTH_THE_WAY))) isSaving = false;
  return room > 0 && !isSaving;
}

export function canBuild(): boolean {
  const row = CBuildingBasic.take(BuildUtils.getBestBusiness());
  if (!row) return false;
  const { count, limit } = BuildUtils.getRoomFor(row.id);
  return count < limit && canPay(priceOf(row));
}

export function canMerge(): boolean {
  const data = BuildUtils.findBestBusiness()?.data;
  return !!data && BuildUtils.hasFreeTwin(data);
}
