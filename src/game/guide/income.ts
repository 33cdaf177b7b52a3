// What a player can do right now for his income, if his next grade waits for it.
import { App } from "../../core/App";
import { CBuildingBasic } from "../../data/tables";
import { BuildUtils } from "../buildings/BuildUtils";
import { getToolList } from "../buildings/businesses";
import { getNeedMoney } from "../buildings/catalogue";
import { canPay, priceOf } from "../buildings/costs";
import { isAboutIncome, isDone } from "../role/castleMissions";
import { TaskUtil } from "../tasks/TaskUtil";

/** `CTask.condition` */
const GRADE = 113;
/** No player is sent to a shop for a single worker: after his silver was used up, it has to suffice for this many. */
const WORTH_THE_WAY = 10;
let isSaving = false;

const missing = () => App.roleData.castleMissionArr.filter((mission) => !isDone(mission));

const wantsGrade = () => TaskUtil.isTypeTask(GRADE);

export const lacksIncome = (): boolean => wantsGrade() && missing().some(isAboutIncome);

/** Whether nothing is missing for the next grade, or something other than income. */
export const mayRise = (): boolean => wantsGrade() && !(missing().length && missing().every(isAboutIncome));

function roomIn(kind: number): number {
  const { guyNum = 0, maxGuyNum = 0 } = BuildUtils.getBuildingDataPB(kind) ?? {};
  return maxGuyNum - guyNum;
}

function canBuildMore(kind: number): boolean {
  const row = CBuildingBasic.take(kind);
  // A player who builds quickly pays for several levels at once.
  const offer = getToolList().find(({ build_id }) => build_id === kind);
  const { count, limit } = BuildUtils.getRoomFor(kind);
  return !!row && !!offer && count < limit && canPay(priceOf(row, offer.level));
}

function hasTwins(kind: number): boolean {
  const data = BuildUtils.findFinished(kind)?.data;
  return !!data && BuildUtils.hasFreeTwin(data);
}

const canGrow = (kind: number) =>
  roomIn(kind) > 0 || BuildUtils.isUnderConstruction(kind) || canBuildMore(kind) || hasTwins(kind);

/** The greatest business that can still grow, or else the greatest of all; 0 without any. */
export function getBestBusiness(): number {
  const kinds = BuildUtils.getBusinesses();
  return kinds.find(canGrow) ?? kinds[0] ?? 0;
}

export function canHire(): boolean {
  const kind = getBestBusiness();
  // Businesses are only known once the town has shown.
  if (!kind) return true;
  const room = roomIn(kind);
  const workers = BuildUtils.getBuildingDataPB(kind)?.guyNum ?? 0;
  const canPayFor = (count: number) => getNeedMoney(kind, workers, count) <= App.roleData.silver;
  if (!canPayFor(1)) isSaving = true;
  else if (canPayFor(Math.min(room, WORTH_THE_WAY))) isSaving = false;
  return room > 0 && !isSaving;
}

export const canBuild = (): boolean => canBuildMore(getBestBusiness());

export const canMerge = (): boolean => hasTwins(getBestBusiness());
