import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

export class DigMineUtil extends featureFace(CtrlConst.DigMineCtrl) {}
