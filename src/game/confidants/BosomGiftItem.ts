import { BaseItemView } from "../../core/view/BaseItemView";
import { BagUtils } from "../../ui/items/BagUtils";

/** A present that can be given, and what it raises. */
export class BosomGiftItem extends BaseItemView.of("BosomFriend/BosomGiftItem") {
  override initSkin(): void {
    this.parts.cell.isShowTips = false;
  }

  show(itemId: number, kind: number): void {
    const { cell, txt_name } = this.parts;
    const count = BagUtils.getCountById(itemId);
    cell.setData(BagUtils.createDto(itemId, 0, count));
    cell.setBosomInfo(kind);
    txt_name.text = cell.dto?._staticVo?.itemName ?? "";
  }
}
