import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CGuest, CSkillGift } from "../../data/tables";
import { heroLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { SkillUtil } from "../../ui/skills/SkillUtil";

/** Somebody helps his side with a skill before the fight. */
export class BattleSkillCom extends BaseSimpleView.of("Battle/skillCom") {
  private figure: PersonFigure;

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.com_mcBg, 0.8);
  }

  override onDispose(): void {
    this.figure.show(null);
  }

  setData(heroId: number, skillId: number): void {
    const row = CGuest.take(heroId);
    this.figure.show(row ? heroLook(row.id) : null);
    const skill = CSkillGift.take(skillId);
    const { txt_SkillName, txt_Skilldesc } = this.parts.comp_told.parts;
    txt_SkillName.text = skill?.skillName ?? "";
    txt_Skilldesc.text = skill ? SkillUtil.levelDes(skillId) : "";
    this.getTransition("t0")?.play();
  }
}
