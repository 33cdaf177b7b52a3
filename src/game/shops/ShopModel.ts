import { BaseModel } from "../../core/module/BaseModel";
import { CShop } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { ShopTypeEnum } from "./ShopConsts";

/** `leftBuyTime` of goods without a limit. */
const UNLIMITED = -1;

/** What each kind of shop offers, as the server told last. */
export class ShopModel extends BaseModel {
  private readonly dictShop = new Map<ShopTypeEnum, proto.SCShopData>();

  fill(shop: proto.SCShopData): void {
    this.dictShop.set(shop.shopType, shop);
  }

  getShopInfo(kind: ShopTypeEnum): proto.SCShopData | undefined {
    return this.dictShop.get(kind);
  }

  getTypeAry(kind: ShopTypeEnum): readonly proto.ShopGoodsStruct[] {
    return this.getShopInfo(kind)?.leftBuyTime ?? [];
  }

  getItemInfo(goodsId: number): proto.ShopGoodsStruct | undefined {
    return this.getTypeAry(CShop.take(goodsId)?.type ?? 0).find((goods) => goods.goodsId === goodsId);
  }

  takeOff(goodsId: number, count: number): void {
    const goods = this.getItemInfo(goodsId);
    if (goods && goods.leftBuyTime !== UNLIMITED) goods.leftBuyTime = Math.max(0, goods.leftBuyTime - count);
  }
}
