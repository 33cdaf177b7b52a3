import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { tellNews } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";
import type { EmployCtrl } from "./EmployCtrl";
import type { EmployModel } from "./EmployModel";

export class EmployUtil {
  static get Ctrl(): EmployCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.EmployCtrl);
  }
  static get Model(): EmployModel {
    return EmployUtil.Ctrl.model;
  }
}

tellNews(EsystemType.Employ, {
  test: () => EmployUtil.Model.getTotalRedPoint(),
  changedBy: ["Employ_RedPoint_Update"],
});
