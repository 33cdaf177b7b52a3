import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { AchievementCtrl } from "./AchievementCtrl";
import type { AchievementModel } from "./AchievementModel";

export class AchievementUtils {
  static get ctrl(): AchievementCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.AchievementCtrl);
  }
  static getModel(): AchievementModel {
    return AchievementUtils.ctrl.model;
  }
}
