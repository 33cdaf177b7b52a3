import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CSkillGift } from "../../data/tables";
import { heroLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { SkillUtil } from "../../ui/skills/SkillUtil";
import { showStars } from "./heroMarks";
import { SerVantJobName } from "./SerVantType";
import type { ServantData } from "./ServantData";
import { ServantUtil } from "./ServantUtil";
import { SkillPage, skillsOn } from "./skillPages";

/** A hero of another player. */
export class ServantVisitDetailView extends BaseView.of("Servant/ServantVisitDetail") {
  static override sample = () => [ServantUtil.ActServantList()[0], "900001"];

  override extraParams: [hero: ServantData, roleId: string];
  private figure: PersonFigure;
  private skills: readonly number[] = [];

  override initSkin(): void {
    this.figure = new PersonFigure(this.parts.comp_picture.parts.comp_hero, "fit");
  }

  override addEvent(): void {
    this.onTaps({
      list_skill: this.showSkill,
      btn_other: () => App.ViewMgr.openPanel("ServantOtherInfoView", this.extraParams),
    });
    this.onPages({ ctr_page: this.showSkills });
  }

  override initData(): void {
    const [hero] = this.extraParams;
    const { parts } = this;
    parts.txt_name.text = hero.Config?.guestName ?? "";
    parts.loader_quality.url = PathConfig.getTypeQuatilyBg(hero.Quality);
    parts.txt_level.text = String(hero.dgLv);
    parts.txt_job.text = SerVantJobName[hero.Type] ?? "";
    parts.txt_power.text = String(hero.makeMoney);
    showStars(parts.comp_stars, hero.star);
    parts.btn_sideline.visible = skillsOn[SkillPage.sideline](hero).length > 0;
    parts.btn_skins.visible = skillsOn[SkillPage.skins](hero).length > 0;
    this.figure.show(heroLook(hero.dgId, hero.fId));
    this.pages.ctr_page.selectSilently(SkillPage.main);
    this.showSkills();
  }

  private showSkills(): void {
    this.skills = skillsOn[this.pages.ctr_page.selectedIndex as SkillPage](this.extraParams[0]);
    const { list_skill } = this.parts;
    list_skill.show(this.skills, (cell, skillId) => {
      cell.itemData = skillId;
      cell.setShowTips(true);
    });
    list_skill.selectedIndex = 0;
    list_skill.scrollToItem(0);
    this.showSkill();
  }

  private showSkill(): void {
    const skillId = this.skills[this.parts.list_skill.selectedIndex];
    const { txt_lv, txt_value } = this.parts;
    txt_lv.text = skillId ? `${CSkillGift.take(skillId)?.lv ?? 0}級` : "";
    txt_value.text = skillId ? SkillUtil.skillAddDes(skillId) : "";
  }
}
