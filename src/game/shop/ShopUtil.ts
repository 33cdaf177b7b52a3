import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

export class ShopUtil {
  static readonly Ctrl = {
    CS_BuyGoods(goodsId: number, count: number): void {
      App.NetManager.sendOnce(NetMsg.CSBuyGoods, { goodsId, count });
    },
  };
}
