import { countDown } from "../../core/time/countDown";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { proto } from "../../net/proto";
import { stage } from "../../platform/stage/Stage";
import { restForOthers } from "../../ui/targets/showTarget";
import { ShopTypeEnum } from "./ShopConsts";
import { ShopUtil } from "./ShopUtil";

const { shop_giftBag } = ShopTypeEnum;
/** Least time between two requests, in case the server goes on telling an end that has passed. */
const PATIENCE_MS = 5000;

type Goods = proto.ShopGoodsStruct;
const isSoldOut = ({ leftBuyTime }: Goods) => leftBuyTime === 0;

/** What is sold out comes last. */
const inGiftOrder = (goods: readonly Goods[]): Goods[] =>
  goods.toSorted((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)) || a.goodsId - b.goodsId);

/** Gift bags, of which some change from time to time. */
export class ShopGiftBagPanel extends BaseSimpleView.of("Shop/ShopGiftBag") {
  private askedAt: number;

  override addEvent(): void {
    this.drawnOn("Shop_Update_Info");
  }

  override askServer(): void {
    this.askedAt = stage.now;
    ShopUtil.Ctrl.CS_ShopData(shop_giftBag);
  }

  draw(): void {
    const shop = ShopUtil.Model.getShopInfo(shop_giftBag);
    if (!shop) return;
    const bags = inGiftOrder(shop.leftBuyTime);
    this.parts.list_show.show(bags, (row, bag) => {
      row.itemData = bag;
    });
    const ids = bags.map(({ goodsId }) => goodsId);
    restForOthers(this.parts.list_show, ids);
    countDown(this.parts.txt_time, shop.leftTime, { over: () => this.renew() });
  }

  private renew(): void {
    const wait = Math.max(0, this.askedAt + PATIENCE_MS - stage.now);
    this.addTimer(wait, 1, this.askServer, this);
  }
}
