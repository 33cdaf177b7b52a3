import { BaseItemView } from "../../core/view/BaseItemView";
import type { BagData } from "../../ui/items/BagData";

/** A reward that comes with a floor. */
export class AwardItem extends BaseItemView.of("MoveHouse/awardItem") {
  setData(award: BagData, isTaken: boolean): void {
    const { cell, img_tick } = this.parts;
    cell.setData(award);
    cell.grayed = isTaken;
    img_tick.visible = isTaken;
  }
}
