import { EuiUtils } from "../../core/eui/EuiUtils";
import { CN } from "../../core/text/CN";
import { ColorUtil } from "../../core/text/ColorUtil";
import { BasePopupCDView } from "../../core/view/BasePopupCDView";
import { fitRows } from "../../core/view/fitRows";
import type { ItemClick } from "../../platform/kit/list/List";
import type { BagData } from "../../ui/items/BagData";
import { BagUtils } from "../../ui/items/BagUtils";
import { type Way, waysTo } from "./ways";

/** Where an item comes from. Parameters: the item and how many the player needs. */
export class BagGetAccess extends BasePopupCDView.of("Bag/BagGetAccess") {
  static override sample(): unknown[] {
    return [BagUtils.getBagList()[0], 10];
  }

  override extraParams: [record: BagData | undefined, need?: number];
  private ways: readonly Way[] = [];

  override initSkin(): void {
    this.locktime = 1000;
  }

  override addEvents(): void {
    this.onTaps({ list: this.onWay });
    this.onNotices({ UPDATE_ITEM: this.showOwned });
  }

  override initData(): void {
    const [record] = this.extraParams;
    if (!record) return;
    const { grid, list } = this.parts;
    grid.setData(record);
    grid.isShowNum = false;
    this.showOwned();
    this.ways = waysTo(record);
    list.show(this.ways, (row, { title }) => {
      row.title = title;
    });
    fitRows(this, list);
  }

  private showOwned(): void {
    const [record, need = 1] = this.extraParams;
    if (!record) return;
    const owned = EuiUtils.overLength(BagUtils.getCountById(record.id));
    const label = `[color=${ColorUtil.C_623C2D_STR}]${CN.BAG_HAS}[/color]`;
    this.parts.txt_num.text = `${label}${owned}/${EuiUtils.overLength(need)}`;
  }

  private onWay({ index }: ItemClick): void {
    this.hide();
    this.ways[index]?.go();
  }
}
