import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

export class SevenDayUtil extends featureFace(CtrlConst.SevenDayCtrl) {
  /** Tells the player if it is too late, and returns whether it is. */
  static refuses(isTooLate: boolean): boolean {
    if (isTooLate) App.TipsMgr.ScaleTips("活动已结束");
    return isTooLate;
  }
}
