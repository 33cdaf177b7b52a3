import { App } from "../../core/App";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import type { Button } from "../../platform/kit/Button";
import type { ItemClick } from "../../platform/kit/list/List";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import type { ResCostComp } from "../../ui/widgets/ResCostComp";
import { coinIds, productCoins, ShopTypeEnum, shopTypeNames } from "./ShopConsts";
import type { ShopExchangeItem } from "./ShopExchangeItem";
import { ShopKeeper } from "./ShopKeeper";
import { ShopUtil } from "./ShopUtil";

const coinsOf = (kind: ShopTypeEnum): readonly number[] =>
  kind === ShopTypeEnum.SHOP_Order ? productCoins : [coinIds[kind] ?? 0];

/** Where players spend what a feature pays them with. Its parameter is the kind of shop; without one the last stays. */
export class ShopExchagenView extends BaseView.of("Shop/ShopExchangeView") {
  override extraParams: [kind?: ShopTypeEnum];
  private keeper: ShopKeeper;
  private currentType = ShopTypeEnum.SHOP_MOVEHOUSE;
  private currentList: readonly proto.ShopGoodsStruct[];
  private showCostAry: readonly number[];

  override initSkin(): void {
    this.keeper = new ShopKeeper(this);
    const { list_tab, list, list_cost } = this.parts;
    list_tab.setRenderer(this.drawTab, this);
    list.setRenderer(this.drawItem, this);
    list_cost.setRenderer(this.drawCost, this);
  }

  override addEvent(): void {
    this.onTaps({ list_tab: this.onTab });
    this.drawnOn("Shop_Update_Info");
    this.onNotices({ Bag_BuyView_BuySucceed: this.onBuying });
  }

  override initData(): void {
    [this.currentType = this.currentType] = this.extraParams;
  }

  override askServer(): void {
    ShopUtil.Ctrl.CS_ShopData(this.currentType);
  }

  draw(): void {
    const { currentType, parts } = this;
    const tab = shopTypeNames.findIndex(({ type }) => type === currentType);
    parts.list_tab.count = shopTypeNames.length;
    parts.list_tab.selectedIndex = tab;
    parts.list_tab.scrollToItem(tab);
    this.setTitleStr(shopTypeNames[tab]?.name ?? "");
    this.keeper.show(shopTypeNames[tab]?.keeper ?? "");
    this.currentList = ShopUtil.Model.getTypeAry(currentType);
    parts.list.count = this.currentList.length;
    this.showCostAry = coinsOf(currentType);
    parts.list_cost.count = this.showCostAry.length;
  }

  private drawTab(index: number, tab: Button): void {
    tab.title = shopTypeNames[index]?.name ?? "";
  }

  private drawItem(index: number, item: ShopExchangeItem): void {
    const goods = this.currentList[index];
    if (!goods) return;
    item.column = index;
    item.itemData = goods;
  }

  private drawCost(index: number, purse: ResCostComp): void {
    purse.setBagResInfo(this.showCostAry[index] ?? 0);
  }

  private onTab({ index }: ItemClick): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    this.currentType = shopTypeNames[index]?.type ?? this.currentType;
    this.parts.list.scrollPane.scrollToTop();
    this.askAndDraw();
  }

  /** The goods may be all that the badge of the war stood for. */
  private onBuying(): void {
    if (this.currentType === ShopTypeEnum.SHOP_GUILDWAR)
      RedPointUtil.handleReqPointUpdate(EsystemType.BusinessWar);
  }
}
