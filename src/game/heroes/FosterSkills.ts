import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { SoundConst } from "../../core/sound/SoundConst";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CSkillGift } from "../../data/tables";
import { PropertyTypeEnum } from "../../ui/skills/PropertyTypeEnum";
import { SkillTypeEnum } from "../../ui/skills/SkillTypeEnum";
import { HeroNeed } from "../giftBags/LimitTimeGBCtrl";
import { LimitTimeGBUtil } from "../giftBags/LimitTimeGBUtil";
import { type SkillFacts, skillFacts } from "./growth";
import type { ServantData } from "./ServantData";
import { ServantUtil } from "./ServantUtil";
import { SkillPage as Page, skillsOn } from "./skillPages";

const pageOfType: Partial<Record<number, Page>> = {
  [SkillTypeEnum.Avocation]: Page.sideline,
  [SkillTypeEnum.SkinSkill]: Page.skins,
};

/** How many skills fit side by side. */
const IN_VIEW = 4;

/** The skills of the hero on the growth screen: what they bring, and the buttons to raise them. */
export class FosterSkills extends BaseSimpleView.of("Servant/fosterSkills") {
  private hero: ServantData | undefined;
  private skills: readonly number[] = [];
  private facts: SkillFacts | null = null;

  override addEvent(): void {
    const { list_skill, group_help } = this.parts;
    const toFirst = () => this.turnTo(this.pages.ctr_page.selectedIndex);
    const click = () => App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    this.onTaps({
      btn_main: toFirst,
      btn_sideline: toFirst,
      btn_skins: toFirst,
      list_skill: this.showDetails,
      btn_left: () => this.scroll(-1),
      btn_right: () => this.scroll(1),
      btn_first: click,
      btn_second: click,
      btn_up: this.raise,
      btn_help: () => this.showHelp(true),
      group_help: () => this.showHelp(false),
    });
    EventMgr.addEvent(list_skill, "scroll", this.showArrows, this);
    group_help.visible = false;
  }

  /** Goes back to the first page and skill when the screen opens. */
  begin(): void {
    this.pages.ctr_page.selectedIndex = Page.main;
    this.parts.list_skill.selectedIndex = 0;
    this.parts.list_skill.scrollToItem(0);
  }

  /** Shows a hero's skills. Page and place stay the same if this hero has something there. */
  showSkills(hero: ServantData): void {
    this.hero = hero;
    const { btn_main, btn_sideline, btn_skins, list_skill } = this.parts;
    btn_sideline.visible = hero.AvocateSkillAry.length > 0;
    btn_skins.visible = hero.SkinSkillAryByType.length > 0;
    EuiUtils.showRedPoint(btn_main, hero.ptSkillRedPoint);
    EuiUtils.showRedPoint(btn_sideline, hero.subJobSkillRedPoint);
    EuiUtils.showRedPoint(btn_skins, hero.skinSkillRedPoint);

    const page = this.pages.ctr_page;
    if (!skillsOn[page.selectedIndex as Page](hero).length) page.selectedIndex = Page.main;
    this.skills = skillsOn[page.selectedIndex as Page](hero);
    const { selectedIndex } = list_skill;
    list_skill.show(this.skills, (cell, skillId) => {
      cell.itemData = skillId;
      EuiUtils.showRedPoint(cell, hero.updateSelSkill(skillId));
    });
    list_skill.selectedIndex = this.skills[selectedIndex] ? selectedIndex : 0;
    this.showArrows();
    this.showDetails();
  }

  /** Turns to the page of a skill, and chooses it there. */
  choose(skillId: number): void {
    if (!this.hero) return;
    const page = pageOfType[CSkillGift.take(skillId)?.type ?? 0] ?? Page.main;
    const index = skillsOn[page](this.hero).indexOf(skillId);
    this.pages.ctr_page.selectedIndex = page;
    if (index >= 0) this.parts.list_skill.selectedIndex = index;
    this.showSkills(this.hero);
    if (index >= 0) this.parts.list_skill.scrollToItem(index);
  }

  private turnTo(page: Page): void {
    App.SoundMgr.playEffect(SoundConst.BTN_CLICK);
    this.pages.ctr_page.selectedIndex = page;
    this.parts.list_skill.selectedIndex = 0;
    this.parts.list_skill.scrollToItem(0);
    if (this.hero) this.showSkills(this.hero);
  }

  private get skillId(): number | undefined {
    return this.skills[this.parts.list_skill.selectedIndex];
  }

  private showDetails(): void {
    const { hero, skillId } = this;
    this.facts = hero && skillId ? skillFacts(hero, skillId) : null;
    if (!this.facts) return;
    const { name, level, property, now, next, prices } = this.facts;
    const { txt_name, txt_lv, txt_now, txt_next, loader_kind, cost, btn_first, btn_second } = this.parts;
    const forShops =
      property === PropertyTypeEnum.shopMakeMoney || property === PropertyTypeEnum.chu_shi_build;
    txt_name.text = name;
    txt_lv.text = `${level}級`;
    txt_now.text = now;
    txt_next.text = next;
    loader_kind.url = `ui://UILibNew/${forShops ? "GYZY_SB_GDP" : "GYZY_SB_yingxiangli"}`;
    const [first, second] = prices;
    this.pages.ctr_price.selectedPage = !next ? "top" : second ? "two" : "one";
    if (first) for (const widget of [cost, btn_first.parts.cost]) widget.setBagResInfo(...first);
    if (second) btn_second.parts.cost.setBagResInfo(...second);
  }

  /** Raises the chosen skill or, if the player can't pay, leads to where the price can be got. */
  private raise(): void {
    const { hero, skillId, facts } = this;
    if (!hero || !skillId || !facts) return;
    const { btn_first, btn_second } = this.parts;
    const type = facts.prices.length > 1 && this.pages.ctr_choice.selectedPage === "second" ? 2 : 1;
    const chosen = (type === 2 ? btn_second : btn_first).parts.cost;
    const cost = facts.prices.length > 1 ? chosen : this.parts.cost;
    if (cost.isEnough) {
      App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
      ServantUtil.Ctrl.CS_UpgradeDgAbLv(hero.dgId, skillId, type);
      return;
    }
    cost.showTips("", false, true);
    LimitTimeGBUtil.Ctrl.CS_CheckCreatHeroLimit(HeroNeed.skill, hero.dgId, skillId);
  }

  private showArrows(): void {
    const { list_skill, btn_left, btn_right } = this.parts;
    const { x, viewWidth, contentWidth } = list_skill.scrollPane;
    const isLong = this.skills.length > IN_VIEW;
    btn_left.visible = isLong && x > 0;
    btn_right.visible = isLong && contentWidth - x > viewWidth;
  }

  private scroll(direction: 1 | -1): void {
    this.parts.list_skill.scrollPane.scrollByViews(direction, 0, true);
  }

  private showHelp(visible: boolean): void {
    this.parts.group_help.visible = visible;
  }
}
