import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { Log } from "../../core/Log";
import { CoinUtils } from "../../core/text/CoinUtils";
import { CTextId } from "../../core/text/CTextId";
import { clockText } from "../../core/text/durations";
import { countDown } from "../../core/time/countDown";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn, pairsIn } from "../../data/lists";
import { CTimeLimitGift } from "../../data/tables";
import type { ItemClick } from "../../platform/kit/list/List";
import { HASTY_MS, root } from "../../platform/kit/Root";
import { confidantLook, heroLook, type Look, petLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { BagConsts } from "../../ui/items/BagConsts";
import { bagInitCFG_1_Data } from "../../ui/items/cells";
import { buyForMoney } from "../../ui/purchase/buyForMoney";
import { ON_ITS_WAY_MS } from "../../ui/targets/showTarget";
import { type GiftBag, isSoldOut, timeLeft } from "./LimitTimeGBModel";
import { LimitTimeGBUtil } from "./LimitTimeGBUtil";

/** The figure beside an offer, by the kind in `CTimeLimitGift.role`. */
const looks: Readonly<Record<number, (id: number) => Look>> = {
  1: (id) => heroLook(id),
  2: (id) => confidantLook(id),
  3: petLook,
};
const FIGURE_SCALE = 0.6;
/** The kind in `CTimeLimitGift.cost`; all others are real money. */
const FOR_GOLD = 1;

const picture = (name: string) => `ui://LimitTimeGiftBag/${name}`;

/** Offers made to this player alone, each for a short time. */
export class LimitTimeGBMainView extends BaseView.of("LimitTimeGiftBag/Main") {
  private figure: PersonFigure;
  private bags: readonly GiftBag[];
  private selected: GiftBag | undefined;
  private sel_index = 0;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_scene.parts.btn_spine, FIGURE_SCALE);
  }

  override addEvent(): void {
    this.onTaps({ list_tab: this.onTab, btn_buy: this.buy });
    this.drawnOn("LimitTime_Info_Update");
    this.onNotices({ Com_Close_Reward_View: this.takeAwaySoldOut });
  }

  override initData(): void {
    this.selected = undefined;
    this.sel_index = 0;
    // If the window opens by itself, a finger may still be tapping on what lay here.
    if (this.broughtAs) root.deafen(this.parts.btn_buy, HASTY_MS);
  }

  override askServer(): void {
    if (!LimitTimeGBUtil.Model.giftBagAry.length) LimitTimeGBUtil.Ctrl.CS_LimitPage();
  }

  /** The chosen bag stays chosen, whatever comes and goes around it. */
  draw(): void {
    const { list_tab } = this.parts;
    this.bags = LimitTimeGBUtil.Model.giftBagAry;
    const place = this.bags.findIndex(({ id }) => id === this.selected?.id);
    // A finger that is on its way to the button still means the bag that has just gone.
    if (this.selected && place < 0) root.deafen(this.parts.btn_buy, ON_ITS_WAY_MS);
    this.sel_index = place < 0 ? Math.max(0, this.sel_index - 1) : place;
    list_tab.show(this.bags, (tab, { baseId }) => {
      tab.title = CTimeLimitGift.take(baseId)?.giftName ?? "";
    });
    list_tab.selectedIndex = this.sel_index;
    list_tab.scrollToItem(this.sel_index);
    this.showBag();
  }

  private onTab({ index }: ItemClick): void {
    this.sel_index = index;
    this.showBag();
  }

  private showBag(): void {
    this.selected = this.bags[this.sel_index];
    const { selected, parts } = this;
    const row = CTimeLimitGift.take(selected?.baseId);
    if (!selected || !row) return;
    const [kind = 0, id = 0] = numbersIn(row.role);
    this.figure.show(looks[kind]?.(id) ?? null);
    parts.loader_title.url = picture(row.title);
    parts.loader_des.url = picture(row.introduce);
    bagInitCFG_1_Data(parts.list_reward, pairsIn(row.reward));
    this.showPrice(row);
    const isOver = timeLeft(selected) <= 0;
    this.pages.c1.selectedPage = isSoldOut(selected) ? "soldOut" : isOver ? "expired" : "onSale";
    parts.btn_buy.grayed = isOver && !isSoldOut(selected);
    this.showTime(selected);
  }

  private showTime(bag: GiftBag): void {
    countDown(this.parts.txt_time, App.TimerMgr.serverUnixtime + timeLeft(bag), {
      format: (seconds) => `禮包剩餘時間:${clockText(seconds)}`,
      over: () => {
        this.pages.c1.selectedPage = "expired";
      },
    });
  }

  private showPrice({ cost, commodityId }: Readonly<CTimeLimitGift>): void {
    const { btn_buy } = this.parts;
    const [kind, amount = 0] = numbersIn(cost);
    const isForGold = kind === FOR_GOLD;
    btn_buy.pages.price.selectedPage = isForGold ? "gold" : "money";
    btn_buy.icon = isForGold ? EuiUtils.getItemUrl(BagConsts.Gold_Coin) : "";
    btn_buy.title = isForGold ? String(amount) : `${CoinUtils.getRealMoney(commodityId, true)}即可購買`;
  }

  private buy(): void {
    const { selected } = this;
    const row = CTimeLimitGift.take(selected?.baseId);
    if (!selected || !row || isSoldOut(selected) || root.isHasty) return;
    if (timeLeft(selected) <= 0) {
      App.TipsMgr.ScaleTips(App.LangMgr.format(CTextId.cId_490002));
      return;
    }
    const { Ctrl } = LimitTimeGBUtil;
    const { id } = selected;
    const { commodityId } = row;
    const [kind, amount = 0] = numbersIn(row.cost);
    if (kind !== FOR_GOLD) {
      if (App.isOperator()) Log.log("===限时礼包sdk购买==========", commodityId);
      buyForMoney(commodityId, () => Ctrl.payDirectly(id), id);
    } else if (EuiUtils.costJudgeJump([[BagConsts.Gold_Coin, amount]], true)) Ctrl.CS_BuyLimitPage(id);
  }

  private takeAwaySoldOut(): void {
    LimitTimeGBUtil.Model.remove(isSoldOut);
    if (LimitTimeGBUtil.allGBIsOutDate()) this.hide();
    else this.draw();
  }
}
