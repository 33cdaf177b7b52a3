import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { pairIn } from "../../data/lists";
import { CShop } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { ItemClick } from "../../platform/kit/list/List";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { BagConsts } from "../../ui/items/BagConsts";
import { ShopTypeEnum } from "../shops/ShopConsts";
import { ShopUtil } from "../shops/ShopUtil";
import { skinOfGoods } from "./senateSkins";

type Goods = proto.ShopGoodsStruct;

const { SHOP_SENATE } = ShopTypeEnum;
/** Small enough to leave room for umbrellas. */
const FIGURE_SCALE = 0.44;

/** The senate's shop: skins for confidants, for the coins of the senate. */
export class SenateShopView extends BaseView.of("Senate/SenateShopView") {
  private currentList: readonly Goods[];

  override addEvent(): void {
    this.onTaps({ list: this.onSkin });
    this.drawnOn("Shop_Update_Info");
  }

  override initData(): void {
    this.parts.yuanlaoMoney.setBagResInfo(BagConsts.SENATE_MONEY);
  }

  override askServer(): void {
    ShopUtil.Ctrl.CS_ShopData(SHOP_SENATE);
  }

  draw(): void {
    this.currentList = ShopUtil.Model.getTypeAry(SHOP_SENATE);
    this.parts.list.show(this.currentList, (item, goods) => item.setData(goods));
  }

  private onSkin({ index }: ItemClick): void {
    const goods = this.currentList[index];
    const skin = goods && skinOfGoods(goods.goodsId);
    if (skin) App.ViewMgr.openPanel("SenateExchangeSkinView", [skin.id, goods]);
  }
}

export class SenateSkinItem extends BaseItemView.of("Senate/skinItem") {
  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.loadAvator, FIGURE_SCALE);
  }

  setData({ goodsId }: Goods): void {
    const skin = skinOfGoods(goodsId);
    this.figure.show(skin ? { model: skin.model } : null);
    const { title, txt_price, loader_price } = this.parts;
    const [itemId, price] = pairIn(CShop.take(goodsId)?.price);
    title.text = skin?.skinName ?? "";
    txt_price.text = skin ? `${price}` : "";
    loader_price.url = skin ? EuiUtils.getItemUrl(itemId) : "";
  }
}
