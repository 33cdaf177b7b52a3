import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { LimitRewardCtrl } from "./LimitRewardCtrl";
import type { LimitRewardModel } from "./LimitRewardModel";

export class LimitRewardUtil {
  static get Ctrl(): LimitRewardCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.LimitRewardCtrl);
  }

  static get Model(): LimitRewardModel {
    return LimitRewardUtil.Ctrl.model;
  }
}
