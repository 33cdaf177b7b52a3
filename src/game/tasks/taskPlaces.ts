// Where the player gets on with a task.
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { numbersIn } from "../../data/lists";
import { type CTask, CTaskCondition } from "../../data/tables";
import { BagUtils } from "../../ui/items/BagUtils";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { BuildConts } from "../buildings/BuildConts";
import { BuildUtils } from "../buildings/BuildUtils";
import type { MainDownIconView } from "../main/MainDownIconView";

/** First of two numbers: the second one is an item, and the way leads to where it comes from. */
const TO_ITEM = 999999;
/** First of two numbers: the second one is a building, and the way leads there. */
const TO_BUILDING = 888888;
/** What `taskBuildId` points at when it isn't a building. */
const SOMETHING_ELSE = 100000;

const showEstate = () => NotificationMgr.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.STORE);

/** Shows the estate, unless the player is there already. */
export function goToEstate(): void {
  const bar = App.mainDownView as MainDownIconView | undefined;
  if (!bar?.isConIndex(MainDownIconEnum.STORE)) showEstate();
}

/** Goes where a way leads. False when it leads nowhere, or to a feature that is closed, which a tip has told. */
function follow([first, second]: readonly number[], toEstate: () => void): boolean {
  if (!first) return false;
  if (second === undefined) return JumpUtils.jumpToView(first);
  if (first === TO_ITEM) BagUtils.openBagGetAccessView(second);
  else if (first === TO_BUILDING) {
    toEstate();
    JumpUtils.moveToBuild(second);
  }
  return true;
}

/** Whether there is a place where a condition can be fulfilled. */
export const hasWay = (condition: number): boolean =>
  numbersIn(CTaskCondition.take(condition)?.jump).length > 0;

const orNone = (buildId = 0) => Math.max(buildId, 0);

/** By `CTask.condition`, for tasks that any business serves: one that still has room; 0 while all are full. */
const vacancies: Readonly<Record<number, () => number>> = {
  110: () => orNone(BuildUtils.takeCanRecruitBuild()),
  111: () => orNone(BuildUtils.findCanAppointBuild()?.data?.buildId),
  1023: () => orNone(BuildUtils.takeCanRecruitBuild()),
};

/** Leads to where a condition is fulfilled; for a `task` about a building, to that building. */
export function jump(condition: number, task?: Readonly<CTask>): void {
  const way = numbersIn(CTaskCondition.take(condition)?.jump);
  const [kind, place] = way;
  if (kind !== TO_BUILDING || !place) {
    follow(way, showEstate);
    return;
  }
  showEstate();
  // A task that any building serves names building 0.
  JumpUtils.moveToBuild(() => vacancies[condition]?.() || (task && buildingOf(task)) || place);
}

/** Follows a way as tables write it: "46", "999999,1029" or "888888,3". Panels over the estate stay open. */
export const jump2 = (way: string): boolean => follow(way.split(",").map(Number), goToEstate);

interface Way {
  readonly doIt: string;
  readonly guideGroup: number;
}

/**
 * Follows the way of a table's row, and starts its guide there. `leave` closes the screen with the button: `forTown` if
 * the way leads to the town, `forScreen` if to another screen. The panel that tells where an item comes from opens
 * above it, so the screen stays.
 */
export function goBy({ doIt, guideGroup }: Way, leave: { forTown?(): void; forScreen(): void }): void {
  const isThere = jump2(doIt);
  if (isThere) {
    const kind = Number(doIt.split(",")[0]);
    if (kind === TO_BUILDING) leave.forTown?.();
    else if (kind !== TO_ITEM) leave.forScreen();
  }
  // A row with the way "0" has only a guide.
  if (guideGroup > 0 && (isThere || !Number(doIt))) App.GuideCommonMgr?.activateGuideID(guideGroup);
}

/** The building that a task is about, by `CTask.condition`; tasks of other kinds concern none. */
const buildings: Readonly<Record<number, (param: CTask["param"]) => number | undefined>> = {
  ...Object.fromEntries(
    [102, 103, 1003, 251, 252, 253, 254].map((id) => [id, (param) => numbersIn(param)[0]]),
  ),
  101: () => BuildConts.BANK_ID,
  108: () => BuildConts.BANK_ID,
  113: () => BuildConts.CASTLE_ID,
  1001: () => BuildConts.BANK_ID,
};

const buildingOf = ({ condition, param }: Readonly<CTask>) => buildings[condition]?.(param);

/** Leads to the building that a task is about, if it is about one. */
export function goToBuilding(task: Readonly<CTask>): void {
  BuildUtils.taskBuildId = buildingOf(task) ?? -1;
  if (BuildUtils.taskBuildId > 0 && App.LayerMgr.mainScene?.visible) taskGuideTo();
}

/** Shows the building that the task points at. If the estate isn't on the screen, it is brought there first. */
export function taskGuideTo(): void {
  const estate = App.LayerMgr.mainScene;
  const kind = BuildUtils.taskBuildId;
  if (!estate?.visible) showEstate();
  else if (kind < 0) App.TipsMgr.ErrorInfo("人口達到上限，請創建（或升級）建築！");
  else if (kind === SOMETHING_ELSE || estate.findBuildById(kind, true)) {
    estate.moveToBuild(kind, true, App.guideView?.build);
    BuildUtils.taskBuildId = -1;
  }
}
