import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { CActivity } from "../../data/tables";
import type { ActivityData } from "./ActivityData";
import { ActivityEntryType } from "./ActivityEntryType";
import type { ActivityTypeEnum } from "./ActivityTypeEnum";

/** Tells which activities run now: `if (ActivityUtils.actIsOpen(301)) …` */
export class ActivityUtils extends featureFace(CtrlConst.ActivityCtrl) {
  static getActData(activityId: number): ActivityData | null {
    return ActivityUtils.Model.actDataDict[activityId] ?? null;
  }

  static actIsAdvance(activityId: number): boolean {
    return !!ActivityUtils.getActData(activityId)?.actIsAdvance;
  }
  static actIsOpen(activityId: number): boolean {
    return !!ActivityUtils.getActData(activityId)?.actIsOpen;
  }
  static actIsSettlement(activityId: number): boolean {
    return !!ActivityUtils.getActData(activityId)?.actSettlement;
  }

  /** All activities, or those of one entrance, in the server's order. */
  static getAllActList(entrance = ActivityEntryType.all): ActivityData[] {
    const { actDataList } = ActivityUtils.Model;
    if (entrance === ActivityEntryType.all) return actDataList;
    return actDataList.filter(({ entranceId }) => entranceId === entrance);
  }

  /** The activities of a type, by id. */
  static getSameTypeActList(type: ActivityTypeEnum): ActivityData[] {
    return ActivityUtils.Model.actDataList
      .filter(({ actCfg }) => actCfg?.type === type)
      .sort((a, b) => a.activityId - b.activityId);
  }

  /** Asks the server for an activity that isn't known yet. */
  static checkOneAct(activityId: number): ActivityData | null {
    const data = ActivityUtils.getActData(activityId);
    if (!data) ActivityUtils.Ctrl.CS_ActivityData(activityId);
    return data;
  }

  static getActType(activityId: number): ActivityTypeEnum | undefined {
    return CActivity.take(activityId)?.type;
  }
}
