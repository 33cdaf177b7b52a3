import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { ColorUtil } from "../../core/text/ColorUtil";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn } from "../../data/lists";
import { CMercyBuilding, CMercyLv, CSkillGift } from "../../data/tables";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { putGridItem } from "../../ui/items/cells";
import { EsystemType } from "../../ui/open/EsystemType";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import { InspectUtil } from "./InspectUtil";
import { canRise, nextLevel } from "./rules";

/** What a place of the town does for the player, and what its next level needs. */
export class InspectionDetailPanel extends BaseView.of("Inspection/InspectDetail") {
  static override sample = () => [1];

  override extraParams: [module: number];

  private get info() {
    return InspectUtil.Model.getModuleInfo(this.extraParams[0]);
  }
  private get row() {
    return CMercyBuilding.take(this.extraParams[0]);
  }

  override addEvent(): void {
    this.onTaps({
      btn_up: this.rise,
      btn_box: () => this.showRewards(true),
      btn_closeTips: () => this.showRewards(false),
    });
    this.drawnOn("Inspection_Info_Update");
    this.onNotices({ Inspection_Module_Update: this.onRisen });
  }

  override initData(): void {
    this.parts.list_reward.count = 0;
    this.showRewards(false);
  }

  draw(): void {
    const { info, row, parts } = this;
    if (!info || !row) return;
    const { currentSkillId: skillId } = info;
    const skill = CSkillGift.take(skillId);
    this.setTitleStr(row.building);
    parts.loader_icon.url = `ui://Inspection/shi_cha_img_${row.id}`;
    parts.item_skill.url = PathConfig.getSkillIcon(skillId);
    parts.txt_skillName.text = `${skill?.skillName ?? ""}${skill?.lv ?? ""}`;
    parts.txt_addProg.text = SkillUtil.skillAddDes(skillId);
    this.drawNext(skillId + 1);
    EuiUtils.showRedPoint(parts.btn_up, canRise(info));
  }

  private drawNext(skillId: number): void {
    const { info, row, parts } = this;
    this.pages.c1.selectedPage = CSkillGift.hash.has(skillId) ? "rises" : "top";
    if (!info || !row) return;
    const needed = (nextLevel(info) ?? CMercyLv.take(info.currentLevel))?.times ?? 0;
    parts.txt_condition.text = `需要${row.building}視察(${info.keyValue}/${needed})次`;
    parts.txt_condition.color = info.keyValue >= needed ? ColorUtil.C_40ad66 : ColorUtil.C_ea3f3f;
    parts.txt_next.text = `(下級+${SkillUtil.skillAddDes(skillId, false)})`;
  }

  private onRisen(): void {
    App.SoundMgr.playEffect("buildup");
    this.contentPane?.playTransition("rise");
    this.draw();
  }

  private showRewards(visible: boolean): void {
    const { group_reward, btn_closeTips, list_reward } = this.parts;
    group_reward.visible = btn_closeTips.visible = visible;
    if (!visible || list_reward.count) return;
    list_reward.show(numbersIn(this.row?.show), (cell, itemId) => {
      putGridItem(cell, [itemId, 1]);
      cell.isShowNum = false;
    });
  }

  private rise(): void {
    const { info } = this;
    if (!info || !nextLevel(info)) return;
    if (!canRise(info)) {
      App.TipsMgr.ScaleTips("升級條件未滿足");
      return;
    }
    if (InspectUtil.Ctrl.CS_moduleUpgrade(info.moduleId))
      RedPointUtil.handleReqPointUpdate(EsystemType.Inspection);
  }
}
