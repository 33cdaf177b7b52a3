import { App } from "../../core/App";
import { EffUtils } from "../../core/effects/EffUtils";
import { countUp } from "../../core/eui/countUp";
import { EuiUtils } from "../../core/eui/EuiUtils";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { SoundConst } from "../../core/sound/SoundConst";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { numbersIn } from "../../data/lists";
import type { ListCell } from "../../data/table";
import { callLater } from "../../platform/time/later";
import { FigureStand } from "../../ui/figures/FigureStand";
import { heroLook } from "../../ui/figures/looks";
import { BagConsts } from "../../ui/items/BagConsts";
import { EsystemType } from "../../ui/open/EsystemType";
import { HoldRepeat } from "../../ui/widgets/HoldRepeat";
import { StepThrough } from "../../ui/widgets/StepThrough";
import { PetUtils } from "../pets/PetUtils";
import { levelPrice, stepOf } from "./growth";
import { showPennant, showStars } from "./heroMarks";
import type { ServantData } from "./ServantData";
import { ServantUtil } from "./ServantUtil";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The skill that the growth screen is to choose. */
    Servant_Sel_Skill: [skillId: number];
  }
}

const ROOM = 789;
const COUNT_MS = 300;

/** The growth screen for one of the player's heroes. */
export class ServantFosterPanel extends BaseView.of("Servant/ServantFoster") {
  static override sample(): unknown[] {
    return [ServantUtil.ActServantList()[0]?.ID];
  }

  override extraParams: [heroId: number];
  private hero: ServantData;
  private stand: FigureStand;
  private heroes: StepThrough;
  private hold: HoldRepeat;
  /** The values that the screen shows now, from which the next ones count up. */
  private shown = { heroId: 0, level: 0, power: 0, isStuck: false };

  override initSkin(): void {
    const { frame, btn_previous: left, btn_next: right, comp_swipe: area, comp_up } = this.parts;
    this.stand = new FigureStand(frame, ROOM);
    this.heroes = new StepThrough({ left, right, area, figure: this.stand.holder }, (at) => this.stepTo(at));
    comp_up.on("touchBegin", () => App.SoundMgr.playEffect(SoundConst.BTN_CLICK), this);
    this.hold = new HoldRepeat(comp_up, () => this.levelUp());
  }

  override addEvent(): void {
    this.onTaps({
      btn_details: () => this.openFor("ServantPropertyDialog"),
      btn_talent: () => this.openFor("ServantTalentPanel"),
      btn_bond: () => this.openFor("ServantLoveMainPanel"),
      btn_skin: () => this.openFor("ServantSkinPanel"),
      btn_pet: this.toPet,
      btn_ten: this.onTen,
    });
    this.onNotices({
      Servant_List: this.change,
      Servant_Info_Update: this.change,
      Servant_Skill_Update: this.change,
      Servant_RedPoint_Update: this.change,
      PET_EQUIP_UPDATE: this.change,
      Servant_Changed_Clothes: this.showFigure,
      Servant_UpLevel_Succeed: () => App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP),
      Servant_Sel_Skill: ([skillId]) => this.parts.comp_skills.choose(skillId),
    });
  }

  override initData(): void {
    const [heroId] = this.extraParams;
    this.shown.heroId = 0;
    this.parts.btn_ten.selected = false;
    this.parts.comp_skills.begin();
    this.showHero(ServantUtil.getSetvantInfo(heroId));
    App.SoundMgr.playDialogue(this.hero.Config?.showVoice);
  }

  override onResize(): void {
    super.onResize();
    this.stand.fit();
  }

  override onDispose(): void {
    this.hold.stop();
    App.SoundMgr.stopDialogue();
    EffUtils.removeGlow();
  }

  override onClickPanel(): void {
    super.onClickPanel();
    EffUtils.removeGlow();
  }

  private stepTo(index: number): void {
    App.SoundMgr.playEffect(SoundConst.BTN_RETURN);
    const hero = ServantUtil.ActServantList()[index];
    if (hero) this.showHero(hero);
  }

  private showHero(hero: ServantData): void {
    // A finger may still be raising the last hero, while the other hand has gone on to this one.
    this.hold.stop();
    this.hero = hero;
    this.draw();
    this.showFigure();
  }

  private showFigure(): void {
    this.stand.show(heroLook(this.hero.dgId));
  }

  /** Draws once for several answers, which may come between two frames while the button is held. */
  private change(): void {
    callLater(this.draw, this);
  }

  private draw(): void {
    if (!this.onStage) return;
    const { hero, parts } = this;
    this.setTitleStr(hero.Config?.guestName ?? "");
    showPennant(parts.comp_pennant, hero);
    showStars(parts.comp_stars, hero.star);
    const owned = ServantUtil.ActServantList();
    this.heroes.begin(owned.length, owned.indexOf(hero));
    this.showNumbers();
    this.showPrice();
    const has = (list?: ListCell<number>) => numbersIn(list).length > 0;
    parts.btn_talent.visible = has(hero.Config?.gift);
    parts.btn_bond.visible = has(hero.Config?.confidant);
    parts.btn_skin.visible = has(hero.Config?.skinGroup);
    EuiUtils.showRedPoint(parts.btn_skin, hero.skinRedPoint);
    EuiUtils.showRedPoint(parts.comp_up.parts.btn_up, hero.upLevelRedPoint);
    this.showPet();
    parts.comp_skills.showSkills(hero);
  }

  /** The power counts up while the same hero stays on the screen. */
  private showNumbers(): void {
    const { dgId, dgLv, intell, makeMoney, isNeedBreak } = this.hero;
    const { txt_level, txt_talent, txt_power } = this.parts;
    const isSame = dgId === this.shown.heroId;
    if (isSame && dgLv > this.shown.level) this.stand.shine();
    if (isSame && this.shown.isStuck && !isNeedBreak) this.stand.rejoice();
    txt_level.text = `${dgLv}`;
    txt_talent.text = `${intell}`;
    if (!isSame || makeMoney !== this.shown.power) {
      const write = (amount: number) => amount.toLocaleString("en");
      countUp(txt_power, makeMoney, isSame ? COUNT_MS : 0, write, isSame ? this.shown.power : makeMoney);
    }
    this.shown = { heroId: dgId, level: dgLv, power: makeMoney, isStuck: isNeedBreak };
  }

  private showPrice(): void {
    const { comp_up, btn_ten } = this.parts;
    comp_up.pages.state.selectedPage = stepOf(this.hero);
    comp_up.parts.btn_up.parts.cost.setBagResInfo(
      BagConsts.Know_Coin,
      levelPrice(this.hero.dgLv, btn_ten.selected),
    );
  }

  private showPet(): void {
    const { btn_pet } = this.parts;
    const pet = PetUtils.getPetIdByHeroId(this.hero.dgId)?.staticConf;
    btn_pet.title = pet?.animalName ?? "猛獸";
    btn_pet.parts.loader_pet.url = pet ? PathConfig.getHeadIcon(pet.head) : "";
    btn_pet.parts.img_noPet.visible = !pet;
    EuiUtils.showRedPoint(btn_pet, this.hero.petRedPoint);
  }

  /** Returns whether a held button goes on. */
  private levelUp(): boolean {
    const { hero } = this;
    const step = stepOf(hero);
    if (step === "top") return false;
    if (step === "break") {
      App.ViewMgr.openPanel("ServantBreakPanel", [hero.dgId]);
      return false;
    }
    const { cost } = this.parts.comp_up.parts.btn_up.parts;
    if (!cost.isEnough) {
      cost.showTips("", false, true);
      return false;
    }
    ServantUtil.Ctrl.CS_UpgradeDgLv(hero.dgId, this.parts.btn_ten.selected);
    return true;
  }

  private onTen(): void {
    const { btn_ten } = this.parts;
    if (btn_ten.selected && !App.SysOpenMgr.checkIsOpen(EsystemType.Servant_Up_Ten, true).val) {
      btn_ten.selected = false;
    }
    this.showPrice();
  }

  private openFor(panel: PanelName): void {
    App.ViewMgr.openPanel(panel, [this.hero.dgId]);
  }

  private toPet(): void {
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.Rare_animal, true).val) return;
    const { dgId } = this.hero;
    const pet = PetUtils.getPetIdByHeroId(dgId);
    if (pet) App.ViewMgr.openPanel("PetDetailView", [pet, dgId]);
    else App.ViewMgr.openPanel("PetChangeView", [null, dgId]);
  }
}
