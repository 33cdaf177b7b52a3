import { BaseItemView } from "../../core/view/BaseItemView";
import type { BagData } from "../../ui/items/BagData";

/** Something that a floor brings. */
export class AwardItem extends BaseItemView.of("MoveHouse/awardItem") {
  setData(award: BagData, isTaken: boolean): void {
    const { cell, img_tick } = this.parts;
    cell.setData(award);
    cell.grayed = isTaken;
    img_tick.visible = isTaken;
  }
}
