import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { BaseView } from "../../core/view/BaseView";
import { CChapterEnemy, CInspire } from "../../data/tables";
import { isAwaited } from "../../net/send";
import type { ItemClick } from "../../platform/kit/list/List";
import { timers } from "../../platform/time/Timers";
import { weaponOf } from "../../ui/figures/heroWeapons";
import { EsystemType } from "../../ui/open/EsystemType";
import { PassConst } from "./PassConst";
import type { Missile } from "./PassDuel";
import type { PassHeroData } from "./PassHeroData";
import { PassUtil } from "./PassUtil";

/** How long after a missile's hit the attack is sent. */
const BLOW_MS = 500;
const BURST_MS = 1100;
/** How long after an answer the next attack follows. */
const AGAIN_MS = 500;
const STEP_MS = 1500;
/** How long the two sides take to close on each other. */
const CLOSED_MS = 600;
/** How long after the last blow the panel tells that all heroes are spent. */
const SPENT_MS = 600;
const WHOLE = 10_000;
/** How far the bar lies within its frame. */
const INSET = 3;

const FLIGHT_MS = 250;
const missileOf = (job = 0): Missile => ({ ...weaponOf(job), ms: FLIGHT_MS });
const bomb: Missile = { effect: "zd003", sound: "fightboom", ms: 200 };

export class PassFighter extends BaseItemView.of("Pass/PassFighter") {
  show({ hero, remainbattle }: PassHeroData): void {
    const { Config: row } = hero;
    if (!row) return;
    const value = `${remainbattle}/${PassConst.MaxBattleCount}`;
    this.parts.seat.show({ ...row, name: row.guestName, value }, true);
    this.title = row.guestName;
    this.grayed = remainbattle <= 0;
  }
}

/** The fight with a chapter's boss: heroes attack one after the other, each a few times, and items weaken him. */
export class PassBargainPanel extends BaseView.of("Pass/PassBargain") {
  private heroes: PassHeroData[] = [];
  /** The two sides are coming, or a blow is under way. */
  private isBusy = false;
  /** A blow flies, or waits for its answer. */
  private isStriking = false;
  /** Points at the button for inspiration after the player was told of it. */
  private finger: MovieClipBase;

  override initSkin(): void {
    this.finger = PoolMgr.create(MovieClipBase, "PassBargainPanel");
    this.finger.setXY(50, 50);
    this.finger.playMcByName("guide");
  }

  override addEvent(): void {
    this.onTaps({
      btn_battle: this.attack,
      btn_reset: this.reset,
      btn_inspire1: this.inspire,
      comp_cost_1: this.inspire,
      list_hero: this.pick,
      btn_oneKey: this.openRun,
      btn_working: () => App.ViewMgr.openPanel("PassOneKeyTracePanel"),
    });
    this.onNotices({
      Pass_Attack_Succeed: this.onBlow,
      Pass_Attack_Failure: this.rest,
      Pass_Inspire_Info: this.onInspired,
      Pass_Reset_Hero_Data: this.onReset,
      Pass_OneKey_Trace: this.showRun,
      Pass_OneKey_Stop: this.showRun,
      Pass_OneKey_Inspire: this.goOn,
      Pass_Inspire_Finger: () => this.parts.comp_cost_1.addChild(this.finger),
      LINE_RESTORED: this.takeUp,
    });
  }

  override initData(): void {
    const { chapter } = PassUtil;
    const row = CChapterEnemy.take(chapter?.boss_id ?? 0);
    PassUtil.Model.selBattleId = 0;
    this.setTitleStr(`${chapter?.id ?? 1}.${chapter?.chapter_name ?? ""}`);
    this.parts.txt_bossName.text = row?.boss_name ?? "";
    this.refresh();
    this.showPage();
    this.showRun();
    this.isStriking = false;
    this.setBusy(true);
    this.parts.comp_duel.enter(row, PassUtil.Model.cityType);
    this.addTimer(CLOSED_MS, 1, this.begin, this);
  }

  override onDispose(): void {
    this.finger.removeFromParent();
  }

  private begin(): void {
    this.parts.comp_duel.showVersus(() => this.rest());
    this.addTimer(STEP_MS, 1, this.goOn, this);
  }

  /** The answer to a blow, even to the last one, may have been lost with the connection. */
  private takeUp(): void {
    const isLost = this.isStriking && !timers.isRunning(this.strike, this);
    if (isLost) this.rest();
    this.refresh();
    if (isLost && !PassUtil.Model.enemyPoints) this.hide();
    else if (PassUtil.Model.oenkeyTrace) this.goOn();
    else if (isLost && this.parts.btn_auto.selected) this.attack();
  }

  // --- what it shows ---

  private get attacker(): PassHeroData | undefined {
    const fit = this.heroes.filter(({ remainbattle }) => remainbattle > 0);
    return fit.find(({ id }) => id === PassUtil.Model.selBattleId) ?? fit[0];
  }

  private refresh(): void {
    this.heroes = PassUtil.Model.strongestHeroes;
    const { list_hero, txt_remain, txt_heroName, txt_power, group_item, comp_cost_1 } = this.parts;
    const { attacker, heroes } = this;
    const fit = heroes.filter(({ remainbattle }) => remainbattle > 0).length;
    list_hero.show(heroes, (row, hero) => row.show(hero));
    list_hero.selectedIndex = attacker ? heroes.indexOf(attacker) : -1;
    txt_remain.text = `剩余:${fit}/${heroes.length}`;
    txt_heroName.text = attacker?.hero.Config?.guestName ?? "";
    txt_power.text = attacker ? `戰力:${EuiUtils.overLength(attacker.power)}` : "";
    this.parts.comp_duel.sendOut(attacker?.id ?? 0, missileOf(attacker?.hero.Type));
    const price = PassUtil.inspirePrice;
    group_item.visible = price > 0;
    if (price) comp_cost_1.setBagResInfo(CInspire.take(PassConst.InspireType_1)?.cost_type ?? 0, price);
    this.parts.group_auto.visible = App.SysOpenMgr.checkIsOpen(EsystemType.Pass_Auto_Battle).val;
    this.showBlood();
    if (attacker) this.showPage();
    else this.addTimer(SPENT_MS, 1, this.showPage, this);
  }

  private showPage(): void {
    const isSpent = !this.attacker && PassUtil.Model.enemyPoints > 0;
    this.pages.c1.selectedPage = isSpent ? "spent" : "fight";
  }

  /** The part that inspirations have taken lies pale beside what the boss has left. */
  private showBlood(): void {
    const { passInfo, enemyPoints } = PassUtil.Model;
    const total = Number(passInfo?.enemy_total_hit_point ?? 0);
    const effect = CInspire.take(PassConst.InspireType_1)?.inspire_effect ?? 0;
    const cuts = passInfo?.itemNumberOfCuts ?? 0;
    const cut = Math.floor((cuts * total * effect) / WHOLE);
    const { progressBar1, img_item, txt_points, txt_des1 } = this.parts;
    progressBar1.max = total;
    progressBar1.value = enemyPoints;
    progressBar1.title = "";
    txt_points.text = `${EuiUtils.overLength(enemyPoints)}/${EuiUtils.overLength(total)}`;
    const wide = (points: number) => (total ? (points / total) * (progressBar1.width - 2 * INSET) : 0);
    img_item.visible = txt_des1.visible = cuts > 0 && PassUtil.inspirePrice > 0;
    img_item.x = progressBar1.x + INSET + wide(enemyPoints);
    img_item.width = wide(cut);
    txt_des1.text = `-${(total ? (100 * cut) / total : 0).toFixed(2)}%`;
    txt_des1.x = img_item.x + (img_item.width - txt_des1.width) / 2;
  }

  private showRun(): void {
    const isRun = PassUtil.Model.oenkeyTrace;
    this.parts.btn_empty.visible = isRun;
    this.parts.btn_oneKey.visible = !isRun;
    this.parts.btn_working.visible = isRun;
  }

  private openRun(): void {
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.Pass_OneKey_Trace, true).val) return;
    App.ViewMgr.openPanel("PassOneKeyTracePanel");
  }

  // --- blows ---

  private setBusy(isBusy: boolean): void {
    this.isBusy = isBusy;
    this.parts.btn_battle.enabled = !isBusy && PassUtil.Model.enemyPoints > 0;
  }
  private rest(): void {
    this.isStriking = false;
    this.setBusy(false);
  }

  private pick({ index }: ItemClick): void {
    const hero = this.heroes[index];
    if (hero && hero.remainbattle > 0 && hero !== this.attacker) {
      PassUtil.Model.selBattleId = hero.id;
    }
    this.refresh();
  }

  private attack(): void {
    if (!PassUtil.Model.enemyPoints || this.isBusy) return;
    const { attacker } = this;
    if (!attacker) {
      PassUtil.Ctrl.stopOneKey();
      App.TipsMgr.ScaleTips("無可上陣英雄");
      return;
    }
    this.isStriking = true;
    this.setBusy(true);
    App.SoundMgr.playEffect("hit");
    const missile = missileOf(attacker.hero.Type);
    this.parts.comp_duel.attack(missile);
    // The hero who was sent out fights, even if another one is picked meanwhile.
    this.addTimer(missile.ms + BLOW_MS, 1, this.strike, this, attacker.id);
  }

  /** Strikes the boss, unless an inspiration has beaten him meanwhile. */
  private strike(heroId: number): void {
    const { passInfo, enemyPoints } = PassUtil.Model;
    if (passInfo && enemyPoints) PassUtil.Ctrl.CS_AttackEnemy(passInfo.enemy_id, heroId, false);
  }

  /** After his blow, a hero who was picked isn't picked any more. */
  private onBlow([, heroId, damage]: readonly [unknown, number, number]): void {
    if (PassUtil.Model.selBattleId === heroId) PassUtil.Model.selBattleId = 0;
    this.rest();
    this.parts.comp_duel.hit(damage);
    this.refresh();
    if (!PassUtil.Model.enemyPoints) this.parts.btn_empty.visible = true;
    else if (PassUtil.Model.oenkeyTrace) this.addTimer(AGAIN_MS, 1, this.goOn, this);
    else if (this.parts.btn_auto.selected) this.addTimer(AGAIN_MS, 1, this.attack, this);
  }

  private reset(): void {
    // The attack button takes the place of this one, and has to wait until the fight begins again.
    this.setBusy(true);
    this.parts.comp_duel.showVersus(() => this.rest());
    PassUtil.Ctrl.CS_ResetAlreadySelectDg();
  }

  private onReset(): void {
    this.refresh();
    this.addTimer(STEP_MS, 1, this.goOn, this);
  }

  // --- inspiration ---

  private inspire(): void {
    const { passInfo, enemyPoints } = PassUtil.Model;
    if (!passInfo || !enemyPoints || timers.isRunning(this.sendInspire, this)) return;
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.Inspire).val) return;
    this.finger.removeFromParent();
    App.SoundMgr.playEffect("support");
    const row = CInspire.take(PassConst.InspireType_1);
    const { comp_cost_1 } = this.parts;
    if (!row || !PassUtil.inspirePrice || row.inspire_times <= passInfo.itemNumberOfCuts) {
      App.TipsMgr.ScaleTips("道具鼓舞已到達上限");
      PassUtil.Ctrl.stopOneKey();
    } else if (!comp_cost_1.isEnough) {
      comp_cost_1.showTips("", false, true);
      PassUtil.Ctrl.stopOneKey();
    } else {
      this.parts.comp_duel.throwFrom(comp_cost_1, bomb);
      this.addTimer(bomb.ms + BURST_MS, 1, this.sendInspire, this);
    }
  }

  /** A blow may have beaten the boss meanwhile. */
  private sendInspire(): void {
    if (PassUtil.Model.enemyPoints) PassUtil.Ctrl.CS_Inspire();
  }

  private onInspired([damage]: readonly [damage: number]): void {
    // While this inspiration was on its way, the last hero's blow may have opened the dialogue about a defeat.
    if (!PassUtil.Model.enemyPoints) App.ViewMgr.closePanel("ComFailureDialog");
    this.parts.comp_duel.hit(damage);
    this.refresh();
    this.goOn();
  }

  /** Takes the next step of a run. Once the run has spent its inspires, the heroes may all attack again. */
  private goOn(): void {
    // The run goes on once the last inspiration is answered, since that counts only then.
    if (!PassUtil.Model.oenkeyTrace || isAwaited("CSCutBossHitPoint")) return;
    const step = PassUtil.nextStep;
    const why = step.act === "stop" ? step.why : step.act;
    if (why === "beaten") PassUtil.Ctrl.stopOneKey();
    else if (why === "budget") this.reset();
    // If no hero or no item is left, `attack` and `inspire` say so and end the run.
    else if (why === "attack" || why === "heroes") this.attack();
    else this.inspire();
  }
}
