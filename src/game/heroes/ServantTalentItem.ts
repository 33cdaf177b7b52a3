import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import { CSkillGift } from "../../data/tables";
import { talentState, talentText } from "./refining";

/** A talent of a hero, or a skill that is unlocked by stars. */
export class ServantTalentItem extends BaseItemView.of("Servant/ServantTalentItem") {
  private skillId = 0;

  override addEvent(): void {
    this.onTaps({ btn_up: this.toSkill });
  }

  /** Shows a skill as it is at the hero's star. */
  show(skillId: number, star: number): void {
    this.skillId = skillId;
    const skill = CSkillGift.take(skillId);
    if (!skill) return;
    const { comp_skill, txt_name, txt_lv, txt_des, list_star, cost } = this.parts;
    const state = talentState(skillId, star);
    comp_skill.itemData = skillId;
    txt_name.text = skill.skillName;
    txt_lv.text = `${skill.lv}級`;
    txt_des.text = talentText(skillId, star);
    list_star.count = state === "upgrade" ? 0 : skill.progressLv;
    this.pages.ctr_state.selectedPage = state;
    const [price] = pairsIn(skill.lvUPCost);
    if (price) cost.setBagResInfo(...price);
  }

  /** Leads back to the growth screen, where skills are raised. */
  private toSkill(): void {
    const { skillId } = this;
    App.ViewMgr.closePanel("ServantTalentPanel");
    this.sendNotification("Servant_Sel_Skill", [skillId]);
  }
}
