import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { RechargeAndVipCtrl } from "./RechargeAndVipCtrl";
import type { RechargeAndVipModel } from "./RechargeAndVipModel";

export class RechargeAndVipUtil {
  static get Ctrl(): RechargeAndVipCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.RechargeAndVipCtrl);
  }

  static get Model(): RechargeAndVipModel {
    return RechargeAndVipUtil.Ctrl.model;
  }
}
