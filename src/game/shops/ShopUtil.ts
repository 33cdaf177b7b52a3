import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { CShop } from "../../data/tables";

/** `CShop.quotaType`; any other value means a daily quota. */
const [NO_QUOTA, MONTHLY] = [0, 2];

export class ShopUtil extends featureFace(CtrlConst.ShopCtrl) {
  /** The words before the number of times that goods can still be bought. */
  static limitDes(goodsId: number): string {
    const { quotaType = NO_QUOTA } = CShop.take(goodsId) ?? {};
    if (quotaType === NO_QUOTA) return "";
    return quotaType === MONTHLY ? "每月限購:" : "每日限購:";
  }
}
