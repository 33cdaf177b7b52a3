import { App } from "../../core/App";
import { PathConfig } from "../../core/text/PathConfig";
import { BaseView } from "../../core/view/BaseView";
import { ViewExclusionEnum } from "../../core/view/ViewExclusion";
import { CGuest } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { Component } from "../../platform/kit/Component";
import { timers } from "../../platform/time/Timers";
import { stopTweens, tween } from "../../platform/time/Tween";
import { weaponOf } from "../../ui/figures/heroWeapons";
import { EsystemType } from "../../ui/open/EsystemType";
import { SystemUtils } from "../../ui/open/SystemUtils";
import { ModelFiles } from "../../ui/spine/ModelFiles";
import { type BattleHeroCom, GREAT } from "./BattleHeroCom";
import { BattleTypeEnum } from "./BattleTypeEnum";
import { fighterLook } from "./fighterLook";
import { Missile } from "./Missile";
import { type BattleStep, type Both, type Clash, planBattle, shareLost } from "./planBattle";
import { SkipLock } from "./SkipLock";
import { sampleFight } from "./sampleFight";
import { shake, steady } from "./shake";

const [USUAL_SPEED, HIGH_SPEED] = [1.5, 2];
/** How often, and how long each time, a fight waits for the figures of the first two heroes. */
const [HOLDS, HOLD_MS] = [25, 100];
const AIM_MS = 400;
const SHAKE = 8;
const TINT_MS = 250;
const SLASH_MS = 70;
const [CALM, STRUCK] = [0xffffff, 0xb0a0c0];
/** The height that the line-ups take above and below the field. */
const LINE_UPS = 300;

type Doing = { [What in BattleStep["what"]]: (step: Extract<BattleStep, { what: What }>) => void };
const sides = [0, 1] as const;

interface SkillShown {
  readonly isMine: boolean;
  readonly heroId: number;
  readonly skillId: number;
  /** The player's heroes on whom the skill acts. */
  readonly touched: readonly number[];
}

const skillsOf = (
  isMine: boolean,
  heroes: readonly proto.BattleGuestData[],
  touched: (skill: proto.SkillData) => readonly number[],
): SkillShown[] =>
  heroes.flatMap(({ guestId, skillList }) =>
    skillList.map((skill) => ({ isMine, heroId: guestId, skillId: skill.skillId, touched: touched(skill) })),
  );

/** Shows a fight from its first skill to its last blow, and stays until the panel with the result closes it. */
export class BattleMainView extends BaseView.of("Battle/Main") {
  static override sample(): unknown[] {
    return [sampleFight(), BattleTypeEnum.shang_zhan, true];
  }

  override extraParams: [fight: proto.BattleRoundData, type: BattleTypeEnum, isRepeat: boolean];
  private lineUps: Both<readonly proto.BattleGuestData[]>;
  private skills: readonly SkillShown[] = [];
  private steps: BattleStep[] = [];
  private speed = USUAL_SPEED;
  private holds = 0;
  private isOver = false;
  private skipLock: SkipLock;
  private models: readonly ModelFiles[] = [];
  private missiles: Both<Missile>;

  private readonly doing: Doing = {
    skill: ({ index }) => this.showSkill(index),
    lineUp: () => this.lineUp(),
    clash: (clash) => this.clash(clash),
    next: ({ fighters, left }) => this.sendIn(fighters, left),
    end: () => this.end(),
  };

  override initSkin(): void {
    this.exclusion = ViewExclusionEnum.BattleMainView;
    this.skipLock = new SkipLock(this.parts.btn_jump);
    const { comp_effects } = this.parts.comp_fight.parts.comp_field.parts;
    this.missiles = [new Missile(comp_effects, -1), new Missile(comp_effects, 1)];
  }

  override addEvent(): void {
    this.onTaps({ btn_jump: this.end, btn_speedUp: this.changeSpeed });
  }

  override initData(): void {
    const [{ myGuest, otherGuest }, type] = this.extraParams;
    this.lineUps = [myGuest, otherGuest];
    // The skills of the player's last hero are shown first.
    const showsSkills = type === BattleTypeEnum.shang_zhan;
    this.skills = showsSkills
      ? [
          ...skillsOf(true, myGuest.slice().reverse(), ({ myTargetList }) => myTargetList),
          ...skillsOf(false, otherGuest, ({ otherTargetList }) => otherTargetList),
        ]
      : [];
    const powers = this.lineUps.map((guests) => guests.map(({ monSpeed }) => monSpeed));
    this.steps = planBattle(powers as [number[], number[]], this.skills.length);

    const { comp_scene, btn_speedUp } = this.parts;
    comp_scene.parts.load_bg.url = PathConfig.getBigBGUrl(
      type === BattleTypeEnum.shang_zhan ? "battleBg2" : "battleBg1",
      ".jpg",
    );
    this.speed = USUAL_SPEED;
    btn_speedUp.selected = false;
    btn_speedUp.visible = SystemUtils.checkIsOpenBySysId(EsystemType.battle_speed);
    this.skipLock.begin();
    this.fitField();
    this.isOver = false;
    this.loadModels();
    const { skillCom, heroSkillHeadCom1 } = this.parts;
    skillCom.visible = heroSkillHeadCom1.visible = false;
    // The page shows at once, but the first skill waits until the figures are there.
    if (this.skills.length) {
      this.pages.c1.selectedPage = "skill";
      this.goOn();
    } else this.doNext();
  }

  override onResize(): void {
    super.onResize();
    this.fitField();
  }

  override onDispose(): void {
    this.stop();
    this.skipLock.stop();
    for (const files of this.models) files.release();
    this.models = [];
    // A fight that something else has closed still has its result; a replay has none.
    const [, , isRepeat] = this.extraParams;
    if (!isRepeat) this.end();
  }

  /** Loads all figures ahead, so that the next hero is there at once. The fight waits for the first two. */
  private loadModels(): void {
    const modelsOf = (side: 0 | 1) =>
      this.lineUps[side].map(({ guestId }) => fighterLook(guestId, side === 0).model);
    const mine = modelsOf(0);
    const looks = new Set([...mine.slice(0, 1), ...modelsOf(1), ...mine]);
    this.models = [...looks].filter(Boolean).map((model) => new ModelFiles(model));
    const { models } = this;
    const isHere = () => this.models === models;
    // A figure that fails to load reports it itself.
    const loads = models.map((files) => files.load(isHere, isHere).catch(() => {}));
    this.holds = HOLDS;
    Promise.all(loads.slice(0, 2)).then(() => {
      if (isHere()) this.holds = 0;
    });
  }

  private fitField(): void {
    const { comp_field } = this.parts.comp_fight.parts;
    comp_field.scaleX = comp_field.scaleY = Math.min(1, (this.height - LINE_UPS) / comp_field.height);
  }

  private goOn(): void {
    if (this.holds > 0) {
      this.holds--;
      timers.start(HOLD_MS, 1, this.goOn, this);
      return;
    }
    this.doNext();
  }

  private doNext(): void {
    const step = this.steps.shift();
    if (!step) return;
    if (step.ms) timers.start(Math.floor(step.ms / this.speed), 1, this.goOn, this);
    (this.doing[step.what] as (step: BattleStep) => void)(step);
  }

  private stop(): void {
    this.steps = [];
    for (const step of [this.goOn, this.throwAll]) timers.stop(step, this);
    for (const missile of this.missiles) missile.clear();
    this.steady();
  }

  /** Ends the fight only once, whether it was seen to the end or skipped. */
  private end(): void {
    if (this.isOver) return;
    this.isOver = true;
    this.stop();
    const [, type, isRepeat] = this.extraParams;
    this.sendNotification("BATTLE_END", [type, isRepeat]);
  }

  private changeSpeed(): void {
    this.speed = this.parts.btn_speedUp.selected ? HIGH_SPEED : USUAL_SPEED;
  }

  // --- what happens ---

  private showSkill(index: number): void {
    const shown = this.skills[index];
    if (!shown) return;
    const { skillCom, heroSkillHeadCom1 } = this.parts;
    skillCom.visible = heroSkillHeadCom1.visible = true;
    skillCom.setData(shown.heroId, shown.skillId, shown.isMine);
    heroSkillHeadCom1.showHelped(this.lineUps[0], shown.touched);
  }

  private get cards(): Both<BattleHeroCom> {
    const { heroCom1, heroCom2 } = this.parts.comp_fight.parts.comp_field.parts;
    return [heroCom1, heroCom2];
  }

  private lineUp(): void {
    this.pages.c1.selectedPage = "fight";
    const { heroHeadCom1, heroHeadCom2 } = this.parts;
    heroHeadCom1.init(this.lineUps[0], true, this.speed);
    heroHeadCom2.init(this.lineUps[1], false, this.speed);
    for (const side of sides) {
      this.cards[side].enter(side === 0);
      const first = this.lineUps[side][0];
      if (first) this.cards[side].sendIn(first, first.monSpeed);
    }
  }

  private sendIn(fighters: Both<number>, left: Both<number>): void {
    const { heroHeadCom1, heroHeadCom2 } = this.parts;
    heroHeadCom1.moveTo(fighters[0], this.speed);
    heroHeadCom2.moveTo(fighters[1], this.speed);
    for (const side of sides) {
      const guest = this.lineUps[side][fighters[side]];
      if (guest) this.cards[side].sendIn(guest, left[side]);
    }
  }

  private clash(clash: Clash): void {
    for (const card of this.cards) card.attack();
    timers.start(Math.floor(AIM_MS / this.speed), 1, this.throwAll, this, clash);
  }

  /** Both blows land at once; the scene shakes for the heavier one. */
  private throwAll(clash: Clash): void {
    for (const side of sides) {
      const other = side ? 0 : 1;
      const guest = this.lineUps[side][clash.fighters[side]];
      const weapon = weaponOf(CGuest.take(guest?.guestId ?? 0)?.job);
      const share = shareLost(clash, other);
      this.missiles[side].fly(this.cards[side], this.cards[other], weapon, share, this.speed, () => {
        if (side === 0 && weapon.sound) App.SoundMgr.playEffect(weapon.sound);
        this.cards[other].hit(clash.left[other], share, this.speed);
        if (share > GREAT && share >= shareLost(clash, side)) this.strike(this.cards[other], share);
      });
    }
  }

  private get shaking(): readonly Component[] {
    return [this.parts.comp_scene, this.parts.comp_fight];
  }

  private steady(): void {
    const { load_bg } = this.parts.comp_scene.parts;
    const { img_slash } = this.parts.comp_fight.parts.comp_field.parts;
    for (const part of [load_bg, img_slash]) stopTweens(part);
    img_slash.visible = false;
    steady(this.shaking);
    load_bg.tint = CALM;
  }

  /** A great blow shakes the whole scene, but never the heads and buttons. */
  private strike({ x, y, width, height }: BattleHeroCom, share: number): void {
    this.steady();
    shake(this.shaking, SHAKE * share, this.speed);
    const { img_slash } = this.parts.comp_fight.parts.comp_field.parts;
    img_slash.setXY(x + (width - img_slash.width) / 2, y + (height - img_slash.height) / 2);
    img_slash.visible = true;
    img_slash.alpha = 1;
    img_slash.scaleX = 0.3;
    tween<typeof img_slash>(img_slash)
      .to({ scaleX: 1 }, SLASH_MS / this.speed, "quadOut")
      .to({ alpha: 0 }, TINT_MS / this.speed);
    const { load_bg } = this.parts.comp_scene.parts;
    load_bg.tint = STRUCK;
    tween(load_bg)
      .wait(TINT_MS / this.speed)
      .call(() => {
        load_bg.tint = CALM;
      });
  }
}
