import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CRank } from "../../data/tables";
import type { BosomBeautyItem } from "./BosomBeautyItem";
import { BosomUtils } from "./BosomUtils";

/** Who bears which title, the highest first. */
export class BosomBeautyDirectoryPanel extends BaseView.of("BosomFriend/BosomBeautyDirectory") {
  private ranks: readonly number[] = [];

  override initSkin(): void {
    this.parts.list.setRenderer(this.drawRank, this);
  }

  override initData(): void {
    this.ranks = rowsOf(CRank)
      .map(({ id }) => id)
      .sort((a, b) => b - a);
    this.parts.list.count = this.ranks.length;
    // Nobody bears the highest titles for a long time.
    const highest = this.ranks.findIndex((id) => BosomUtils.getSameBeautyAry(id).length > 0);
    this.parts.list.scrollToItem(Math.max(0, highest), false, true);
  }

  private drawRank(index: number, row: BosomBeautyItem): void {
    row.itemData = this.ranks[index] ?? 0;
  }
}
