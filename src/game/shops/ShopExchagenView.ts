import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { CShop } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { ItemClick } from "../../platform/kit/list/List";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { GuildUtils } from "../guild/GuildUtils";
import { wholeRows } from "./NicheItem";
import { coinIds, productCoins, ShopTypeEnum, shopTypeNames } from "./ShopConsts";
import type { ShopExchangeItem } from "./ShopExchangeItem";
import { ShopKeeper } from "./ShopKeeper";
import { ShopUtil } from "./ShopUtil";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The exchange shop turns to another kind. */
    SHOP_EXCHANGE: ShopTypeEnum;
  }
}

const coinsOf = (kind: ShopTypeEnum): readonly number[] =>
  kind === ShopTypeEnum.SHOP_Order ? productCoins : [coinIds[kind] ?? 0];

/** The shelves of the guild's shop, by their tabs. */
const shelves = { goods: 1, materials: 2, monthly: 3 } as const;

/** The shops for the coins of features. The parameter is the kind of shop; without it, the last one shows again. */
export class ShopExchagenView extends BaseView.of("Shop/ShopExchangeView") {
  override extraParams: [kind?: ShopTypeEnum];
  private keeper: ShopKeeper;
  private currentType = ShopTypeEnum.SHOP_MOVEHOUSE;
  private currentList: readonly proto.ShopGoodsStruct[];

  override initSkin(): void {
    this.keeper = new ShopKeeper(this);
    const { list_tab, list } = this.parts;
    list_tab.show(shopTypeNames, (tab, { name }) => {
      tab.title = name;
    });
    list.setRenderer(this.drawItem, this);
  }

  override addEvent(): void {
    this.onTaps({
      list_tab: ({ index }: ItemClick) => this.turnTo(shopTypeNames[index]?.type ?? this.currentType),
      btn_all: () => App.ViewMgr.openPanel("ShopDoExchangeView", [this.currentType]),
    });
    this.onPages({ c_sort: this.drawSoon });
    this.drawnOn("Shop_Update_Info");
    this.onNotices({ Bag_BuyView_BuySucceed: this.onBuying, SHOP_EXCHANGE: this.turnTo });
  }

  override initData(): void {
    this.pages.c_sort.selectedPage = "goods";
    [this.currentType = this.currentType] = this.extraParams;
    this.showTab();
  }

  override askServer(): void {
    ShopUtil.Ctrl.CS_ShopData(this.currentType);
  }

  private showTab(): void {
    const { list_tab } = this.parts;
    const tab = shopTypeNames.findIndex(({ type }) => type === this.currentType);
    list_tab.selectedIndex = tab;
    // Keeps the tabs on both sides in sight, too.
    for (const index of [tab - 1, tab + 1, tab]) list_tab.scrollToItem(index);
  }

  draw(): void {
    const { currentType, parts } = this;
    const { name = "", keeper = "" } = shopTypeNames.find(({ type }) => type === currentType) ?? {};
    this.setTitleStr(name);
    this.keeper.show(keeper);
    this.pages.c_setTab.selectedPage = currentType === ShopTypeEnum.SHOP_GUILD ? "sorted" : "all";
    this.currentList = ShopUtil.Model.getTypeAry(currentType).filter(({ goodsId }) =>
      this.isOnShelf(goodsId),
    );
    parts.list.count = wholeRows(this.currentList.length);
    const coins = coinsOf(currentType);
    parts.list_cost.show(coins, (purse, coin) => {
      purse.isInFull = coins.length === 1;
      purse.setBagResInfo(coin);
    });
  }

  /** Goods that the guild can't have for a long time yet aren't shown. */
  private isOnShelf(goodsId: number): boolean {
    if (this.currentType !== ShopTypeEnum.SHOP_GUILD) return true;
    const { subType = 0, preGroupLv = 0 } = CShop.take(goodsId) ?? {};
    const shelf = shelves[this.pages.c_sort.selectedPage];
    return subType === shelf && preGroupLv <= Math.max(0, GuildUtils.getMyGuildLvl());
  }

  private drawItem(index: number, item: ShopExchangeItem): void {
    item.fill(index, this.currentList[index]);
  }

  private turnTo(kind: ShopTypeEnum): void {
    this.currentType = kind;
    this.showTab();
    this.askAndDraw();
  }

  override onFresh(): void {
    this.parts.list.scrollPane.scrollToTop();
  }

  /** The badge of the war may have stood only for what was just bought. */
  private onBuying(): void {
    if (this.currentType === ShopTypeEnum.SHOP_GUILDWAR)
      RedPointUtil.handleReqPointUpdate(EsystemType.BusinessWar);
  }
}
