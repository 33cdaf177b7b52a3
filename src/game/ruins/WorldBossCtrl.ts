import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { isAwaited, send, sendOnce } from "../../net/send";
import { after, timers } from "../../platform/time/Timers";
import { SECOND_MS } from "../../platform/time/units";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { packageRewardFormat, showComRewardDialog } from "../../ui/reward/awards";
import { WorldBossConst } from "./WorldBossConst";
import { WorldBossModel } from "./WorldBossModel";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    World_Boss_Battle_Result_Succeed: readonly [damage: number, magnification: number];
    /** True if the answer was lost with the connection, false if the server has refused the attack. */
    World_Boss_Battle_Result_Failure: boolean;
    World_Boss_ShowPlayer_Update: proto.SCReplaceRoleWhenWorldBoss;
  }
}

const [ENTER, LEAVE] = [1, 2];
const RESULT_MS = 1000;
const REFETCH_MS = 1500;
/** How long to wait before asking again for heroes whose state hasn't changed. */
const REASK_MS = 10_000;

/** The shared boss and the hunt: one protocol, one model, two modes. */
export class WorldBossCtrl extends BaseController {
  override readonly model = new WorldBossModel();
  /** Whether an attack waits for its answer. */
  private isAttacking = false;
  private askedForHeroesAt = 0;

  override readonly messages: Messages = {
    SCHuntingData: { done: (data) => this.model.setData(data), tells: "World_Boss_Info_Update" },

    SCActtackBoss: {
      always: () => {
        this.isAttacking = false;
      },
      done: (result) => this.onAttack(result),
      refused: () => this.sendNotification("World_Boss_Battle_Result_Failure", false),
    },
    SCUpdateWorldHitPoint: ({ cur_hit_point }) => this.onHitPoints(cur_hit_point),
    SCRankNoOneDamage: ({ aId, simRole }) => {
      const { worldBossData } = this.model;
      if (worldBossData?.actId !== aId) return;
      worldBossData.simRole = simRole;
      this.sendNotification("World_Boss_Hurt_First_Update");
    },
    SCReplaceRoleWhenWorldBoss: (change) => {
      if (!change.delRole.length && !change.simRole.length) return;
      this.model.setPlayers(change);
      this.sendNotification("World_Boss_ShowPlayer_Update", change);
    },
    SCDgNewStateInWorldBoss: {
      done: ({ dgList }) => this.model.addOwnRecords(dgList),
      tells: "World_Boss_Update_Hero_Show",
    },
    SCHuntUpdateHeplerList: {
      done: ({ helperList }) => this.model.setHelpers(helperList),
      tells: "World_Boss_Update_Hero_Show",
    },
    SCUpdateCanCallState: ({ can }) => {
      const { worldBossData } = this.model;
      if (!worldBossData) return;
      worldBossData.can = can;
      this.sendNotification("World_Boss_CallBack_Update");
    },
    SCWorldBossRewardBox: ({ rewardList, repsulor }) =>
      after(RESULT_MS, () => App.ViewMgr.bringPanel("WorldBossResultPanel", [repsulor, rewardList])),

    SCHuntingBoxRecoil: {
      done: (boxes) => this.model.addBoxes(boxes),
      tells: "World_Boss_Hunt_Box_Update",
    },
    SCHuntingBoxReward: {
      done: ({ box }) => {
        if (!box) return;
        this.model.openBox(box.box_id);
        const records = packageRewardFormat(box.reward_array);
        if (records?.length) App.ViewMgr.bringPanel("HuntBoxRewardPanel", [records]);
      },
      tells: "World_Boss_Hunt_Box_Update",
    },
  };

  protected override regNotification(): void {
    this.onNotices({
      Servant_Activity_Update: ({ dgId }) => this.model.addHero(dgId),
      ACT_End_Update: ([activityId]) => {
        if (activityId === this.model.worldBossData?.actId) this.model.myList = undefined;
      },
      World_Boss_Update_Time: () => timers.start(SECOND_MS, -1, this.checkRest, this),
      LINE_RESTORED: this.endLostAttack,
    });
  }

  protected override onLogin(): void {
    if (this.model.worldBossData) this.CS_HuntingData();
  }

  private endLostAttack(): void {
    if (!this.isAttacking || isAwaited("CSActtackBoss")) return;
    this.isAttacking = false;
    this.sendNotification("World_Boss_Battle_Result_Failure", true);
  }

  // --- requests ---

  CS_HuntingData(): void {
    send("CSHuntingData", {});
  }

  /** The magnification is 10000 times the factor of the gauge for the boss, and 1 for a beast. */
  CS_ActtackBoss(dgId: number, ownerId: string, attackMagnification: number): void {
    if (this.isAttacking) return;
    this.isAttacking = true;
    const roleId = ownerId === App.roleData.id ? "" : ownerId;
    send("CSActtackBoss", { dgId, roleId, attackMagnification });
  }

  /** Tells the server that the player enters the battle with the boss, or leaves it. */
  CS_IntoWorldBossModule(enter: boolean): void {
    send("CSIntoWorldBossModule", { intoWorld: enter ? ENTER : LEAVE });
  }

  CS_FreshAttackingRole(): void {
    send("CSFreshAttackingRole", {});
  }

  CS_DgNewStateInWorldBoss(): void {
    send("CSDgNewStateInWorldBoss", {});
  }

  CS_HuntingBoxRecoil(): void {
    if (sendOnce("CSHuntingBoxRecoil", {})) this.model.clearBoxes();
  }

  CS_HuntingBoxReward(box_id: number): void {
    sendOnce("CSHuntingBoxReward", { box_id });
  }

  // --- what happens ---

  private onAttack(result: proto.SCActtackBoss): void {
    const damage = this.model.setAttack(result);
    const { reward_array, attackMagnification } = result;
    if (reward_array.length)
      after(WorldBossConst.delayShowRewardMinT, () => showComRewardDialog(reward_array));
    this.sendNotification("World_Boss_Battle_Result_Succeed", [damage, attackMagnification]);
  }

  private onHitPoints(hitPoints: number): void {
    const { model } = this;
    if (!model.worldBossData) return;
    model.worldBossData.monster_hit_point = hitPoints;
    // While the player's own attack waits for its answer, its damage may be taken off already.
    if (!this.isAttacking) model.tempBloodValue = hitPoints;
    this.sendNotification("World_Boss_Blood_Update");
    if (hitPoints > 0) return;
    timers.start(REFETCH_MS, 1, this.CS_HuntingData, this);
    RedPointUtil.handleReqPointUpdate(EsystemType.Hunting);
  }

  /** Asks for heroes who should have rested: they can attack the boss again once the server says so. */
  private checkRest(): void {
    if (this.model.curActType !== ActivityTypeEnum.type_world_boss) return;
    const now = App.TimerMgr.serverUnixtime;
    const isDue = this.model
      .getAllHero()
      .some(({ limit, remainCount, coolingTime }) => limit > remainCount && coolingTime <= now);
    if (!isDue) this.askedForHeroesAt = 0;
    if (!isDue || now < this.askedForHeroesAt + REASK_MS) return;
    this.askedForHeroesAt = now;
    timers.start(SECOND_MS, 1, this.CS_DgNewStateInWorldBoss, this);
  }
}
