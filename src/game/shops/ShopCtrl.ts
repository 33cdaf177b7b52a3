import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { SoundConst } from "../../core/sound/SoundConst";
import { pairsIn } from "../../data/lists";
import { CShop } from "../../data/tables";
import { send, sendOnce } from "../../net/send";
import { BagUtils } from "../../ui/items/BagUtils";
import { ShopTypeEnum } from "./ShopConsts";
import { ShopModel } from "./ShopModel";

export class ShopCtrl extends BaseController {
  override readonly model = new ShopModel();

  override readonly messages: Messages = {
    SCShopData: { done: (shop) => this.model.fill(shop), tells: "Shop_Update_Info" },
    SCBuyGoods: {
      done: ({ goodsId, count }) => {
        this.model.takeOff(goodsId, count);
        this.showGain(goodsId, count);
      },
      tells: "Shop_Update_Info",
    },
  };

  CS_ShopData(shopType: ShopTypeEnum): void {
    send("CSShopData", { shopType });
  }

  /** Tells whether the request went out: while the same purchase still waits for its answer, it doesn't. */
  CS_BuyGoods(goodsId: number, count: number): boolean {
    return sendOnce("CSBuyGoods", { goodsId, count });
  }

  private showGain(goodsId: number, count: number): void {
    const row = CShop.take(goodsId);
    const gains = pairsIn(row?.goods).map(([baseId, each]) => ({ baseId, count: each * count }));
    const [only, ...others] = gains;
    if (!only) return;
    if (others.length || row?.type === ShopTypeEnum.SHOP_SENATE) {
      BagUtils.showComRewardDialog(gains);
      return;
    }
    App.SoundMgr.playEffect(SoundConst.BTN_REWARF);
    App.TipsMgr.ribbonItem(only.baseId, only.count);
  }
}
