import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { CBuildingBasic } from "../../data/tables";
import type { Point } from "../../platform/display/geometry";
import { after } from "../../platform/time/Timers";
import * as appointments from "./appointments";
import { BuildConts } from "./BuildConts";
import { BuildData } from "./BuildData";
import * as businesses from "./businesses";
import * as cards from "./cards";
import * as catalogue from "./catalogue";
import { getOpenCondtionStr } from "./conditions";
import * as mapSearches from "./mapSearches";
import * as ownBuildings from "./ownBuildings";

declare module "../../core/App" {
  interface SharedObjects {
    BuildUtils: typeof BuildUtils;
  }
}

/** `CTask.condition` of the tasks to raise the bank's level. */
const BANK_LEVEL_TASK = 108;
const NO_BUILDING = -1;
const GLOW_DELAY_MS = 200;

/** Everything that others need of buildings: `BuildUtils.getBuildGradeInfo(BuildConts.BANK_ID, 3)`. */
export const BuildUtils = {
  ...catalogue,
  ...ownBuildings,
  ...businesses,
  ...appointments,
  ...mapSearches,
  ...cards,
  getOpenCondtionStr,

  /**
   * What the current task points at: a kind of building, 100000 for something else on the estate, −2 for a building
   * with room for workers that wasn't found yet, −1 for nothing.
   */
  taskBuildId: NO_BUILDING,

  /** Makes a building that is only shown, and doesn't stand in the town. */
  createBuildData(kind: number, level: number): BuildData | null {
    const grade = catalogue.getBuildGradeInfo(kind, level);
    if (!grade) return null;
    const building = new BuildData();
    building.buildId = kind;
    building.cbuildBasic = CBuildingBasic.take(kind);
    building.setGrade(grade);
    return building;
  },

  /** Lets the number of new workers, or of new places for them, rise at a point of the stage. */
  showAddPerson(count: number, point: Point): void {
    App.TipsMgr.ribbonImgAndDes2(
      "ui://Build/LD_DJ_qunzhong",
      `+${count}`,
      point,
      false,
      "ui://UILibNew/LDFont",
    );
  },

  /** Opens the panel of the building that the task points at, and scrolls the list of businesses to it. */
  goToBuildView(): void {
    const kind = BuildUtils.taskBuildId;
    if (kind < 0) return;
    BuildUtils.taskBuildId = NO_BUILDING;
    const isBank = kind === BuildConts.BANK_ID;
    if (!isBank) openBuilding(kind);
    else if (App.TaskUtil.currTaskCfg()?.condition === BANK_LEVEL_TASK) {
      App.ViewMgr.openPanel("BuildBankView");
    }
    NotificationMgr.sendNotification("GOTOSCREEN", kind);
    if (isBank) after(GLOW_DELAY_MS, () => NotificationMgr.sendNotification("BUILDGLOW", kind));
  },
};

function openBuilding(kind: number): void {
  const row = CBuildingBasic.take(kind);
  // The task strip may ask for the castle, which is no business.
  if (catalogue.isBuiltBusiness(row)) cards.openCard(cards.cardOf(row));
}

App.BuildUtils = BuildUtils;
