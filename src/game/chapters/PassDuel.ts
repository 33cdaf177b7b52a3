import { App } from "../../core/App";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import type { CChapterEnemy } from "../../data/tables";
import { AvatarPart } from "../../engine/avatar/AvatarPart";
import { Effect } from "../../engine/avatar/Effect";
import { EGlobal } from "../../engine/avatar/EGlobal";
import type { Display } from "../../platform/display/Display";
import { after } from "../../platform/time/Timers";
import { tween } from "../../platform/time/Tween";
import type { Weapon } from "../../ui/figures/heroWeapons";
import { heroLook } from "../../ui/figures/looks";
import { PersonFigure } from "../../ui/figures/PersonFigure";
import { FloatingDamage } from "../battle/FloatingDamage";
import { Versus } from "../battle/Versus";

const folder = "resource/assets/image/passCity/twoBuild/";
const SPEECH_MS = 5000;
const IMPACT_MS = 1000;
/** On a low screen both figures are seen from the waist up. */
const NEAR_BY = 0.6;
/** Below this height there is no room for words beside two heads. */
const LEAST_FOR_WORDS = 600;

export interface Missile extends Weapon {
  /** How long it flies. */
  readonly ms: number;
}

/** The player's hero and the boss, face to face. */
export class PassDuel extends BaseSimpleView.of("Pass/PassDuel") {
  private boss: PersonFigure;
  private hero: PersonFigure;
  private damage: FloatingDamage;
  private heroId = 0;
  private row: Readonly<CChapterEnemy> | null = null;
  private versus: Versus;

  override initSkin(): void {
    const { comp_boss, comp_curHero, btn_blood } = this.parts;
    this.boss = new PersonFigure(comp_boss, "fit", NEAR_BY);
    this.hero = new PersonFigure(comp_curHero, "fit", NEAR_BY);
    this.damage = new FloatingDamage(btn_blood, "Pass/Lab_blood");
    this.versus = new Versus(this.parts.btn_vs_effect);
  }

  override onDispose(): void {
    this.versus.clear();
    this.damage.clear();
    for (const effect of [...this.parts.comp_effects.children]) effect.dispose();
    this.heroId = 0;
  }

  /** The two sides close on each other, then the boss and the hero come in. */
  enter(row: Readonly<CChapterEnemy> | null, cityType: number): void {
    this.row = row;
    this.parts.btn_battle_bg_up.parts.loader_far.url = `${folder}pass_bg_${cityType}.png`;
    this.parts.btn_battle_bg_down.parts.loader_half.url = `${folder}pass_half_${cityType}.png`;
    this.boss.show(row ? { model: row.boss_photo } : null);
    this.parts.comp_dialog.visible = this.height >= LEAST_FOR_WORDS;
    this.speak();
    this.addTimer(SPEECH_MS, -1, this.speak, this);
    this.getTransition("enter")?.play();
  }

  /** Shows one of the boss's three lines; the second one comes as often as the two others together. */
  private speak(): void {
    const { row } = this;
    this.parts.title.text = [row?.talk1, row?.talk2, row?.talk3][Math.round(Math.random() * 2)] ?? "";
  }

  sendOut(heroId: number, missile?: Missile): void {
    const isNew = heroId !== this.heroId && this.heroId > 0;
    this.heroId = heroId;
    this.hero.show(heroId ? heroLook(heroId) : null);
    if (isNew) this.getTransition("send")?.play();
    if (missile?.effect) void AvatarPart.prepare(`${EGlobal.eid}_${missile.effect}`, ["stand", "attack"]);
  }

  /** Lets the letters "VS" come together; then the fight may begin. */
  showVersus(onReady: () => void): void {
    this.versus.show(() => {
      this.versus.clear();
      onReady();
    });
  }

  attack(missile: Missile): void {
    this.hero.act("attack");
    this.throwFrom(this.parts.btn_attack_effect, missile);
  }

  /** Throws something from anywhere on the screen at the boss. */
  throwFrom(start: Display, { effect, ms, sound }: Missile): void {
    const { btn_blood } = this.parts;
    const from = start.toSpaceOf(this, start.width / 2, start.height / 2);
    const thing = this.parts.comp_effects.addChild(new Effect());
    thing.setXY(from.x, from.y);
    if (effect) thing.loadEffect(effect);
    tween<Effect>(thing)
      .to({ x: btn_blood.x, y: btn_blood.y }, ms)
      .call(() => {
        thing.dispose();
        this.burst(effect);
        App.SoundMgr.playEffect(sound);
        this.getTransition("t1")?.play();
      });
  }

  private burst(effectId: string): void {
    const { comp_effects, btn_blood } = this.parts;
    const burst = comp_effects.addChild(new Effect());
    burst.setXY(btn_blood.x, btn_blood.y);
    if (effectId) burst.loadEffect(effectId, undefined, { act: "attack" });
    after(IMPACT_MS, () => burst.dispose());
  }

  hit(damage: number): void {
    this.damage.show(damage);
    this.boss.act("hit");
  }
}
