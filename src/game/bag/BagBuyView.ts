import { CN } from "../../core/text/CN";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn, pairIn } from "../../data/lists";
import { CShop } from "../../data/tables";
import type { proto } from "../../net/proto";
import { isAwaited } from "../../net/send";
import { HASTY_MS, root } from "../../platform/kit/Root";
import type { BagData } from "../../ui/items/BagData";
import { BagUtils } from "../../ui/items/BagUtils";
import { ShopUtil } from "../shops/ShopUtil";
import { drawPlainItem } from "./drawItem";
import { mostToBuy, unitPrice } from "./prices";

/** Asks how many of a shop's goods the player wants to buy. Parameters: the item and the goods. */
export class BagBuyView extends BaseView.of("Bag/BagBuyView") {
  static override sample(): unknown[] {
    return [BagUtils.getBagList()[0], { goodsId: 102, leftBuyTime: 10 }];
  }

  override extraParams: [record: BagData | undefined, goods: proto.ShopGoodsStruct];
  private goodsId: number;
  private priceItem: number;
  private price: number;
  /** The last question ended with a purchase. */
  private hasBought = false;

  override addEvent(): void {
    this.onTaps({ btn_use: this.onBuy });
    this.onNotices({ Slider_Change: this.showCost, Shop_Update_Info: this.onNews });
  }

  override initData(): void {
    const [record, goods] = this.extraParams;
    const row = CShop.take(goods?.goodsId);
    if (!record?._staticVo || !goods || !row) return;
    const { txt_name, txt_desc, btn_use } = this.parts;
    const count = record.getCount();
    txt_name.text = record._staticVo.itemName + (count > 1 ? ` x${count}` : "");
    txt_desc.text = record._staticVo.dec;
    drawPlainItem(this.parts.item, record);

    this.goodsId = goods.goodsId;
    // A finger that still taps where the last purchase was confirmed hasn't chosen these goods.
    if (root.isHasty && this.hasBought) root.deafen(btn_use, HASTY_MS);
    this.hasBought = false;
    this.showOffer(1);
  }

  /** The price and how many are left also change when an earlier purchase is answered only now. */
  private onNews(): void {
    const { price } = this;
    this.showOffer(this.parts.sliderComp.getVal());
    // A player who has kept tapping hasn't read the new price yet.
    if (this.price !== price) root.deafen(this.parts.btn_use, HASTY_MS);
  }

  private showOffer(count: number): void {
    const [record, goods] = this.extraParams;
    const row = CShop.take(this.goodsId);
    // A panel that closes keeps what the player has just confirmed.
    if (!record || !row || this.isClosing) return;
    this.parts.txt_num.text = CN.BAG_HAS + BagUtils.getCountById(record.id);
    const { leftBuyTime } = ShopUtil.Model.getItemInfo(this.goodsId) ?? goods;
    [this.priceItem] = pairIn(row.price);
    this.price = unitPrice(row, leftBuyTime);
    const most = mostToBuy(leftBuyTime, this.price, BagUtils.getCountById(this.priceItem));
    this.parts.btn_use.enabled = most > 0;
    this.parts.sliderComp.setData(most, Math.min(Math.max(1, count), most));
  }

  private showCost(): void {
    const count = Math.max(1, this.parts.sliderComp.getVal());
    this.parts.cost.setBagResInfo(this.priceItem, this.price * count);
  }

  private onBuy(): void {
    const { cost, sliderComp } = this.parts;
    if (!cost.isEnough) {
      cost.showTips();
      return;
    }
    // A price that rises with each piece isn't known before the last purchase is answered.
    const rises = numbersIn(CShop.take(this.goodsId)?.price2).length > 0;
    if (rises && isAwaited("CSBuyGoods")) return;
    if (!ShopUtil.Ctrl.CS_BuyGoods(this.goodsId, sliderComp.getVal())) return;
    this.hasBought = true;
    this.hide();
    this.sendNotification("Bag_BuyView_BuySucceed");
  }
}
