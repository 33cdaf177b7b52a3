import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { createDto } from "../../ui/items/records";
import { AwardKind } from "../../ui/reward/AwardRecord";
import type { EquipTipsPanel } from "../../ui/spare/EquipTipsPanel";
import { ToolTipsMgr } from "../../ui/spare/ToolTipsMgr";
import { showTip } from "../../ui/tips/holdTip";
import { tipOf } from "../../ui/tips/tipOf";

// What players don't meet is known here only.
export { CommTips } from "../../ui/spare/CommTips";
export { BaseTips, EquipTipsPanel } from "../../ui/spare/EquipTipsPanel";
export { LabelTips } from "../../ui/spare/LabelTips";
export { RoundHead } from "../../ui/spare/RoundHead";
export { SimpleItem } from "../../ui/spare/SimpleItem";
export { TipsViewDesItem, TipsViewDesPanel } from "../../ui/spare/TipsViewDesPanel";
export { WinDesPanel } from "../../ui/spare/WinDesPanel";
export { FuncBaseItem } from "../main/entryButtons/FuncBaseItem";
export { MainBtnEnteryView } from "../main/entryButtons/MainBtnEnteryView";

const MOST = 20;
const HAIRPIN = 2004;
const gains = [1001, 1002].map((baseId) => ({ type: AwardKind.item, baseId, count: 500, cId: 0 }));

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
      btn_split: () => App.CommonMgr.showSplitView((count) => App.TipsMgr.ErrorInfo(`${count}`), null, MOST),
      btn_gains: () => App.CommonMgr.showSmallAwardView(gains),
    });
  }

  private explainEquipment(): void {
    const tip = tipOf("Spare/comp_equipTips") as EquipTipsPanel;
    tip.setInfo(createDto(HAIRPIN));
    showTip(tip, this.parts.btn_equip);
  }
}
