import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { SoundConst } from "../../core/sound/SoundConst";
import { CTextId } from "../../core/text/CTextId";
import { settings } from "../../data/settings";
import type { Component } from "../../platform/kit/Component";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens, tween } from "../../platform/time/Tween";
import { SECOND_MS } from "../../platform/time/units";
import { drawBadges, hangBadge } from "../../ui/badge/news";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { BottomPanel } from "../buildings/BottomPanel";
import { ShopTypeEnum } from "../shops/ShopConsts";
import { HarbourLife } from "./HarbourLife";
import { type OrderItem, timeLeftOf } from "./OrderItem";
import { MissionState, type Order, OrderState } from "./OrderModel";
import { OrderUtil } from "./OrderUtil";

const FADE_MS = 200;
const { cId_407052: NOT_LOADED, cId_407067: LOADED } = CTextId;

const isOpen = (shipId: number) => App.SysOpenMgr.checkIsOpen(shipId).val;

/** The harbour in the evening. Each of three berths has an order, a ship at sea, or one that has come home. */
export class OrderMainView extends BottomPanel.of("Order/Main") {
  static ins: OrderMainView;

  readonly sysIdAry = OrderUtil.orderSysIdAry;
  /** The tab that was chosen last. A tap on a locked one leads back to it. */
  selTabIndex: number;
  private life: HarbourLife;
  private finger: MovieClipBase | null;

  protected override get place(): 2 {
    return 2;
  }

  protected override get table(): KitPart {
    return this.parts.table;
  }

  override initSkin(): void {
    OrderMainView.ins = this;
    this.life = new HarbourLife(this.parts.harbour.parts);
    for (const [index, tab] of this.tabs.entries()) {
      const shipId = this.sysIdAry[index] ?? 0;
      hangBadge(tab, () => OrderUtil.Model.getOrderInfo(shipId)?.state === OrderState.back);
    }
  }

  private get tabs() {
    const { btn_page_0, btn_page_1, btn_page_2 } = this.parts;
    return [btn_page_0, btn_page_1, btn_page_2];
  }

  /** The id of the berth that shows. */
  get showSelId(): number {
    return this.sysIdAry[this.pages.c1.selectedIndex] ?? 0;
  }
  private get order(): Order | undefined {
    return isOpen(this.showSelId) ? OrderUtil.Model.getOrderInfo(this.showSelId) : undefined;
  }

  override addEvent(): void {
    this.onTaps({
      btn_page_0: () => this.onTab(0),
      btn_page_1: () => this.onTab(1),
      btn_page_2: () => this.onTab(2),
      btn_get: this.takeReward,
      btn_trade: this.setSail,
      btn_update: this.exchange,
      btn_shop: () => App.ViewMgr.openPanel("ShopExchagenView", [ShopTypeEnum.SHOP_Order]),
    });
    this.onPages({ c1: this.selOrderUI });
    this.onNotices({
      Order_Info_Update: this.onOrders,
      Order_Update_NewOne: this.onExchanged,
      UPDATE_SYSTEM_OPEN: this.onUnlocked,
    });
  }

  override initData(): void {
    const { list_show, harbour } = this.parts;
    this.pages.c1.selectedIndex = this.selTabIndex = 0;
    list_show.count = 0;
    this.showLocks();
    this.selOrderUI();
    this.life.start();
    harbour.alpha = 0;
    this.showHarbour();
    this.addTimer(SECOND_MS, -1, this.onSecond, this);
    RedPointUtil.handleReqPointUpdate(EsystemType.Order_1);
    OrderUtil.playVoice(OrderUtil.voice_normal_ary);
  }

  override askServer(): void {
    OrderUtil.Ctrl.CS_ShipOrderList();
  }

  override onResize(): void {
    super.onResize();
    this.life.fit();
  }

  override hide(): void {
    if (this.isShowing) this.showTown();
    super.hide();
  }

  override onDispose(): void {
    stopTweens(this.parts.harbour);
    this.isTownHidden = false;
    this.life.stop();
    this.point(false);
    // If the player has taken the last reward, the badge has to go.
    const feature = EsystemType.Order_1;
    if (RedPointUtil.getPoinFlagBySysId(feature)) RedPointUtil.handleReqPointUpdate(feature);
  }

  // --- the harbour, and the town behind it ---

  protected override onUp(): void {
    this.isTownHidden = this.parts.harbour.visible;
  }

  private showHarbour(): void {
    this.fadeTo(1);
  }

  /** Uncovers the town above the table, where the player gets the goods. */
  showTown(): void {
    this.isTownHidden = false;
    this.fadeTo(0);
  }

  private fadeTo(alpha: 0 | 1): void {
    const { harbour, group_up } = this.parts;
    stopTweens(harbour);
    harbour.visible = true;
    group_up.visible = alpha === 1;
    tween<Component>(harbour)
      .to({ alpha }, FADE_MS)
      .call(() => {
        harbour.visible = alpha === 1;
        if (this.isTweenEnd) this.isTownHidden = harbour.visible;
      });
  }

  /** While the harbour covers the town, the town isn't drawn. */
  private set isTownHidden(value: boolean) {
    if (value === this.isFullScene) return;
    if (value) {
      this.isFullScene = true;
      App.ViewMgr.pushFullView(this);
    } else {
      App.ViewMgr.popFullView(this);
      this.isFullScene = false;
    }
  }

  // --- berths ---

  private showLocks(): void {
    for (const [index, tab] of this.tabs.entries()) {
      tab.pages.c1.selectedPage = isOpen(this.sysIdAry[index] ?? 0) ? "open" : "locked";
    }
  }

  private onUnlocked(): void {
    this.showLocks();
    const isNew = this.sysIdAry.some((id) => isOpen(id) && !OrderUtil.Model.getOrderInfo(id));
    if (isNew) this.askServer();
  }

  private onTab(index: number): void {
    this.showHarbour();
    if (!App.SysOpenMgr.checkIsOpen(this.sysIdAry[index] ?? 0, true).val) {
      this.pages.c1.selectedIndex = this.selTabIndex;
      return;
    }
    this.selTabIndex = index;
  }

  private pageAt(index: number): OrderItem | null {
    return this.parts.list_show.rowAt(index);
  }
  private get page(): OrderItem | null {
    return this.pageAt(this.pages.c1.selectedIndex);
  }

  private onOrders(): void {
    this.parts.list_show.show(this.sysIdAry, (page, shipId) => page.show(shipId));
    drawBadges();
    this.selOrderUI();
  }

  private onExchanged(order: Order): void {
    this.pageAt(this.sysIdAry.indexOf(order.shipId))?.exchange(order);
    this.selOrderUI();
  }

  private onSecond(): void {
    for (const index of this.sysIdAry.keys()) this.pageAt(index)?.showTime();
    this.showTime();
  }

  private showTime(): void {
    const { order } = this;
    if (order) this.parts.txt_time.text = timeLeftOf(order);
  }

  /** Draws everything around the page of the berth that shows. */
  private selOrderUI(): void {
    const { order, pages, parts } = this;
    this.life.show(this.showSelId, order);
    this.point(false);
    pages.c3.selectedPage = "collecting";
    if (!order) {
      pages.c2.selectedPage = "locked";
      return;
    }
    if (order.state === OrderState.sailing) {
      pages.c2.selectedPage = "sailing";
      return;
    }
    const { state, updateCount } = order;
    const canSail = OrderUtil.canSail(order.shipId);
    pages.c2.selectedPage = "order";
    pages.c3.selectedIndex = state === OrderState.collecting ? 0 : state === OrderState.back ? 1 : 2;
    parts.btn_update.title = `刷新:${updateCount}/${settings.orderRefreshes}`;
    parts.btn_update.enabled = updateCount > 0;
    parts.btn_trade.grayed = !canSail;
    this.showTime();
    this.point(canSail || state === OrderState.back);
  }

  /** Lets a finger point at the button that comes next, or removes it. */
  private point(isOn: boolean): void {
    if (this.finger) PoolMgr.recover(this.finger);
    this.finger = null;
    if (!isOn) return;
    App.GuideMgr?.cleanGuide();
    this.finger = PoolMgr.create(MovieClipBase, "OrderMainView");
    this.finger.setXY(-40, 0);
    this.finger.playMcByName("guide", true, -1);
    this.parts.btn_finger.addChild(this.finger);
  }

  // --- what can be done ---

  private takeReward(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    if (!this.order) return;
    OrderUtil.Ctrl.CS_GetReward(this.showSelId);
    OrderUtil.playVoice(OrderUtil.voice_get_ary);
  }

  private setSail(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    if (!this.order) return;
    if (!OrderUtil.allTaskIsFinish(this.showSelId)) {
      App.TipsMgr.ScaleTips(App.LangMgr.format(NOT_LOADED));
      return;
    }
    OrderUtil.playVoice(OrderUtil.voice_trade_ary);
    OrderUtil.Ctrl.CS_Trade(this.showSelId);
  }

  private exchange(): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const { order, page } = this;
    if (!order || order.updateCount <= 0 || !page?.isMoveFinish) return;
    const { shipId } = order;
    if (!OrderUtil.allTaskIsFinish(shipId)) this.sendAway(shipId);
    else App.AlertMgr.show(App.LangMgr.format(LOADED), "提示", () => this.sendAway(shipId));
  }

  private sendAway(shipId: number): void {
    const { btn_update } = this.parts;
    if (btn_update.getTransition("t0")?.playing) return;
    btn_update.playTransition("t0", { onEnd: () => OrderUtil.Ctrl.CS_UpdateOrder(shipId), owner: this });
  }

  // --- for the guide ---

  /** The row of a kind of goods that the first berth still waits for. */
  guildGetBtn(index: number): KitPart | null {
    const goods = OrderUtil.Model.getOrderInfo(this.sysIdAry[0] ?? 0)?.orderMissionList ?? [];
    const missing = goods.flatMap(({ state }, i) => (state === MissionState.fulfilled ? [] : [i]));
    return this.pageAt(0)?.rowAt(missing[index] ?? -1) ?? null;
  }
}
