import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { InspectCtrl } from "./InspectCtrl";
import type { InspectModel } from "./InspectModel";

export class InspectUtil {
  static get Ctrl(): InspectCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.InspectCtrl);
  }
  static get Model(): InspectModel {
    return InspectUtil.Ctrl.model;
  }
}
