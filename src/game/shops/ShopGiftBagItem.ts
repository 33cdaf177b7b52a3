import { pairsIn } from "../../data/lists";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagUtils } from "../../ui/items/BagUtils";
import { EsystemType } from "../../ui/open/EsystemType";
import { ShopItemBase } from "./ShopItemBase";

/** Several things for one price, which stays the same however often they are bought. */
export class ShopGiftBagItem extends ShopItemBase.of("Shop/ShopGigfItem") {
  protected override draw(): void {
    super.draw();
    this.parts.title.text = this.shopCfg.giftName;
    BagUtils.bagInitCFG_1_Data(this.parts.list_show, pairsIn(this.shopCfg.goods));
  }

  protected override get nextPrice(): number {
    return this.price[1];
  }

  protected override onFree(event: TouchEvent): void {
    super.onFree(event);
    RedPointUtil.handleReqPointUpdate(EsystemType.Shop);
  }
}
