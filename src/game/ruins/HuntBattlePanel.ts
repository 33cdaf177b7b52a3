import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import type { PanelName } from "../../core/registry/PanelResCfg";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { CHunting } from "../../data/tables";
import type { Component } from "../../platform/kit/Component";
import { stopTweens, tween } from "../../platform/time/Tween";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { heroLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { ModelFiles } from "../../ui/spine/ModelFiles";
import { shake, steady } from "../battle/shake";
import { ServantUtil } from "../heroes/ServantUtil";
import { ArrowRain } from "./ArrowRain";
import { canAttack } from "./canAttack";
import { EAVE, growFromEave } from "./growFromEave";
import { HeroThrow } from "./HeroThrow";
import { showBlood } from "./showBlood";
import { WorldBossUtil } from "./WorldBossUtil";
import type { WorldServantData } from "./WorldServantData";

const { type_hunt } = ActivityTypeEnum;
/** Time from the hit to the request, and from its answer to the next turn. */
const [REQUEST_MS, NEXT_MS] = [600, 600];
const LEAST = 0.72;
const BEAST_SCALE = 0.84;
const LARGEST_HERO = 1.1;
/** Distance from the eave down to the ground. */
const FLOOR = 675;
/** Where the beast is hit, seen from its middle. */
const CHEST = -100;
const [BLOW, FALL] = [6, 14];
/** A hero leaves to the right and the next one comes from the left. */
const [LEAVE_MS, COME_MS] = [150, 300];
/** What a fallen beast brings, in the order in which it shows. */
const spoils: readonly PanelName[] = ["AwardView", "HuntBoxEffectPanel", "HuntBoxRewardPanel"];
/** When auto mode closes the first of these panels, and how soon after it the next one. */
const [SPOILS_MS, NEXT_SPOILS_MS] = [1000, 400];
const QUIET_MS = 200;
/** The texts for a player whose own heroes have all attacked. */
const rests = { helped: "英雄都已出戰，向會友借將吧", alone: "英雄都已出戰，明日再來" };

/** One country of the hunt: its beasts, one after the other. */
export class HuntBattlePanel extends BaseView.of("WorldBoss/HuntBattle") {
  static override sample = (): unknown[] => [1];
  override extraParams: [scene: number];
  private scene_type = 0;
  private beast: PersonFigure;
  /** The files of the beast that comes after one that has fallen. */
  private nextFiles: ModelFiles | null = null;
  private hero: PersonFigure;
  private thrown: HeroThrow;
  private arrows: ArrowRain;
  /** The target when it was last drawn: an answer with another one means that it fell. */
  private cur_mosterId = 0;
  private battle_mk_info: WorldServantData | undefined;
  private isAuto = false;
  /** Whether an attack is on its way. */
  private battleStart = false;

  override initSkin(): void {
    const { comp_stage, btn_Myspine } = this.field.parts;
    this.beast = new PersonFigure(comp_stage.parts.btn_spine.parts.btn_monster, BEAST_SCALE);
    this.beast.onCome = () => comp_stage.getTransition("appear")?.play();
    this.hero = new PersonFigure(btn_Myspine.parts.comp_hero, "fit");
    this.thrown = new HeroThrow(this.parts.btn_effect);
    this.arrows = new ArrowRain(comp_stage.parts.comp_arrows);
  }

  override addEvent(): void {
    this.onTaps({
      btn_battle: this.onBattle,
      btn_auto: this.onAuto,
      btn_clickServant: () => App.ViewMgr.openPanel("WorldBossAppoint"),
      btn_help: () => App.ViewMgr.openPanel("WorldBossAppoint", [1]),
      btn_stopClick: this.hide,
    });
    this.onNotices({
      World_Boss_Info_Update: this.onInfo,
      World_Boss_BattleList_Update: this.onPicked,
      World_Boss_Update_Hero_Show: () => !this.battle_mk_info && this.showHero(),
      World_Boss_Battle_Result_Succeed: this.onSuccess,
      World_Boss_Battle_Result_Failure: this.onFailure,
    });
  }

  override initData(): void {
    const [scene] = this.extraParams;
    this.scene_type = scene;
    this.field.parts.comp_scene.parts.loader_bg.url = PathConfig.getBigBGUrl(
      `G_XB_BG${scene}`,
      PathConfig.RES_SUFFIX_JPG,
    );
    this.setAuto(false);
    this.setReady(true);
    this.parts.btn_stopClick.visible = false;
    this.battle_mk_info = undefined;
    this.cur_mosterId = 0;
    this.showTarget();
    this.showHero();
  }

  override askServer(): void {
    if (!WorldBossUtil.Model.worldBossData) WorldBossUtil.Ctrl.CS_HuntingData();
  }

  override onResize(): void {
    super.onResize();
    if (!this.beast) return;
    const { btn_Myspine, comp_scene } = this.field.parts;
    const grown = growFromEave(this.field, this.height, LEAST);
    btn_Myspine.scaleX = btn_Myspine.scaleY = Math.min(LARGEST_HERO, grown);
    // Where beasts are small, the ground comes up to their feet.
    comp_scene.y = EAVE + Math.min(0, (grown - 1) * FLOOR);
  }

  override onDispose(): void {
    this.nextFiles?.release();
    this.nextFiles = null;
    this.thrown.clear();
    this.arrows.clear();
    stopTweens(this.heroHolder);
    steady([this.field]);
    this.sendNotification("World_Boss_Hunt_Battle_Close");
  }

  private get field() {
    return this.parts.frame.parts.comp_field;
  }
  private get heroHolder(): Component {
    return this.field.parts.btn_Myspine.parts.comp_hero;
  }
  private get isCleared(): boolean {
    return WorldBossUtil.sceneAllMonsterDie(this.scene_type);
  }
  /** Whether the beast that shows has fallen. */
  private get hasFallen(): boolean {
    const { monster = 0, monster_hit_point = 0 } = WorldBossUtil.Model.worldBossData ?? {};
    return monster !== this.cur_mosterId || monster_hit_point <= 0;
  }

  // --- what shows ---

  /** The country may have been cleared while the connection was lost; then nothing is left to do here. */
  private onInfo(): void {
    if (this.battleStart) return;
    if (this.isCleared) {
      this.hide();
      return;
    }
    this.showTarget();
    this.showHero();
  }

  /** A chosen hero comes in once the present attack is over. */
  private onPicked(): void {
    if (!this.battleStart) this.showHero();
  }

  private showTarget(): void {
    const { worldBossData } = WorldBossUtil.Model;
    const row = CHunting.take(worldBossData?.monster ?? 0);
    this.showDefeated();
    if (!worldBossData || !row) {
      showBlood(this.parts.bar_blood, 0);
      return;
    }
    if (row.id !== this.cur_mosterId) {
      this.beast.show(null);
      this.field.parts.comp_stage.parts.btn_spine.alpha = 0;
    }
    this.cur_mosterId = row.id;
    this.beast.show({ model: row.model });
    this.setTitleStr(row.animal_name);
    showBlood(this.parts.bar_blood, worldBossData.monster_hit_point, worldBossData.monster_hit_point_total);
  }

  private showDefeated(): void {
    const { scene_type: scene } = this;
    this.parts.txt_remain.text = `${WorldBossUtil.getDefeatCount(scene)}/${WorldBossUtil.getTotalCount(scene)}`;
  }

  /** Lets the hero whose turn it is come in, even if it is the same one again. */
  private showHero(): void {
    const before = this.battle_mk_info;
    const hero = WorldBossUtil.Model.guestBattleAry.find(({ remainCount }) => remainCount > 0);
    this.battle_mk_info = hero;
    this.pages.c1.selectedPage = hero ? "fight" : "rest";
    this.heroHolder.visible = !!hero;
    if (!hero) {
      const { Model } = WorldBossUtil;
      const isHelped = Model.helpRemainTime() > 0 && Model.helpList.some(({ remainCount }) => remainCount);
      this.parts.txt_rest.text = isHelped ? rests.helped : rests.alone;
      return;
    }
    const { txt_guestName, txt_money } = this.parts.comp_guest.parts;
    txt_guestName.text = hero.HeroName;
    txt_money.text = `战力:${EuiUtils.overLength(hero.makeMoney)}`;
    const look = hero.isOwn ? heroLook(hero.ID) : { model: ServantUtil.getServantSpineName(hero.ID) };
    const { heroHolder } = this;
    const far = this.height / 2;
    stopTweens(heroHolder);
    if (!before) {
      heroHolder.x = 0;
      heroHolder.alpha = 1;
      this.hero.show(look);
      return;
    }
    tween<Component>(heroHolder)
      .to({ x: far, alpha: 0 }, LEAVE_MS)
      .call(() => this.hero.show(look))
      .to({ x: -far, alpha: 0.2 }, 0)
      .to({ x: 0, alpha: 1 }, COME_MS, "backOut");
  }

  /** The button tells by its look whether an attack is on its way. */
  private setReady(isReady: boolean): void {
    this.battleStart = !isReady;
    this.parts.btn_battle.enabled = isReady;
  }

  private setAuto(isOn: boolean): void {
    this.isAuto = isOn;
    this.parts.btn_auto.shine(isOn);
  }

  // --- an attack ---

  /** When no hero is left, auto mode only pauses: it goes on with the next attack by hand. */
  private onBattle(): void {
    if (this.battleStart) return;
    if (!canAttack(type_hunt, this.battle_mk_info)) {
      this.parts.btn_auto.shine(false);
      return;
    }
    App.SoundMgr.playEffect("hit");
    this.attack();
  }

  private onAuto(): void {
    if (!canAttack(type_hunt, this.battle_mk_info)) return;
    this.setAuto(!this.parts.btn_auto.isShining);
    if (this.isAuto && !this.battleStart) this.attack();
  }

  private attack(): void {
    this.setReady(false);
    // Auto mode that has paused goes on with this attack.
    this.parts.btn_auto.shine(this.isAuto);
    const { btn_spine } = this.field.parts.comp_stage.parts;
    this.hero.act("attack");
    this.arrows.shoot({ x: btn_spine.x, y: btn_spine.y + CHEST });
    this.thrown.throw(this.battle_mk_info?.Type ?? 1, btn_spine, CHEST, () => {
      this.beast.act("hit");
      shake([this.field], BLOW);
      this.addTimer(REQUEST_MS, 1, this.request, this);
    });
  }

  private request(): void {
    const hero = this.battle_mk_info;
    if (hero) WorldBossUtil.Ctrl.CS_ActtackBoss(hero.ID, hero.roleId, 1);
  }

  private onSuccess(): void {
    const { monster = 0, monster_hit_point = 0 } = WorldBossUtil.Model.worldBossData ?? {};
    if (!this.hasFallen) {
      showBlood(this.parts.bar_blood, monster_hit_point);
      this.addTimer(NEXT_MS, 1, this.goOn, this);
      return;
    }
    showBlood(this.parts.bar_blood, 0);
    this.beast.end("die");
    shake([this.field], FALL);
    this.showDefeated();
    if (this.isCleared) this.showCleared();
    else this.fetch(monster);
    this.addTimer(SPOILS_MS, 1, this.passSpoils, this);
  }

  /** Loads the next beast while the player looks at the spoils. */
  private fetch(beastId: number): void {
    const row = CHunting.take(beastId);
    if (!row) return;
    this.nextFiles?.release();
    const files = new ModelFiles(row.model);
    this.nextFiles = files;
    const isWanted = () => this.nextFiles === files;
    // A figure that can't be loaded reports that itself.
    files.load(isWanted, isWanted).catch(() => {});
  }

  private showCleared(): void {
    const { btn_stopClick } = this.parts;
    this.setAuto(false);
    btn_stopClick.visible = true;
    btn_stopClick.getTransition("stamp")?.play();
  }

  private onFailure(isLost: boolean): void {
    if (!isLost) this.setAuto(false);
    this.goOn();
  }

  /** Whether spoils show, or are about to. */
  private get hasSpoils(): boolean {
    return spoils.some((name) => App.ViewMgr.isShow(name) || App.ViewMgr.isComing(name));
  }

  /** Goes on once the player has closed the spoils. In auto mode they are closed here, as long as heroes are left. */
  private passSpoils(): void {
    if (!this.hasSpoils) {
      this.addTimer(QUIET_MS, 1, this.goOn, this);
      return;
    }
    const shown = spoils.find((name) => App.ViewMgr.isShow(name));
    const goesOn =
      this.isAuto && WorldBossUtil.Model.guestBattleAry.some(({ remainCount }) => remainCount > 0);
    if (goesOn && shown) App.ViewMgr.closePanel(shown);
    this.addTimer(goesOn ? NEXT_SPOILS_MS : QUIET_MS, 1, this.passSpoils, this);
  }

  /** What the player has opened himself, such as a box, doesn't hold up the hunt. */
  private goOn(): void {
    if (this.hasFallen && this.hasSpoils) {
      this.passSpoils();
      return;
    }
    if (this.isCleared) {
      this.hide();
      return;
    }
    this.showHero();
    this.setReady(true);
    this.showTarget();
    if (this.isAuto && this.battle_mk_info) this.onBattle();
    else this.parts.btn_auto.shine(false);
  }
}
