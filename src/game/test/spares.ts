import { PathConfig } from "../../core/text/PathConfig";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { createDto } from "../../ui/items/records";
import { EquipTipsPanel } from "../../ui/spare/EquipTipsPanel";
import { ToolTipsMgr } from "../../ui/spare/ToolTipsMgr";
import { showTip } from "../../ui/tips/holdTip";
import { tipOf } from "../../ui/tips/tipOf";

export { CommTips } from "../../ui/spare/CommTips";
export { BaseTips } from "../../ui/spare/EquipTipsPanel";
export { LabelTips } from "../../ui/spare/LabelTips";
export { RoundHead } from "../../ui/spare/RoundHead";
export { SimpleItem } from "../../ui/spare/SimpleItem";
export { TipsViewDesItem, TipsViewDesPanel } from "../../ui/spare/TipsViewDesPanel";
export { WinDesPanel } from "../../ui/spare/WinDesPanel";
// What players don't meet is known here only.
export { FuncBaseItem } from "../main/entryButtons/FuncBaseItem";
export { MainBtnEnteryView } from "../main/entryButtons/MainBtnEnteryView";
export { EquipTipsPanel };

/** Pieces that are ready for screens to come. */
export class TestSpares extends BaseSimpleView.of("Test/spares") {
  override initSkin(): void {
    const { item_many, item_one, comp_head, comp_tips } = this.parts;
    item_many.setData(createDto(1001, 0, 12_000));
    item_one.setData(createDto(1002, 0, 0));
    comp_head.setData({ name: "沈萬三", headIcon: PathConfig.getHeadIcon("101") });
    comp_tips.setData("知道了");
  }

  override addEvent(): void {
    const { btn_label } = this.parts;
    this.onTaps({
      btn_label: () => ToolTipsMgr.ins.PanelTips(btn_label, "LabelTips", "就在旁邊"),
      btn_equip: this.explainEquipment,
    });
  }

  private explainEquipment(): void {
    const tip = tipOf("Spare/comp_equipTips") as EquipTipsPanel;
    tip.setInfo(createDto(1002));
    showTip(tip, this.parts.btn_equip);
  }
}
