import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { rowsOf } from "../../data/rows";
import { CActivityGift, CFirstGift } from "../../data/tables";
import type { LimitChargeType } from "./LimitChargeConst";

export class LimitChargeUtil extends featureFace(CtrlConst.LimitRechargeCtrl) {
  /** The tab that was looked at last. */
  static lastSelTitleIndex = 0;

  static getFirstBagByType(type: LimitChargeType): Readonly<CFirstGift>[] {
    return rowsOf(CFirstGift).filter((row) => row.type === type);
  }

  static getGiftBagByType(type: LimitChargeType): Readonly<CActivityGift>[] {
    return rowsOf(CActivityGift).filter((row) => row.type === type);
  }
}
