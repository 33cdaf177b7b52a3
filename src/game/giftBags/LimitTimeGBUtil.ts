import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { timeLeft } from "./LimitTimeGBModel";

export class LimitTimeGBUtil extends featureFace(CtrlConst.LimitTimeGBCtrl) {
  /** Milliseconds until the next bag ends; 0 without any. */
  static remainMinTime(): number {
    const [next] = LimitTimeGBUtil.Model.giftBagAry;
    return next ? timeLeft(next) : 0;
  }

  static allGBIsOutDate(): boolean {
    return !LimitTimeGBUtil.Model.giftBagAry.length;
  }
}
