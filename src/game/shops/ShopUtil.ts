import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { CShop } from "../../data/tables";
import type { ShopCtrl } from "./ShopCtrl";
import type { ShopModel } from "./ShopModel";

/** `CShop.quotaType`; any other value is a day. */
const [NO_QUOTA, MONTHLY] = [0, 2];

export class ShopUtil {
  static get Ctrl(): ShopCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.ShopCtrl);
  }

  static get Model(): ShopModel {
    return ShopUtil.Ctrl.model;
  }

  /** Stands before the number of times that something can still be bought. */
  static limitDes(goodsId: number): string {
    const { quotaType = NO_QUOTA } = CShop.take(goodsId) ?? {};
    if (quotaType === NO_QUOTA) return "";
    return quotaType === MONTHLY ? "每月限購:" : "每日限購:";
  }
}
