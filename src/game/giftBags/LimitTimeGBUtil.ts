import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { LimitTimeGBCtrl } from "./LimitTimeGBCtrl";
import { type LimitTimeGBModel, timeLeft } from "./LimitTimeGBModel";

export class LimitTimeGBUtil {
  static get Ctrl(): LimitTimeGBCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.LimitTimeGBCtrl);
  }

  static get Model(): LimitTimeGBModel {
    return LimitTimeGBUtil.Ctrl.model;
  }

  /** Milliseconds until the next bag ends; 0 without any. */
  static remainMinTime(): number {
    const [next] = LimitTimeGBUtil.Model.giftBagAry;
    return next ? timeLeft(next) : 0;
  }

  static allGBIsOutDate(): boolean {
    return !LimitTimeGBUtil.Model.giftBagAry.length;
  }
}
