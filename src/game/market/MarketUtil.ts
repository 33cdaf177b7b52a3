import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

export class MarketUtil extends featureFace(CtrlConst.MarketCtrl) {}
