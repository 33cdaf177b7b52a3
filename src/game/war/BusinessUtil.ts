import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { BusinessWarCtrl } from "./BusinessWarCtrl";
import type { BusinessWarModel } from "./BusinessWarModel";

declare module "../../core/App" {
  interface SharedObjects {
    BusinessUtil: typeof BusinessUtil;
  }
}

export class BusinessUtil {
  static get Ctrl(): BusinessWarCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.BusinessWarCtrl);
  }
  static get Model(): BusinessWarModel {
    return BusinessUtil.Ctrl.model;
  }
}

App.BusinessUtil = BusinessUtil;
