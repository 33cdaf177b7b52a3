import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import type { ActivityData } from "../../ui/activity/ActivityData";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";

const ACTIVITY = 5;

export class LimitRewardUtil extends featureFace(CtrlConst.LimitRewardCtrl) {
  /** The round of targets that runs now. */
  static get activity(): ActivityData | null {
    return ActivityUtils.getActData(ACTIVITY);
  }
}
