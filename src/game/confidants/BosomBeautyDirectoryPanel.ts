import { BaseView } from "../../core/view/BaseView";
import { rowsOf } from "../../data/rows";
import { CRank } from "../../data/tables";
import { BosomUtils } from "./BosomUtils";

/** The player's confidants by their titles, the highest title first. */
export class BosomBeautyDirectoryPanel extends BaseView.of("BosomFriend/BosomBeautyDirectory") {
  override initData(): void {
    const ranks = rowsOf(CRank)
      .map(({ id }) => id)
      .sort((a, b) => b - a);
    this.parts.list.show(ranks, (row, id) => {
      row.itemData = id;
    });
    // The list opens at the highest title that somebody bears, since those above it stay empty for a long time.
    const highest = ranks.findIndex((id) => BosomUtils.getSameBeautyAry(id).length > 0);
    this.parts.list.scrollToItem(Math.max(0, highest), false, true);
  }
}
