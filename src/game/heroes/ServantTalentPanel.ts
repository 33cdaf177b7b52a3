import { App } from "../../core/App";
import { stretch } from "../../core/eui/stretch";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn, pairIn } from "../../data/lists";
import { CProgressLv } from "../../data/tables";
import { root } from "../../platform/kit/Root";
import { FigureStand } from "../../ui/figures/FigureStand";
import { heroLook } from "../../ui/figures/looks";
import { showPennant, showStars } from "./heroMarks";
import { mayRefine } from "./limits";
import type { ServantData } from "./ServantData";
import { ServantUtil } from "./ServantUtil";

const ROOM = 466;
const LATER_STARS = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const;
const STARS = [0, ...LATER_STARS] as const;
/** The middle of a star, in pixels from the corner of its place. */
const [STAR_X, STAR_Y] = [32, 30];

/** The stars of a hero: what they bring, and a button for the next one. */
export class ServantTalentPanel extends BaseView.of("Servant/ServantTalent") {
  static override sample(): unknown[] {
    return [ServantUtil.ActServantList()[0]?.ID];
  }

  override extraParams: [heroId: number];
  private hero: ServantData;
  private stand: FigureStand;

  override initSkin(): void {
    this.stand = new FigureStand(this.parts.frame, ROOM);
  }

  override addEvent(): void {
    this.onTaps({ btn_refine: this.onRefine });
    this.onPages({ ctr_tab: this.onTab });
    this.drawnOn("Servant_Info_Update", "Servant_List", "Servant_Skill_Update");
  }

  override initData(): void {
    this.hero = ServantUtil.getSetvantInfo(this.extraParams[0]);
    this.pages.ctr_tab.selectSilently(0);
    this.setTitleStr(this.hero.Config?.guestName ?? "");
    showPennant(this.parts.comp_pennant, this.hero);
    this.stand.show(heroLook(this.hero.dgId));
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
    this.join();
  }

  /** Stretches threads from star to star, which make a picture of them. */
  private join(): void {
    const { parts } = this.parts.comp_sky;
    const middle = (i: (typeof STARS)[number]) => {
      const { x, y } = parts[`star_${i}`];
      return { x: x + STAR_X, y: y + STAR_Y };
    };
    for (const i of LATER_STARS) {
      stretch(parts[`thread_${i}`], middle((i - 1) as (typeof STARS)[number]), middle(i));
    }
  }

  draw(): void {
    const { star, Config } = this.hero;
    const { parts } = this;
    const row = CProgressLv.take(Math.max(1, star));
    const next = CProgressLv.take(star + 1);
    showStars(parts.comp_stars, star);
    parts.txt_star.text = `X${star}`;
    parts.txt_now.text = `${star}`;
    parts.txt_percent.text = `${star ? (row?.earnPercent ?? 0) : 0}%`;
    parts.txt_earn.text = `${star ? (row?.earn ?? 0) : 0}`;
    this.pages.ctr_star.selectedPage = next ? "next" : "top";
    parts.txt_next.text = `${star + 1}`;
    parts.txt_nextPercent.text = `${next?.earnPercent ?? 0}%`;
    parts.txt_nextEarn.text = `${next?.earn ?? 0}`;
    parts.btn_refine.parts.cost.setBagResInfo(...pairIn(row?.giftSkill));
    const canRise = numbersIn(Config?.giftSkill).length > 0;
    parts.btn_skills.visible = canRise;
    parts.btn_refine.visible = canRise && !!next;
    this.showSky();
    this.showTalents();
  }

  /** Lights the stars that the hero has. Each star shows what it brings together with those before it. */
  private showSky(): void {
    for (const i of STARS) {
      const { parts, pages } = this.parts.comp_sky.parts[`star_${i}`];
      parts.title.text = `+${CProgressLv.take(i + 1)?.earnPercent ?? 0}%`;
      pages.ctr_lit.selectedPage = i < this.hero.star ? "lit" : "dark";
    }
  }

  private onTab(): void {
    this.showTalents();
    this.parts.list_talent.scrollToItem(0);
  }

  private showTalents(): void {
    const { TalentAry, TalentSkillAry } = this.hero;
    const talents = this.pages.ctr_tab.selectedPage === "talents" ? TalentAry : TalentSkillAry;
    this.parts.list_talent.show(talents, (row, talent) => row.show(talent, this.hero.star));
    this.parts.comp_sky.visible = talents.length < 2;
  }

  private onRefine(): void {
    if (root.isHasty) return;
    const { cost } = this.parts.btn_refine.parts;
    if (!mayRefine(this.hero, ServantUtil.ActServantList())) {
      App.TipsMgr.ScaleTips("需要本英雄达到550级，且有15个英雄进阶3星");
    } else if (!cost.isEnough) cost.showTips();
    else ServantUtil.Ctrl.CS_DgRefined(this.hero.dgId);
  }
}
