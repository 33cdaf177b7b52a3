import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

export class WeaveRoomUtil extends featureFace(CtrlConst.WeaveRoomCtrl) {}
