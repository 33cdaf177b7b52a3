import type { Screens } from "../../../build/types/screens";
import { BaseView } from "../../core/view/BaseView";
import { LayerMgr } from "../../core/view/LayerMgr";
import type { Button } from "../../platform/kit/Button";
import type { ItemClick } from "../../platform/kit/list/List";
import { showTipsAtCell } from "../../ui/items/tooltip";
import { clearBottom } from "./BottomPanel";
import { BuildReq } from "./BuildReq";
import { getGuildModel } from "./ownBuildings";

type StoreRow = Button<Screens["Build/storeItem"]>;

/** How many shelves the warehouse shows at least, even if they are empty, and how many items stand on one. */
const [SHELVES, ON_A_SHELF] = [3, 4];

/** The warehouse: what shops and fields have brought in. */
export class BuildStoreView extends BaseView.of("Build/BuildStoreView") {
  override initSkin(): void {
    this.layer = LayerMgr.LAYER_VIEW;
    this.parts.list.setRenderer(this.drawItem, this);
  }

  override addEvent(): void {
    this.onTaps({ list: this.explain });
    this.drawnOn("UPDATE_STORE_LIST");
  }

  override initData(): void {
    clearBottom();
  }

  override askServer(): void {
    BuildReq.reqCSGetStoreItemList();
  }

  draw(): void {
    const { stroeList } = getGuildModel();
    const { list } = this.parts;
    const { selectedIndex } = list;
    list.count = Math.max(SHELVES, Math.ceil(stroeList.length / ON_A_SHELF)) * ON_A_SHELF;
    list.selectedIndex = Math.min(Math.max(0, selectedIndex), stroeList.length - 1);
    this.pages.c1.selectedPage = stroeList.length ? "some" : "none";
  }

  private explain({ index, row }: ItemClick<StoreRow>): void {
    const item = getGuildModel().stroeList[index];
    if (item) showTipsAtCell(item, row.parts.gridItem, "above");
  }

  private drawItem(index: number, row: StoreRow): void {
    const item = getGuildModel().stroeList[index];
    row.touchable = row.parts.gridItem.visible = !!item;
    row.title = item?._staticVo?.itemName ?? "";
    if (item) row.parts.gridItem.setData(item);
  }
}
