import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { BagData } from "../../ui/items/BagData";
import { showTipsAtCell } from "../../ui/items/tooltip";

/** An item without a cell around it: its picture, and how many there are, if any. A tap explains it. */
export class SimpleItem extends BaseItemView.of("Spare/simpleItem") {
  override data: BagData | null = null;

  override initSkin(): void {
    this.on("tap", this.explain, this);
  }

  setData(record: BagData): void {
    this.data = record;
    const { icon, num } = this.parts;
    const count = record.getCount();
    icon.url = PathConfig.getItemIconUrl(record._staticVo?.Icon ?? 0);
    num.text = count > 0 ? `x${EuiUtils.overLength(count)}` : "";
  }

  private explain(): void {
    if (this.data) showTipsAtCell(this.data, this, "above");
  }
}
