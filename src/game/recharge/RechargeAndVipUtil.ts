import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

export class RechargeAndVipUtil extends featureFace(CtrlConst.RechargeAndVipCtrl) {}
