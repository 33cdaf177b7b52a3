import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { WeaveRoomCtrl } from "./WeaveRoomCtrl";
import type { WeaveRoomModel } from "./WeaveRoomModel";

export class WeaveRoomUtil {
  static get Ctrl(): WeaveRoomCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.WeaveRoomCtrl);
  }
  static get Model(): WeaveRoomModel {
    return WeaveRoomUtil.Ctrl.model;
  }
}
