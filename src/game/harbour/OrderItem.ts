import { App } from "../../core/App";
import { clockText } from "../../core/text/durations";
import { BaseItemView } from "../../core/view/BaseItemView";
import { Effect } from "../../engine/avatar/Effect";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens, tween } from "../../platform/time/Tween";
import { type Order, OrderState } from "./OrderModel";
import { OrderNormalItem } from "./OrderNormalItem";
import { OrderUtil } from "./OrderUtil";

const LEAVE_MS = 200;
const DROP_MS = 300;

/** How long a ship is still at sea, never below zero. */
export const timeLeftOf = ({ endTime }: Order): string =>
  clockText(Math.max(0, endTime - App.TimerMgr.serverUnixTimeSec));

/** The page of one berth: its order, its ship at sea, or why nothing lands there yet. */
export class OrderItem extends BaseItemView.of("Order/OrderItem") {
  private shipId: number;
  private goods: OrderNormalItem;
  /** The goods of an exchanged order, while they drop into the place of the old ones. */
  private newGoods: OrderNormalItem | null = null;
  private ship: Effect | null = null;

  override initSkin(): void {
    this.goods = this.parts.comp_goods.parts.item_normal;
  }

  override addEvent(): void {
    this.ship = this.parts.btn_effect.addChild(new Effect());
    this.ship.loadEffect("ui047");
  }

  override onDispose(): void {
    this.ship?.dispose();
    this.ship = null;
    this.dropNew();
  }

  /** False while the goods of an exchanged order still drop into their place. */
  get isMoveFinish(): boolean {
    return !this.newGoods;
  }

  private get order(): Order | undefined {
    return OrderUtil.Model.getOrderInfo(this.shipId);
  }

  show(shipId: number): void {
    this.shipId = shipId;
    const { order } = this;
    const { val, msg = "" } = App.SysOpenMgr.checkIsOpen(shipId, true, true);
    if (!val || !order) {
      this.pages.c2.selectedPage = "locked";
      this.parts.txt_lockTitle.text = msg;
      return;
    }
    this.pages.c2.selectedPage = order.state === OrderState.sailing ? "sailing" : "order";
    (this.newGoods ?? this.goods).showOrder(order);
    this.showTime();
  }

  showTime(): void {
    const { order } = this;
    if (order) this.parts.txt_tradeTime.text = timeLeftOf(order);
  }

  /** The old goods are carried off, the new ones let down. */
  exchange(order: Order): void {
    if (order.shipId !== this.shipId) return;
    if (this.newGoods) {
      this.newGoods.showOrder(order);
      return;
    }
    const old = this.goods;
    const fresh = OrderNormalItem.make();
    this.newGoods = fresh;
    fresh.setSize(old.width, old.height);
    fresh.setXY(0, -old.height);
    fresh.showOrder(order);
    this.parts.comp_goods.addChild(fresh);
    tween<OrderNormalItem>(old).to({ x: -old.width }, LEAVE_MS);
    tween<OrderNormalItem>(fresh)
      .wait(LEAVE_MS)
      .to({ y: 0 }, DROP_MS, "elasticInOut")
      .call(() => {
        fresh.name = old.name;
        this.goods = fresh;
        this.newGoods = null;
        old.dispose();
      });
  }

  rowAt(index: number): KitPart | null {
    return this.goods.parts.list_show.rowAt(index);
  }

  private dropNew(): void {
    const { goods, newGoods } = this;
    if (!newGoods) return;
    stopTweens(goods);
    stopTweens(newGoods);
    goods.x = 0;
    newGoods.dispose();
    this.newGoods = null;
  }
}
