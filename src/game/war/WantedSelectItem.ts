import { ColorUtil } from "../../core/text/ColorUtil";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BagUtils } from "../../ui/items/BagUtils";

/** A letter that can be chosen, and how many the player has. */
export class WantedSelectItem extends BaseItemView.of("BusinessWar/wantedItemSelect") {
  setData(itemId: number): void {
    const { item, txt_name, txt_count } = this.parts;
    const owned = BagUtils.getCountById(itemId);
    const record = BagUtils.createDto(itemId);
    item.isShowTips = false;
    item.setData(record);
    item.isShowNum = false;
    txt_name.text = record._staticVo?.itemName ?? "";
    txt_count.text = `${owned}/1`;
    txt_count.color = owned ? ColorUtil.C_40ad66 : ColorUtil.C_ea3f3f;
  }
}
