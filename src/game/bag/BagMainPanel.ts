import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { ItemClick } from "../../platform/kit/list/List";
import { BagConsts } from "../../ui/items/BagConsts";
import type { BagData } from "../../ui/items/BagData";
import { BagDataMgr } from "../../ui/items/BagDataMgr";
import { BagUtils } from "../../ui/items/BagUtils";
import { MainDownIconEnum } from "../../ui/jump/MainDownIconEnum";
import { MainUtils } from "../main/MainUtils";
import { drawItem } from "./drawItem";

enum Tab {
  items,
  /** This tab is always empty. */
  other,
  crafting,
}

/** The player's items, and what can be made of them. Parameter: the tab to open. */
export class BagMainPanel extends BaseView.of("Bag/BagMainPanel") {
  /** Set by the mine before it opens the bag. The bag's way back then leads to the mine. */
  static tagFrom = "";

  override extraParams: [tab?: Tab];
  private records: readonly BagData[] = [];

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
  }

  override addEvent(): void {
    this.onTaps({ bagList: this.onItem, btn_add: this.onAddGold, btn_back: this.goBack });
    this.onPages({ ctr_tab: this.showItems });
    this.onNotices({
      UPDATE_ITEM: this.showItems,
      UPDATE_ROLE_SILVER: this.showMoney,
      UPDATE_ROLE_GOLD: this.showMoney,
      BAG_UPDATE_REDPOINT: this.showRedPoint,
    });
  }

  override initData(): void {
    // A source of goods gives the tab as text.
    const tab = Number(this.extraParams[0] ?? Tab.items);
    this.tabs.selectedIndex = tab > Tab.crafting ? Tab.items : tab;
    this.showItems();
    this.showMoney();
    this.showRedPoint();
    MainUtils.closeMainPendant();
  }

  override onDispose(): void {
    BagMainPanel.tagFrom = "";
  }

  private get tabs() {
    return this.pages.ctr_tab;
  }

  private get tab(): Tab {
    return this.tabs.selectedIndex;
  }

  private showItems(): void {
    const { bagList, noItem } = this.parts;
    this.records = this.tab === Tab.items ? BagUtils.getBagList() : [];
    bagList.show(this.records, drawItem);
    noItem.visible = this.tab !== Tab.crafting && !this.records.length;
  }

  private onItem({ index }: ItemClick): void {
    App.ViewMgr.openPanel("BagDetailView", [this.records[index]]);
  }

  private showMoney(): void {
    const { silver, gold } = App.roleData;
    this.parts.txt_silver.text = EuiUtils.overLength(silver);
    this.parts.txt_gold.text = EuiUtils.overLength(gold);
  }

  private showRedPoint(): void {
    EuiUtils.showRedPoint(this.parts.btn_comp, BagDataMgr.getInstance().compRedPoint);
  }

  private onAddGold(): void {
    EuiUtils.leadToMore(BagConsts.Gold_Coin);
  }

  private goBack(): void {
    const { tagFrom } = BagMainPanel;
    this.sendNotification("OPEN_MAIN_DOWN_ICON", MainDownIconEnum.STORE);
    if (!tagFrom) return;
    App.ViewMgr.openPanel("DigMineMainView");
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
  }
}
