import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

export class SevenDayUtil extends featureFace(CtrlConst.SevenDayCtrl) {
  /** Tells a player who comes too late. */
  static refuses(isTooLate: boolean): boolean {
    if (isTooLate) App.TipsMgr.ScaleTips("活动已结束");
    return isTooLate;
  }
}
