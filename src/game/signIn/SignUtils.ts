import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { SignCtrl } from "./SignCtrl";
import type { SignModel } from "./SignModel";

export class SignUtils {
  static get ctrl(): SignCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.SignCtrl);
  }
  static getModel(): SignModel {
    return SignUtils.ctrl.model;
  }
}
