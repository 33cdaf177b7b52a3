import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

declare module "../../core/App" {
  interface SharedObjects {
    BusinessUtil: typeof BusinessUtil;
  }
}

export class BusinessUtil extends featureFace(CtrlConst.BusinessWarCtrl) {}

App.BusinessUtil = BusinessUtil;
