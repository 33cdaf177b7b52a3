import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { tellNews } from "../../ui/badge/news";
import { EsystemType } from "../../ui/open/EsystemType";

export class EmployUtil extends featureFace(CtrlConst.EmployCtrl) {}

tellNews(EsystemType.Employ, {
  test: () => EmployUtil.Model.getTotalRedPoint(),
  changedBy: ["Employ_RedPoint_Update"],
});
