import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { SevenDayCtrl } from "./SevenDayCtrl";
import type { SevenDayModel } from "./SevenDayModel";

export class SevenDayUtil {
  static get Ctrl(): SevenDayCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.SevenDayCtrl);
  }
  static get Model(): SevenDayModel {
    return SevenDayUtil.Ctrl.model;
  }

  /** Tells a player who comes too late. */
  static refuses(isTooLate: boolean): boolean {
    if (isTooLate) App.TipsMgr.ScaleTips("活动已结束");
    return isTooLate;
  }
}
