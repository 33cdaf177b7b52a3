import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { pairIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CShop, CSkin } from "../../data/tables";
import type { proto } from "../../net/proto";
import { root } from "../../platform/kit/Root";
import { FigureStand } from "../../ui/figures/FigureStand";
import { ShopTypeEnum } from "../shops/ShopConsts";
import { ShopUtil } from "../shops/ShopUtil";
import { skinOfGoods, wearerOf } from "./senateSkins";

/** Height of the scene above the desk, on a screen of the usual height. */
const ROOM = 957;

/** One skin of the senate's shop. Parameters: the skin and the goods. */
export class SenateExchangeSkinView extends BaseView.of("Senate/SenateExchangeSkinView") {
  static override sample(): unknown[] {
    const row = rowsOf(CShop).find(({ type }) => type === ShopTypeEnum.SHOP_SENATE);
    return row ? [skinOfGoods(row.id)?.id, { goodsId: row.id, leftBuyTime: row.quota }] : [];
  }

  override extraParams: [skinId: number, goods: proto.ShopGoodsStruct];
  private stand: FigureStand;

  override initSkin(): void {
    this.stand = new FigureStand(this.parts.frame, ROOM);
  }

  override addEvent(): void {
    this.onTaps({ btn_exchange: this.exchange, btn_show: () => App.TipsMgr.ErrorInfo("暂未开放") });
    this.drawnOn("Shop_Update_Info");
  }

  override initData(): void {
    const [skinId, { goodsId }] = this.extraParams;
    const { txt_skinName, txt_beauName, loader_quality, cost } = this.parts;
    const skin = CSkin.take(skinId);
    const wearer = wearerOf(skinId);
    txt_skinName.text = skin?.skinName ?? "";
    txt_beauName.text = wearer?.beautyName ?? "";
    loader_quality.url = wearer ? PathConfig.getTypeQuatilyBg(wearer.quality) : "";
    cost.setBagResInfo(...pairIn(CShop.take(goodsId)?.price));
    this.stand.show(skin ? { model: skin.model } : null);
  }

  override askServer(): void {
    ShopUtil.Ctrl.CS_ShopData(ShopTypeEnum.SHOP_SENATE);
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  /** The goods as the shop knows them now: its list may be newer than the parameter. */
  private get goods(): proto.ShopGoodsStruct {
    const [, goods] = this.extraParams;
    return ShopUtil.Model.getItemInfo(goods.goodsId) ?? goods;
  }

  draw(): void {
    const { leftBuyTime } = this.goods;
    this.parts.txt_limitNum.text = leftBuyTime < 0 ? "" : String(leftBuyTime);
    this.parts.btn_exchange.enabled = leftBuyTime !== 0;
  }

  private exchange(): void {
    if (root.isHasty) return;
    const { cost } = this.parts;
    if (cost.isEnough) ShopUtil.Ctrl.CS_BuyGoods(this.goods.goodsId, 1);
    else cost.showTips();
  }
}
