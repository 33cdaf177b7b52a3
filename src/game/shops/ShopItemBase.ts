import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { Log } from "../../core/Log";
import { CTextId } from "../../core/text/CTextId";
import { BaseItemView } from "../../core/view/BaseItemView";
import { type Skin, skinned } from "../../core/view/skin";
import { pairIn } from "../../data/lists";
import { CItem, CShop } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { Button } from "../../platform/kit/Button";
import type { Controller } from "../../platform/kit/Controller";
import type { KitPart } from "../../platform/kit/KitObject";
import { HASTY_MS, root } from "../../platform/kit/Root";
import type { TextField } from "../../platform/text/TextField";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { unitPrice } from "../bag/prices";
import { ShopUtil } from "./ShopUtil";

type State = "unlimited" | "limited" | "soldOut" | "locked" | "empty";

const SWING = [-6, 6, -3, 0];
const SWING_MS = 110;

const stateOf = (left: number): State => (left < 0 ? "unlimited" : left ? "limited" : "soldOut");

interface Priced {
  readonly btn_buy: Button;
  readonly btn_free: Button;
  readonly txt_des: TextField;
}

/** Goods with their price. */
export abstract class ShopItemBase extends BaseItemView {
  static override of<S extends Skin>(skin: S) {
    return skinned(ShopItemBase, skin);
  }

  protected goods: proto.ShopGoodsStruct;
  protected shopCfg: Readonly<CShop>;
  /** The goods and their number as they were drawn last. */
  private shown: readonly [goodsId: number, left: number] = [0, 0];
  /** The last tap bought nothing, since an earlier purchase was still on its way. */
  private hasTappedOn = false;

  override get parts(): Priced {
    return super.parts as Priced;
  }
  override get pages(): { readonly c1: Controller<State> } {
    return super.pages as { c1: Controller<State> };
  }

  override addEvent(): void {
    EventMgr.addClick(this.buyArea, this.onBuy, this);
    EventMgr.addClick(this.parts.btn_free, this.onFree, this);
  }

  /** The part that buys when it is tapped. */
  protected get buyArea(): KitPart {
    return this.parts.btn_buy;
  }

  set itemData(goods: proto.ShopGoodsStruct) {
    const row = CShop.take(goods.goodsId);
    this.visible = !!row;
    if (!row) {
      Log.warn(`==配置表有問題==${goods.goodsId}`);
      return;
    }
    const [id, left] = this.shown;
    const { btn_buy } = this.parts;
    const price = btn_buy.title;
    this.goods = goods;
    this.shopCfg = row;
    this.shown = [goods.goodsId, goods.leftBuyTime];
    this.draw();
    if (id !== goods.goodsId) {
      this.rest();
      return;
    }
    if (left > goods.leftBuyTime) this.showSold();
    // A player who has kept tapping hasn't read the new price yet.
    if (this.hasTappedOn && price !== btn_buy.title) root.deafen(btn_buy, HASTY_MS);
  }

  protected draw(): void {
    const { goods, parts } = this;
    const state = stateOf(goods.leftBuyTime);
    const [coin, base] = this.price;
    this.pages.c1.selectedPage = state;
    parts.txt_des.text = ShopUtil.limitDes(goods.goodsId) + goods.leftBuyTime;
    parts.btn_free.visible = state === "limited" && base <= 0;
    parts.btn_buy.visible = !parts.btn_free.visible;
    parts.btn_buy.icon = EuiUtils.getItemUrl(coin);
    parts.btn_buy.title = String(this.nextPrice);
  }

  /** The price of the first piece. Later ones may cost more, which the server checks. */
  protected get price() {
    return pairIn(this.shopCfg.price);
  }

  protected get nextPrice(): number {
    return unitPrice(this.shopCfg, this.goods.leftBuyTime);
  }

  /** Whether the player can pay. With `show`, one who can't is led to where the currency comes from. */
  protected judgeIsEnough(show = false): boolean {
    const { price } = this;
    if (!CItem.take(price[0])) {
      Log.warn(`${price[0]}配置錯誤`);
      return false;
    }
    return EuiUtils.costJudgeJump([price], show);
  }

  protected judgeVip(): boolean {
    if (App.roleData.vip >= this.shopCfg.vipLv) return true;
    const toRecharge = () => App.ViewMgr.openPanel("RechargeMainView");
    App.AlertMgr.show(App.LangMgr.format(CTextId.cId_444001), "提示", toRecharge);
    return false;
  }

  protected buy(): void {
    if (root.isHasty) return;
    if (this.judgeIsEnough(true) && this.judgeVip())
      this.hasTappedOn = !ShopUtil.Ctrl.CS_BuyGoods(this.goods.goodsId, 1);
  }

  private onBuy(): void {
    if (this.goods.leftBuyTime) this.buy();
  }

  protected onFree(event: TouchEvent): void {
    event.stop();
    ShopUtil.Ctrl.CS_BuyGoods(this.goods.goodsId, 1);
  }

  /** The price tag swings on its cords. */
  protected showSold(): void {
    this.rest();
    const swing = tween<KitPart>(this.parts.btn_buy);
    for (const rotation of SWING) swing.to({ rotation }, SWING_MS, "sineInOut");
  }

  protected rest(): void {
    stopTweens(this.parts.btn_buy);
    this.parts.btn_buy.rotation = 0;
  }
}
