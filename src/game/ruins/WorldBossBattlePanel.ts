import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { clockText } from "../../core/text/durations";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseView } from "../../core/view/BaseView";
import type { proto } from "../../net/proto";
import type { KitPart } from "../../platform/kit/KitObject";
import { stopTweens, tween } from "../../platform/time/Tween";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { faceOf, showPlayer } from "../../ui/players/showPlayer";
import { FloatingDamage } from "../battle/FloatingDamage";
import { shake, steady } from "../battle/shake";
import { AttackingPlayers } from "./AttackingPlayers";
import { canAttack } from "./canAttack";
import { EAVE, growFromEave } from "./growFromEave";
import { HeroRow, placesOf } from "./HeroRow";
import { HeroThrow } from "./HeroThrow";
import { StoneGiant } from "./StoneGiant";
import { showBlood } from "./showBlood";
import { WorldBossUtil } from "./WorldBossUtil";
import type { WorldServantData } from "./WorldServantData";

const { type_world_boss } = ActivityTypeEnum;
const REFRESH_MS = 10_000;
/** Time from the hit to the request, and from its answer to the next turn. */
const [REQUEST_MS, NEXT_MS] = [600, 500];
/** The magnification of a plain blow, which is worth just the hero's power. */
const PLAIN = 10_000;
/** Heights above the giant's feet. */
const [CHEST, KNEES] = [-280, -90];
const LEAST = 0.6;
const [STOMP, BLOW, GREAT_BLOW] = [5, 4, 14];
const [HEROES, OTHERS] = [9, 10];

/** All players against one giant: a blow is as good as the moment in which the drum was struck. */
export class WorldBossBattlePanel extends BaseView.of("WorldBoss/WorldBattle") {
  private giant: StoneGiant;
  private row: HeroRow;
  private others: AttackingPlayers;
  private thrown: HeroThrow;
  private damage: FloatingDamage;
  /** The boss when it was last drawn, 0 outside its hours. An answer that names another one means that it fell. */
  private cur_mosterId = 0;
  private isAuto = false;
  /** Whether an attack is on its way. */
  private battleStart = false;
  /** The hero who attacks; another one may stand in the middle meanwhile. */
  private attacker: WorldServantData | null = null;

  override initSkin(): void {
    const { parts } = this;
    const { btn_spine, btn_boss_effect } = this.stage.parts;
    this.giant = new StoneGiant(btn_spine, btn_boss_effect, () => shake([this.field], STOMP));
    this.row = new HeroRow(
      Array.from({ length: HEROES }, (_, i) => parts[`item_hero_${i}` as "item_hero_0"]),
    );
    this.others = new AttackingPlayers(
      Array.from({ length: OTHERS }, (_, i) => parts[`player_item_${i}` as "player_item_0"]),
    );
    this.thrown = new HeroThrow(parts.btn_effect);
    this.damage = new FloatingDamage(parts.btn_blood, "WorldBoss/Lab_blood");
  }

  override addEvent(): void {
    this.onTaps({
      btn_battle: this.onBattle,
      btn_auto: this.onAuto,
      btn_clickServant: () => App.ViewMgr.openPanel("WorldBossAppoint"),
      btn_show: this.showRanking,
    });
    this.onNotices({
      World_Boss_Battle_Result_Succeed: this.onSuccess,
      World_Boss_Battle_Result_Failure: this.onFailure,
      World_Boss_Hurt_First_Update: this.showTopDamage,
      World_Boss_Hurt_Panel_Close: this.hideRanking,
      World_Boss_BattleList_Update: this.showRow,
      World_Boss_Update_Hero_Show: this.showRow,
      Servant_Activity_Update: this.showRow,
      World_Boss_ShowPlayer_Update: (change) => this.others.change(change),
      World_Boss_Blood_Update: this.onOthersBlow,
      World_Boss_Info_Update: this.onNews,
    });
  }

  override initData(): void {
    this.battleStart = false;
    this.setAuto(false);
    this.setReady(true);
    this.hideRanking();
    this.onInfo();
    this.others.place(WorldBossUtil.Model.showPlayerDict.values());
    this.sendNotification("World_Boss_Update_Time");
    this.addTimer(REFRESH_MS, -1, this.refreshPlayers, this);
  }

  override askServer(): void {
    if (!this.boss) WorldBossUtil.Ctrl.CS_HuntingData();
    WorldBossUtil.Ctrl.CS_IntoWorldBossModule(true);
    this.refreshPlayers();
  }

  override onResize(): void {
    super.onResize();
    if (!this.row) return;
    const { btn_blood } = this.parts;
    const grown = growFromEave(this.field, this.height, LEAST);
    btn_blood.y = EAVE + (this.stage.parts.btn_spine.y + KNEES) * grown;
    this.others.fit(EAVE, grown);
    this.row.fit(this.contentPane?.grownHeight ?? 0);
  }

  override onDispose(): void {
    this.giant.leave();
    this.thrown.clear();
    this.damage.clear();
    this.others.stop();
    this.row.settle();
    steady([this.field]);
    WorldBossUtil.Ctrl.CS_IntoWorldBossModule(false);
  }

  private get field() {
    return this.parts.frame.parts.comp_field;
  }
  private get stage() {
    return this.field.parts.comp_stage;
  }
  /** Undefined once the hunt has begun: what was last drawn stays until the player leaves. */
  private get boss() {
    const { worldBossData } = WorldBossUtil.Model;
    return worldBossData?.actType === type_world_boss ? worldBossData : undefined;
  }
  private get isAlive(): boolean {
    return !!this.boss && this.boss.monster_hit_point > 0;
  }

  private refreshPlayers(): void {
    WorldBossUtil.Ctrl.CS_FreshAttackingRole();
  }

  // --- what shows ---

  private showBoss(): void {
    const { boss } = this;
    if (!boss) return;
    this.cur_mosterId = ActivityUtils.actIsOpen(boss.actId) ? boss.monster : 0;
    if (boss.BossBaseConfig) this.setTitleStr(boss.BossBaseConfig.animalName);
    this.showBlood();
    this.showTopDamage();
    const canFight = this.isAlive && !!this.row.fighting;
    this.pages.c1.selectedPage = canFight ? "fight" : "rest";
    this.showReason();
    this.showDefeater(boss.repsulor);
  }

  private showRanking(): void {
    this.parts.comp_empty.showHurt(this.boss?.actId ?? 0);
    this.pages.c2.selectedPage = "ranking";
  }
  private hideRanking(): void {
    this.pages.c2.selectedPage = "battle";
  }

  /** Shows why nobody can attack, and when the first hero has rested. */
  private showReason(): void {
    const { txt_rest } = this.parts;
    stopCountDown(txt_rest);
    txt_rest.text = this.isAlive ? "英雄休整中" : "首領已倒下";
    const ends = WorldBossUtil.Model.getDeadAry().map(({ coolingTime }) => coolingTime);
    if (!this.isAlive || !ends.some(Boolean)) return;
    countDown(txt_rest, Math.min(...ends.filter(Boolean)), {
      format: (seconds) => `英雄休整中 ${clockText(seconds)}`,
    });
  }

  private showBlood(): void {
    const { monster_hit_point = 0, monster_hit_point_total } = this.boss ?? {};
    showBlood(this.parts.bar_blood, monster_hit_point, monster_hit_point_total);
  }

  private showTopDamage(): void {
    const best = this.boss?.simRole;
    const { group_news, txt_desHurt } = this.parts;
    group_news.visible = !!best;
    txt_desHurt.text = best
      ? `${faceOf(best).name}对青龙的造成${EuiUtils.overLength(Number(best.data))}伤害`
      : "";
  }

  private showDefeater(player: proto.SimpleRoleData | null = null): void {
    const { item_player, group_rest } = this.parts;
    item_player.visible = !this.isAlive && !!player;
    group_rest.visible = !item_player.visible;
    if (item_player.visible) showPlayer(item_player, player);
  }

  private showRow(): void {
    this.row.show(this.places());
    this.showBoss();
  }

  private places() {
    const { Model } = WorldBossUtil;
    const ready = Model.guestBattleAry.filter(({ remainCount }) => remainCount > 0);
    return placesOf(ready, Model.getDeadAry());
  }

  /** The skin of the drum stays down while an attack is on its way. */
  private setReady(isReady: boolean): void {
    const { btn_battle } = this.parts;
    btn_battle.touchable = isReady;
    btn_battle.pages.button.selectedPage = isReady ? "up" : "down";
  }

  private setAuto(isOn: boolean): void {
    this.isAuto = isOn;
    this.parts.btn_auto.shine(isOn);
  }

  // --- an attack ---

  private onBattle(): void {
    if (!canAttack(type_world_boss, this.row.fighting)) {
      this.setAuto(false);
      this.setReady(true);
      return;
    }
    if (this.battleStart || this.row.isShifting) return;
    App.SoundMgr.playEffect("hit");
    this.parts.comp_circle.isStopRun(true);
    this.attack();
  }

  private onAuto(): void {
    if (!canAttack(type_world_boss, this.row.fighting)) return;
    this.setAuto(!this.isAuto);
    if (this.isAuto && !this.battleStart && !this.row.isShifting) this.attack();
  }

  private attack(): void {
    const { fighting } = this.row;
    if (!fighting) return;
    this.attacker = fighting;
    this.battleStart = true;
    this.setReady(false);
    this.thrown.throw(fighting.Type, this.stage.parts.btn_spine, CHEST, () => {
      this.giant.hit();
      shake([this.field], BLOW);
      this.addTimer(REQUEST_MS, 1, this.request, this);
    });
  }

  /** The blow is worth what the pointer says now. Others may have felled the boss while it flew. */
  private request(): void {
    const { attacker } = this;
    if (!attacker || !this.isAlive) {
      this.onFailure();
      return;
    }
    const ratio = this.parts.comp_circle.getHurtRatio();
    WorldBossUtil.Ctrl.CS_ActtackBoss(attacker.ID, attacker.roleId, Math.round(PLAIN * ratio));
  }

  private onSuccess([damage, magnification]: readonly [number, number]): void {
    const { boss } = this;
    const hasFallen = boss?.monster !== this.cur_mosterId || !this.isAlive;
    this.parts.comp_circle.isStopRun(hasFallen);
    if (hasFallen) this.fall();
    else {
      this.giant.calm();
      this.showBlood();
    }
    this.passOn();
    this.damage.show(damage, { sign: "", isGreat: magnification > PLAIN });
    if (magnification > PLAIN) this.strikeHard(hasFallen);
    this.addTimer(NEXT_MS, 1, this.nextTurn, this);
  }

  /** A hero who has no attacks left makes room, even if he no longer stands in the middle. */
  private passOn(): void {
    const { attacker, row } = this;
    if (attacker?.remainCount) return;
    if (row.fighting === attacker) row.shift(this.places());
    else row.show(this.places());
  }

  private fall(): void {
    this.giant.fall();
    showBlood(this.parts.bar_blood, 0);
    this.pages.c1.selectedPage = "rest";
    this.showReason();
  }

  private strikeHard(hasFallen: boolean): void {
    const { img_blow } = this.stage.parts;
    if (!hasFallen) this.giant.reel();
    shake([this.field], GREAT_BLOW);
    stopTweens(img_blow);
    img_blow.visible = true;
    img_blow.alpha = 1;
    img_blow.scaleX = img_blow.scaleY = 0.5;
    tween<KitPart>(img_blow)
      .to({ scaleX: 1.1, scaleY: 1.1 }, 80, "quadOut")
      .wait(90)
      .to({ alpha: 0, scaleX: 1.3, scaleY: 1.3 }, 220, "quadIn")
      .set({ alpha: 0 });
  }

  private nextTurn(): void {
    this.battleStart = false;
    this.row.finish();
    this.showBoss();
    if (this.isAlive) this.giant.appear();
    if (this.isAuto && this.isAlive && this.row.fighting) {
      this.onBattle();
      return;
    }
    this.setAuto(false);
    this.setReady(true);
  }

  private onFailure(isLost = false): void {
    this.battleStart = false;
    this.parts.comp_circle.isStopRun(false);
    if (isLost) this.onInfo();
    else this.setAuto(false);
    this.nextTurn();
  }

  // --- what others do ---

  private onOthersBlow(): void {
    if (!this.boss) return;
    if (!this.isAlive) {
      this.fall();
      return;
    }
    this.showBlood();
    this.others.strike(this.width / 2);
  }

  private onNews(): void {
    const { boss } = this;
    this.others.update(WorldBossUtil.Model.showPlayerDict);
    // Nothing else tells that the activity has ended while the connection was lost.
    if (this.cur_mosterId && !ActivityUtils.actIsOpen(boss?.actId ?? 0))
      App.ViewMgr.bringPanel("WorldBossEndPanel");
    else this.onInfo();
  }

  private onInfo(): void {
    if (this.battleStart || !this.boss) return;
    this.showRow();
    if (this.isAlive) {
      this.giant.appear();
      this.parts.comp_circle.isStopRun(false);
    } else if (this.boss.repsulor) this.giant.leave();
  }
}
