import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { DigMineCtrl } from "./DigMineCtrl";
import type { DigMineModel } from "./DigMineModel";

export class DigMineUtil {
  static get Ctrl(): DigMineCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.DigMineCtrl);
  }
  static get Model(): DigMineModel {
    return DigMineUtil.Ctrl.model;
  }
}
