import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

export class InspectUtil extends featureFace(CtrlConst.InspectCtrl) {}
