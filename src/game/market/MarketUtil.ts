import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { MarketCtrl } from "./MarketCtrl";
import type { MarketModel } from "./MarketModel";

export class MarketUtil {
  static get Ctrl(): MarketCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.MarketCtrl);
  }
  static get Model(): MarketModel {
    return MarketUtil.Ctrl.model;
  }
}
