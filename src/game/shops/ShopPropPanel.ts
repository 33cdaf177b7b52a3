import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { proto } from "../../net/proto";
import { wholeRows } from "./NicheItem";
import { ShopTypeEnum } from "./ShopConsts";
import type { ShopPropItem } from "./ShopPropItem";
import { ShopUtil } from "./ShopUtil";

/** The goods that the shop always has. */
export class ShopPropPanel extends BaseSimpleView.of("Shop/ShopProp") {
  private goods: readonly proto.ShopGoodsStruct[] = [];

  override initSkin(): void {
    this.parts.list_show.setRenderer(this.drawItem, this);
  }

  override addEvent(): void {
    this.drawnOn("Shop_Update_Info");
  }

  override askServer(): void {
    ShopUtil.Ctrl.CS_ShopData(ShopTypeEnum.shop_prop);
  }

  draw(): void {
    this.goods = ShopUtil.Model.getTypeAry(ShopTypeEnum.shop_prop).toSorted((a, b) => a.goodsId - b.goodsId);
    this.parts.list_show.count = wholeRows(this.goods.length);
  }

  private drawItem(index: number, item: ShopPropItem): void {
    item.fill(index, this.goods[index]);
  }
}
