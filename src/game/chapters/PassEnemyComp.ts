import { App } from "../../core/App";
import { MovieClipBase } from "../../core/clips/MovieClipBase";
import { PoolMgr } from "../../core/collections/PoolMgr";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CChapterEnemy } from "../../data/tables";
import { ActConst } from "../../engine/avatar/ActConst";
import type { AvatarUnitDisplay } from "../../engine/avatar/AvatarUnitDisplay";
import { TolvexOrder } from "../../engine/schedule/TolvexOrder";
import type { proto } from "../../net/proto";
import { stopTweens, tween } from "../../platform/time/Tween";
import { FloatingDamage } from "../battle/FloatingDamage";
import { comeUp } from "./comeUp";
import { Met } from "./PassConst";
import { PassUtil } from "./PassUtil";
import { enemyStand } from "./places";
import { RoadFigure } from "./RoadFigure";

const WARNING_MS = 1000;
const HINT_MS = 3000;
const FLIGHT_MS = 1000;
const TURN_MS = 250;
const REWARD_MS = 100;

/** An enemy on the road: he comes up, takes blows, and flies off once he is beaten. */
export class PassEnemyComp extends BaseSimpleView.of("Pass/Comp_spine") {
  private person: RoadFigure;
  private damage: FloatingDamage;
  private hint: MovieClipBase | null = null;
  /** The enemy who stands there or is coming; 0 once he is beaten. */
  private enemyId = 0;
  /** The kind of enemy, of `Met`; 0 for any but the boss who stood there before the screen opened. */
  private monsterType = 0;
  private isAuto = false;

  override initSkin(): void {
    const { btn_enemy, comp_blood } = this.parts;
    this.person = new RoadFigure(btn_enemy);
    this.figure._ActionPlayEndOrder_ = new TolvexOrder(
      this,
      (act) => act === ActConst.Attack && this.showHint(),
    );
    this.damage = new FloatingDamage(comp_blood, "Pass/Lab_blood");
  }

  override addEvent(): void {
    EventMgr.addClick(this.parts.btn_touch, this.onTap, this);
    this.onNotices({
      Pass_Info_Update: this.onRecord,
      Pass_Attack_Succeed: this.receive_hero_attack,
      Pass_Inspire_Info: this.receive_item_attack,
      Pass_Trade_Info: this.enemyBloodUpdate,
    });
  }

  override initData(): void {
    this.setEnemyId(PassUtil.Model.passInfo?.enemy_id ?? 0);
    this.addTimer(HINT_MS, -1, this.showHint, this);
  }

  override onDispose(): void {
    this.playDieTweenFinish();
    this.damage.clear();
    // A blow that was cut short when the player left counts as over.
    this.parts.btn_touch.touchable = true;
  }

  private get figure(): AvatarUnitDisplay {
    return this.person.display;
  }
  private get isBoss(): boolean {
    return PassUtil.Model.isAtBoss;
  }
  /** The player's own blow is falling. */
  get isHit(): boolean {
    return !this.parts.btn_touch.touchable;
  }

  /** After the connection was lost, there may be another enemy, or none. */
  private onRecord(): void {
    const { passInfo, enemyPoints } = PassUtil.Model;
    const enemyId = enemyPoints ? (passInfo?.enemy_id ?? 0) : 0;
    if (this.enemyId !== enemyId) this.setEnemyId(enemyId);
    else if (this.pages.c1.selectedPage !== "aside" && passInfo?.enemy_animation_end !== 1) {
      // The server hasn't heard yet that the enemy has arrived.
      this.playRunTweenFinish();
    }
  }

  /** While heroes strike by themselves, no finger asks the player to tap. */
  setAuto(isOn: boolean): void {
    this.isAuto = isOn;
    if (isOn) this.hideHint();
  }

  /** Shows the next enemy; one who is still flying off disappears at once. */
  setEnemyId(enemyId: number, kind = 0): void {
    this.playDieTweenFinish();
    const { passInfo, enemyPoints } = PassUtil.Model;
    const row = CChapterEnemy.take(enemyId);
    this.monsterType = kind || (this.isBoss ? Met.boss : 0);
    if (!passInfo || !row || !enemyPoints) return;

    this.enemyId = enemyId;
    this.visible = true;
    this.parts.txt_bossName.text = row.boss_name;
    this.parts.title.text = row.talk1;
    this.person.show(row.model);
    this.person.takeBoat();
    if (!this.isBoss) this.person.prepare(row.model);
    this.damage.clear();
    this.enemyBloodUpdate();
    if (this.isBoss) this.getTransition("t4")?.play();
    if (passInfo.enemy_animation_end === 1) this.wait();
    else this.announce();
  }

  // --- the way up the road ---

  private announce(): void {
    App.SoundMgr.playEffect("boss2");
    this.pages.c1.selectedPage = "aside";
    this.parts.btn_touch.touchable = false;
    if (this.monsterType !== Met.boss) {
      this.approach();
      return;
    }
    this.parts.btn_enemy.visible = false;
    this.playClip("pass_bossLX", this.parts.btn_bossLx);
    this.addTimer(WARNING_MS, 1, this.approach, this);
  }

  private approach(): void {
    this.parts.btn_enemy.visible = true;
    this.person.travel();
    comeUp(this, this.person, () => this.playRunTweenFinish());
  }

  private playRunTweenFinish(): void {
    const { passInfo } = PassUtil.Model;
    if (!passInfo) return;
    passInfo.enemy_animation_end = 1;
    this.wait();
    if (this.monsterType !== Met.boss) this.figure.play(ActConst.Attack, true);
    PassUtil.Ctrl.CS_EnemyAnimationPlayEnd();
    this.sendNotification("Pass_Enemy_Move_Finish");
  }

  /** The enemy has arrived. */
  private wait(): void {
    const isBoss = this.monsterType === Met.boss;
    this.pages.c1.selectedPage = isBoss ? "boss" : "fight";
    this.parts.btn_touch.touchable = true;
    this.figure.play(ActConst.Stand);
    if (isBoss && PassUtil.Model.oenkeyTrace) App.ViewMgr.bringPanel("PassBargainPanel");
  }

  // --- blows ---

  private onTap(): void {
    const { passInfo, enemyPoints } = PassUtil.Model;
    if (passInfo?.enemy_animation_end !== 1 || !enemyPoints) return;
    if (this.isBoss) {
      App.ViewMgr.openPanel("PassBargainPanel");
      return;
    }
    App.SoundMgr.playEffect("hit");
    this.sendNotification("Pass_Hero_Attack");
    this.hideHint();
    this.parts.btn_touch.touchable = false;
    this.figure.play(ActConst.Hit, true);
    this.playClip("pass_attack", this.parts.btn_effect, () => {
      this.parts.btn_touch.touchable = true;
      if (PassUtil.Model.enemyPoints) PassUtil.Ctrl.CS_AttackEnemy(passInfo.enemy_id, 0, false);
    });
  }

  private playClip(name: string, host: { addChild(clip: MovieClipBase): unknown }, onEnd?: () => void): void {
    const clip = PoolMgr.create(MovieClipBase, "PassEnemyComp");
    host.addChild(clip);
    clip.playMcByName(name, true, 1, () => {
      PoolMgr.recover(clip);
      onEnd?.();
    });
  }

  private receive_hero_attack([rewards, heroId, damage]: readonly [
    readonly proto.RewardDataPB[],
    number,
    number,
  ]): void {
    if (!this.visible) return;
    this.damage.show(damage);
    this.enemyBloodUpdate();
    const { passInfo, enemyPoints } = PassUtil.Model;
    if (enemyPoints) {
      this.figure.play(ActConst.Stand);
      return;
    }
    App.SoundMgr.playEffect("kick");
    if (passInfo) passInfo.enemy_animation_end = 0;
    if (heroId) this.playDieTweenFinish();
    else {
      this.enemyDieTw();
      this.addTimer(REWARD_MS, 1, this.showRewards, this, rewards);
    }
  }

  private showRewards(rewards: readonly proto.RewardDataPB[]): void {
    for (const { baseId, count } of rewards) App.TipsMgr.ribbonItem(baseId, count);
  }

  private receive_item_attack(): void {
    if (!PassUtil.Model.enemyPoints) this.playDieTweenFinish();
  }

  private enemyBloodUpdate(): void {
    const { passInfo, enemyPoints } = PassUtil.Model;
    const total = Number(passInfo?.enemy_total_hit_point ?? 0);
    const { progressBar } = this.parts;
    progressBar.max = total;
    progressBar.value = enemyPoints;
    progressBar.title = `${EuiUtils.overLength(total)}/${EuiUtils.overLength(enemyPoints)}`;
  }

  private enemyDieTw(): void {
    this.enemyId = 0;
    this.hideHint();
    this.pages.c1.selectedPage = "aside";
    this.parts.btn_touch.touchable = false;
    const { figure } = this;
    this.person.leaveBoat();
    figure.play(ActConst.Dealth);
    // The figure turns around its middle.
    figure.anchorY = -90;
    figure.y = -90;
    tween<AvatarUnitDisplay>(figure, { loop: true }).to({ rotation: 360 }, TURN_MS).set({ rotation: 0 });
    tween<PassEnemyComp>(this)
      .to({ x: this.x + 180, y: -200, scaleX: 0.25, scaleY: 0.25 }, FLIGHT_MS, "quadIn")
      .call(this.playDieTweenFinish, this);
  }

  /** Removes the enemy, and resets everything for the next one. */
  private playDieTweenFinish(): void {
    const { figure } = this;
    stopTweens(this);
    stopTweens(figure);
    this.removeTimer(this.approach, this);
    this.enemyId = 0;
    figure.rotation = figure.anchorY = figure.y = 0;
    const { x, y, scale } = enemyStand();
    this.setXY(x, y);
    this.scaleX = this.scaleY = scale;
    this.hideHint();
    this.getTransition("t4")?.stop();
    this.pages.c1.selectedPage = "aside";
    this.visible = false;
  }

  // --- the finger that shows what to do ---

  private showHint(): void {
    const { btn_quan, btn_touch } = this.parts;
    // The finger stays away while the guide's hand points at something.
    if (App.guideView?.isPointing) {
      this.hideHint();
      return;
    }
    if (this.hint || this.isAuto || this.pages.c1.selectedPage !== "fight" || !btn_touch.touchable) return;
    this.hint = PoolMgr.create(MovieClipBase, "PassEnemyComp");
    btn_quan.addChild(this.hint);
    this.hint.playMcByName("GQ_zdzy", true, -1);
  }

  private hideHint(): void {
    if (this.hint) PoolMgr.recover(this.hint);
    this.hint = null;
  }
}
