import { App } from "../../core/App";
import { CTextId } from "../../core/text/CTextId";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import { CBuildingBasic } from "../../data/tables";
import { clearBottom } from "./BottomPanel";
import type { BuildData } from "./BuildData";
import { BuildReq } from "./BuildReq";
import { getProList } from "./ownBuildings";
import type { ProductVo } from "./ProductVo";

/** All goods that lie on the map, by the kind of shop that makes them: to be collected or thrown away. */
export class BuildProductListView extends BaseView.of("Build/BuildProductListView") {
  override extraParams: [producer?: BuildData];
  private kinds: readonly number[];
  private goods: readonly ProductVo[];
  private chosenId: number;
  private isEditing: boolean;

  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
    this.kinds = [];
    this.goods = [];
    this.parts.txt_desc.text = App.LangMgr.format(CTextId.cId_407077);
  }

  override addEvent(): void {
    this.onTaps({
      tabList: this.showKind,
      list: this.showTime,
      btn_edit: () => this.edit(!this.isEditing),
      btn_del: this.drop,
      btn_get: this.collect,
    });
    this.onNotices({
      REAP_PRODUCTLIST_RETURN: this.refill,
      REMOVE_PRODUCT: this.refill,
      ADD_PRODUCT: this.refill,
      UPDATE_PRODUCT_CD: this.showReady,
    });
  }

  override initData(): void {
    clearBottom();
    this.chosenId = 0;
    this.edit(false);
    this.fill(this.extraParams[0]?.buildId);
  }

  private refill(): void {
    this.fill(this.kinds[this.parts.tabList.selectedIndex]);
  }

  private fill(kind: number | undefined): void {
    const { tabList } = this.parts;
    this.kinds = [...getProList().keys()].sort((a, b) => a - b);
    tabList.show(this.kinds, (tab, id) => {
      tab.title = CBuildingBasic.take(id)?.build_nanme ?? "";
    });
    tabList.selectedIndex = Math.max(0, this.kinds.indexOf(kind ?? 0));
    this.pages.goods.selectedPage = this.kinds.length ? "some" : "none";
    this.showKind();
  }

  /** The goods that were chosen stay chosen while they are there. */
  private showKind(): void {
    const { tabList, list } = this.parts;
    this.goods = getProList().get(this.kinds[tabList.selectedIndex] ?? 0) ?? [];
    this.drawGoods();
    const chosen = this.goods.findIndex(({ buildId }) => buildId === this.chosenId);
    list.selectedIndex = Math.max(0, chosen);
    this.showTime();
  }

  private drawGoods(): void {
    this.parts.list.show(this.goods, (row, goods) => row.setData(goods, this.isEditing));
  }

  private get chosen(): ProductVo | undefined {
    return this.goods[this.parts.list.selectedIndex];
  }

  private showTime(): void {
    const { txt_time } = this.parts;
    const { chosen } = this;
    this.chosenId = chosen?.buildId ?? 0;
    stopCountDown(txt_time);
    const tellDone = () => {
      txt_time.text = "已生產完成";
    };
    if (!chosen) txt_time.text = "";
    else if (chosen.cd > 0) countDown(txt_time, chosen.serviceData.endProduceTime * 1000, { over: tellDone });
    else tellDone();
    this.showReady();
  }

  /** The button collects all that the shop of the chosen goods has finished, and is grey if that is nothing. */
  private showReady(): void {
    const shop = this.chosen?.serviceData.producerId;
    const isReady = this.goods.some(({ cd, serviceData }) => cd <= 0 && serviceData.producerId === shop);
    this.parts.btn_get.grayed = !isReady;
  }

  private collect(): void {
    if (this.chosen) BuildReq.reqCSOneKeyGetProItem(this.chosen.serviceData.producerId);
  }

  // --- throwing away ---

  private edit(isEditing: boolean): void {
    this.isEditing = isEditing;
    this.pages.c1.selectedPage = isEditing ? "editing" : "reading";
    this.parts.btn_edit.title = isEditing ? "退出" : "編輯";
    this.drawGoods();
  }

  private drop(): void {
    const { list } = this.parts;
    const ticked = this.goods.filter((_, i) => list.rowAt(i)?.parts.btn_sel.selected);
    const rmList = ticked.map(({ serviceData: { id, producerId } }) => ({ id, producerId }));
    if (rmList.length) BuildReq.reqCSRemoveMapProItem(rmList);
  }
}
