import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { rowsOf } from "../../data/rows";
import { CActivityGift, CFirstGift } from "../../data/tables";
import type { LimitChargeType } from "./LimitChargeConst";
import type { LimitChargeModel } from "./LimitChargeModel";
import type { LimitRechargeCtrl } from "./LimitRechargeCtrl";

export class LimitChargeUtil {
  /** The tab that was looked at last. */
  static lastSelTitleIndex = 0;

  static get Ctrl(): LimitRechargeCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.LimitRechargeCtrl);
  }

  static get Model(): LimitChargeModel {
    return LimitChargeUtil.Ctrl.model;
  }

  static getFirstBagByType(type: LimitChargeType): Readonly<CFirstGift>[] {
    return rowsOf(CFirstGift).filter((row) => row.type === type);
  }

  static getGiftBagByType(type: LimitChargeType): Readonly<CActivityGift>[] {
    return rowsOf(CActivityGift).filter((row) => row.type === type);
  }
}
