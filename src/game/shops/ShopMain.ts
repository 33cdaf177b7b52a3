import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { PanelStack } from "../../core/view/PanelStack";
import { hangBadge } from "../../ui/badge/news";
import { BagConsts } from "../../ui/items/BagConsts";
import { EsystemType } from "../../ui/open/EsystemType";
import { ShopTypeEnum } from "./ShopConsts";
import { ShopGiftBagPanel } from "./ShopGiftBagPanel";
import { ShopKeeper } from "./ShopKeeper";
import { ShopPropPanel } from "./ShopPropPanel";
import { ShopUtil } from "./ShopUtil";

const tabs = [
  { title: "道具", cls: ShopPropPanel },
  { title: "禮包", cls: ShopGiftBagPanel },
];
const GIFT_BAGS = 1;
const KEEPER = "GYZY_QY_npc1";

/** The merchant's shop. Its parameter is the tab. */
export class ShopMain extends BaseView.of("Shop/Main") {
  override extraParams: [tab?: number];
  private keeper: ShopKeeper;
  private pageStack: PanelStack | undefined;

  override initSkin(): void {
    this.keeper = new ShopKeeper(this);
  }

  override initData(): void {
    const [chosen = GIFT_BAGS] = this.extraParams;
    const { list_tab, comp_stack, comp_coin_0, comp_coin_1 } = this.parts;
    list_tab.show(tabs, (tab, { title }, index) => {
      tab.title = title;
      if (index === GIFT_BAGS) hangBadge(tab, EsystemType.Shop);
    });
    list_tab.selectedIndex = chosen;
    this.pageStack = new PanelStack(comp_stack, list_tab, tabs);
    comp_coin_0.setBagResInfo(BagConsts.Sliver_Coin);
    comp_coin_1.setBagResInfo(BagConsts.Gold_Coin);
    this.keeper.show(KEEPER);
    App.SoundMgr.playBg("bgm-shop", this.clsName);
  }

  /** Asks early, so that the goods are there when their tab is tapped. */
  override askServer(): void {
    ShopUtil.Ctrl.CS_ShopData(ShopTypeEnum.shop_prop);
  }

  override onDispose(): void {
    this.pageStack?.dispose();
    this.pageStack = undefined;
  }
}
