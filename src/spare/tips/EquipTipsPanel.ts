import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { BagData } from "../../ui/items/BagData";

/** The head of a tooltip: which item, in the colour of its quality. */
export class BaseTips extends BaseSimpleView.of("Spare/tipsBase") {
  setBaseInfo(record: BagData): void {
    const { grid, txt_name } = this.parts;
    const { itemName = "", quality = 1 } = record._staticVo ?? {};
    txt_name.text = itemName;
    this.pages.c_Quality.selectedIndex = quality - 1;
    grid.setData(record);
    grid.isShowNum = false;
  }
}

/** Explains something to wear: `showTip(tipOf("Spare/comp_equipTips"), cell)`. */
export class EquipTipsPanel extends BaseSimpleView.of("Spare/comp_equipTips") {
  setInfo(record: BagData): void {
    const { tipsBase, txt_other } = this.parts;
    tipsBase.setBaseInfo(record);
    txt_other.text = App.LangMgr.formatStr(record._staticVo?.dec ?? "");
    this.height = this.designHeight - txt_other.designHeight + txt_other.textHeight;
  }
}
