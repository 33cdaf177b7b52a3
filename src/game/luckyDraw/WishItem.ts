import { EuiUtils } from "../../core/eui/EuiUtils";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairIn } from "../../data/lists";
import { CItem, type CLuckyLoot } from "../../data/tables";
import type { BagData } from "../../ui/items/BagData";
import { BagUtils } from "../../ui/items/BagUtils";
import { showTipsAtCell } from "../../ui/items/tooltip";

/** The `icon` of a row whose prize shows as an item, not as somebody's head. */
const NO_HEAD = "0";
const HEAD_SCALE = 1.34;
/** The lowest quality that has a colour of ball. */
const PLAINEST = 3;

/** Something that can be won, in a ball that bobs up and down. */
export class WishItem extends BaseItemView.of("LuckyLoot/wish") {
  private prize: BagData | undefined;

  override addEvent(): void {
    this.onTaps({ btn_click: this.explain });
  }

  /** Shows a prize; without one, the place stays empty. */
  setPrize(row: Readonly<CLuckyLoot> | undefined, delayMs: number): void {
    const [itemId, count] = pairIn(row?.count);
    this.prize = row && BagUtils.createDto(itemId, 0, count);
    this.visible = this.hasPrize;
    if (!row) return;
    const item = CItem.take(itemId);
    const { loader_kuang, icon, txt_count } = this.parts;
    const hasHead = row.icon !== NO_HEAD;
    loader_kuang.url = `ui://LuckyLoot/XY_PP_${Math.max(PLAINEST, item?.quality ?? 0)}`;
    icon.url = hasHead ? PathConfig.getHeadIcon(row.icon) : EuiUtils.getItemUrl(itemId);
    icon.scaleX = icon.scaleY = hasHead ? HEAD_SCALE : 1;
    txt_count.text = count > 1 ? `x${EuiUtils.overLength(count)}` : "";
    this.playTransition("t0", { delay: delayMs });
  }

  get hasPrize(): boolean {
    return !!this.prize;
  }

  private explain(): void {
    if (this.prize) showTipsAtCell(this.prize, this, "below");
  }
}
