import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { EquipTipsPanel } from "../../spare/tips/EquipTipsPanel";
import { ToolTipsMgr } from "../../spare/tips/ToolTipsMgr";
import { createDto } from "../../ui/items/records";
import { AwardKind } from "../../ui/reward/AwardRecord";
import { showTip } from "../../ui/tips/holdTip";
import { tipOf } from "../../ui/tips/tipOf";

// Only this file imports the pieces that players never see.
export { BuildOperationFlipView } from "../../spare/BuildOperationFlipView";
export { FuncBaseItem } from "../../spare/entryButtons/FuncBaseItem";
export { MainBtnEnteryView } from "../../spare/entryButtons/MainBtnEnteryView";
export { ListPageComp } from "../../spare/ListPageComp";
export { LoadingPanel } from "../../spare/LoadingPanel";
export { CommTips } from "../../spare/tips/CommTips";
export { BaseTips, EquipTipsPanel } from "../../spare/tips/EquipTipsPanel";
export { LabelTips } from "../../spare/tips/LabelTips";
export { RoundHead } from "../../spare/tips/RoundHead";
export { SimpleItem } from "../../spare/tips/SimpleItem";
export { TipsViewDesItem, TipsViewDesPanel } from "../../spare/tips/TipsViewDesPanel";
export { WinDesPanel } from "../../spare/tips/WinDesPanel";
export * from "../../spare/txt/rows";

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
