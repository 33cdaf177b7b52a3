import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { ActivityData } from "../../ui/activity/ActivityData";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import type { LimitRewardCtrl } from "./LimitRewardCtrl";
import type { LimitRewardModel } from "./LimitRewardModel";

const ACTIVITY = 5;

export class LimitRewardUtil {
  static get Ctrl(): LimitRewardCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.LimitRewardCtrl);
  }

  static get Model(): LimitRewardModel {
    return LimitRewardUtil.Ctrl.model;
  }

  /** The round that runs. */
  static get activity(): ActivityData | null {
    return ActivityUtils.getActData(ACTIVITY);
  }
}
