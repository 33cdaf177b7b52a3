import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import type { proto } from "../../net/proto";
import { isAwaited, send, sendOnce } from "../../net/send";
import { resources } from "../../platform/resources/Resources";
import { after, timers } from "../../platform/time/Timers";
import { showFailureDialog } from "../../ui/dialogs/showFailureDialog";
import { EsystemType } from "../../ui/open/EsystemType";
import { ServantUtil } from "../heroes/ServantUtil";
import { Met, PassConst, PassEventType } from "./PassConst";
import { type Appointee, type PassData, PassModel, type PendingEvent } from "./PassModel";
import { PassUtil } from "./PassUtil";
import { picturesOf } from "./road/pictures";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    Pass_Chapter_Over: number;
    PassBgRoadChanged: readonly [cityType: number, isForced?: boolean];
    Pass_Meet_Event_Succeed: proto.SCExplore;
    Pass_Attack_Succeed: readonly [rewards: readonly proto.RewardDataPB[], heroId: number, damage: number];
    Pass_Inspire_Info: readonly [damage: number];
    /** The name of the panel that closes; none for the chapter screen. */
    Pass_Main_Close: readonly [panel: string] | undefined;
  }
}

const MAIN = "PassMainView";
const ATTACK_MS = 700;
const DEFEAT_MS = 500;
const EVENTS_FULL = 406017;
/** Automatic trade is switched on when the player reaches this level. */
const AUTO_LEVEL = 4;

/**
 * Sends what an automatic run does: one request at a time and, after a lost connection, only once the record tells what
 * was done. `sendOnce` alone would let a second request through if its fields have changed.
 */
const act: typeof sendOnce = (name, message) =>
  !App.NetManager.isBehind && !isAwaited(name) && sendOnce(name, message);

interface Settling {
  readonly event: PendingEvent;
  readonly option: number;
  readonly chosen: readonly Appointee[];
}

/** Keeps the player's progress through the chapters, and drives a run while the chapter screen is closed. */
export class PassCtrl extends BaseController {
  override readonly model = new PassModel();
  /** Events that are being settled. Only the first one is sent: its answer moves the others in the server's list. */
  private settling: Settling[] = [];

  override readonly messages: Messages = {
    SCStageMsg: (record) => this.onRecord(record),
    SCExplore: {
      done: (result) => this.onTrade(result),
      refused: () => {
        this.sendNotification("Pass_Trade_Failure");
        this.stopOneKey();
      },
    },
    SCAttackEnemy: {
      done: (result) => this.onAttack(result),
      refused: () => {
        this.stopOneKey();
        this.sendNotification("Pass_Attack_Failure");
      },
    },
    SCCutBossHitPoint: { done: (result) => this.onInspire(result), refused: () => this.stopOneKey() },
    SCResetAlreadySelectDg: {
      done: (message) => this.model.SC_ResetAlreadySelectDg(message),
      tells: "Pass_Reset_Hero_Data",
    },

    SCPendingEventList: {
      done: (message) => this.model.SC_PendingEventList(message),
      tells: "Pass_Event_Update",
    },
    SCPendingEventRedHot: {
      done: ({ redHot }) => {
        this.model.eventRedPoint = redHot === 1;
      },
      tells: "Pass_Event_Update",
    },
    SCProcessPendingEvent: {
      done: (result) => this.onSettled(result),
      refused: () => this.settleNext(),
    },
    SCProcessAllEvent: { done: () => this.model.SC_ProcessAllEvent(), tells: "Pass_Event_Update" },

    SCSendNewUnlock: (message) => this.model.SC_SendNewUnlock(message),
    SCChangeImage: { done: (message) => this.model.SC_ChangeImage(message), tells: "Pass_Traffic_Update" },

    SCPayRewardInAuto: ({ item }) => {
      if (this.model.oenkeyTrace) this.model.oneKeyReward.push(...item);
    },
  };

  protected override regNotification(): void {
    this.onNotices({
      Pass_Main_Close: this.onClose,
      UPDATE_ROLE_LVL: this.onLevel,
      LINE_RESTORED: this.startTrade,
    });
  }

  /** The player or the automatic run sends again what was lost with the connection. */
  protected override onLogin(): void {
    this.settling = [];
    this.CS_PendingEventList();
  }

  // --- requests ---

  CS_Trade(isAuto: boolean): void {
    act("CSExplore", { autoExplore: isAuto ? 1 : 2 });
  }

  /** Hero 0 stands for all heroes, since they fight together on the road. */
  CS_AttackEnemy(enemyId: number, heroId: number, isAuto: boolean): void {
    if (!ServantUtil.ActServantList().length) App.TipsMgr.ScaleTips("暫無英雄");
    else act("CSAttackEnemy", { enemy_id: enemyId, dgId: heroId, autoExplore: isAuto ? 1 : 2 });
  }

  CS_EnemyAnimationPlayEnd(): void {
    send("CSEnemyAnimationPlayEnd", {});
  }

  CS_Inspire(): void {
    act("CSCutBossHitPoint", {});
  }

  CS_ResetAlreadySelectDg(): void {
    sendOnce("CSResetAlreadySelectDg", {});
  }

  CS_PendingEventList(): void {
    send("CSPendingEventList", {});
  }

  CS_ProcessPendingEvent(event: PendingEvent, option: number, chosen: readonly Appointee[] = []): void {
    if (this.settling.some((one) => one.event === event)) return;
    this.settling.push({ event, option, chosen });
    if (this.settling.length === 1) this.sendSettling();
  }

  CS_ProcessAllEvent(): void {
    sendOnce("CSProcessAllEvent", {});
  }

  CS_ChangeImage(imageId: number): void {
    sendOnce("CSChangeImage", { imageId });
  }

  // --- the way ---

  private onRecord(record: PassData): void {
    const { passInfo, cityType } = this.model;
    const before = passInfo?.chapterId ?? record.chapterId;
    const foughtBoss = this.model.isAtBoss && this.model.enemyPoints > 0;
    this.model.SC_StageMsg(record);
    if (!passInfo || this.model.cityType !== cityType) this.loadRoad();
    this.sendNotification("Pass_Info_Update");
    if (record.chapterId > before) this.sendNotification("Pass_Chapter_Over", record.chapterId);
    if (this.model.cityType !== cityType) this.sendNotification("PassBgRoadChanged", [this.model.cityType]);
    // The answer to the last blow was lost.
    if (foughtBoss && this.model.judgeIsPass(before)) this.win([]);
  }

  /** Loads the road's pictures while nothing else is loading, so that they are there when the player comes. */
  private loadRoad(): void {
    resources.fetchAhead(picturesOf(this.model.cityType));
  }

  private onTrade(result: proto.SCExplore): void {
    const { passInfo } = this.model;
    if (!passInfo) return;
    if (result.eType === Met.enemy || result.eType === Met.boss) {
      Object.assign(passInfo, {
        enemy_id: result.id || result.sth?.id,
        enemy_hit_point: result.enemy_hit_point,
        enemy_total_hit_point: result.enemy_total_hit_point,
        sectionId: result.sectionId,
      });
    } else if (result.eType === Met.event && result.sth) this.onEvent(result.sth);
    passInfo.enemy_animation_end = 0;
    this.sendNotification("Pass_Meet_Event_Succeed", result);
    this.model.SC_Trade(result);
    this.startTrade();
    timers.start(PassConst.TraceTime + 100, 1, this.tellTrade, this);
  }

  private tellTrade(): void {
    this.sendNotification("Pass_Trade_Info");
  }
  removeDelayNotice(): void {
    timers.stop(this.tellTrade, this);
  }

  /** An event met by hand asks for an answer at once. If the chapter screen is open, that screen opens the panel. */
  private onEvent(event: PendingEvent): void {
    const { model } = this;
    model.SC_NewPendingEvent(event);
    if (model.eventAry.length >= PassUtil.EventMaxCount) {
      App.TipsMgr.ScaleTips(App.LangMgr.format(EVENTS_FULL));
    }
    if (!model.isAutoTrace && !model.oenkeyTrace) {
      if (!App.ViewMgr.isShow(MAIN)) PassUtil.openEventPanel(event, true);
      return;
    }
    if (model.oenkeyTrace) model.oneKeyEventCount++;
    this.sendNotification("Pass_Event_Update");
  }

  private onAttack(result: proto.SCAttackEnemy): void {
    const { model } = this;
    const before = model.enemyPoints;
    model.SC_AttackEnemy(result);
    const { dgId: heroId, rewardList } = result;
    if (heroId && !model.enemyPoints) this.win(rewardList);
    else if (heroId && PassUtil.heroIsAllDie()) this.lose();
    else if (!heroId && model.enemyPoints && this.drives) timers.start(ATTACK_MS, 1, this.goOn, this);
    this.sendNotification("Pass_Attack_Succeed", [rewardList, heroId, Math.abs(before - model.enemyPoints)]);
  }

  private onInspire(result: proto.SCCutBossHitPoint): void {
    const { model } = this;
    const before = model.enemyPoints;
    model.SC_Inspire(result);
    if (model.enemyPoints) this.startTrade();
    else this.win(result.rewardList);
    this.sendNotification("Pass_Inspire_Info", [Math.abs(before - model.enemyPoints)]);
  }

  private win(rewards: readonly proto.RewardDataPB[]): void {
    this.stopOneKey();
    App.ViewMgr.bringPanel("PassVictoryPanel", [rewards]);
  }

  private lose(): void {
    this.stopOneKey();
    after(DEFEAT_MS, () => {
      // An inspiration may have beaten the boss meanwhile.
      if (this.model.enemyPoints && App.ViewMgr.isShow(MAIN)) showFailureDialog(EsystemType.Inspire);
    });
  }

  // --- events ---

  private sendSettling(): void {
    while (this.settling.length) {
      const [{ event, option, chosen }] = this.settling as [Settling];
      const pendingEventIndex = this.model.eventAry.indexOf(event);
      const selectDgIdList = chosen.map(({ id, type }) => ({ id, type }));
      if (pendingEventIndex >= 0) {
        send("CSProcessPendingEvent", { pendingEventIndex, option, selectDgIdList });
        return;
      }
      this.settling.shift();
    }
  }

  private settleNext(): void {
    this.settling.shift();
    this.sendSettling();
  }

  private onSettled(result: proto.SCProcessPendingEvent): void {
    const event = this.model.eventAry[result.pendingEventIndex];
    this.model.SC_ProcessPendingEvent(result);
    this.settleNext();
    if (event && PassUtil.eventRow(event)?.type !== PassEventType.event_pt) {
      App.ViewMgr.bringPanel("PassEvnetNormalPanel", [event, false, result.option, result.reward]);
    }
    this.sendNotification("Pass_Event_Update");
  }

  // --- a run that nobody looks at ---

  private onClose(body?: readonly [panel: string]): void {
    if (!body || body[0] === MAIN) this.startTrade();
  }

  private onLevel(): void {
    const { lastRoleLv, lvl } = App.roleData;
    if (lastRoleLv < AUTO_LEVEL && lvl >= AUTO_LEVEL) this.model.isAutoTrace = true;
  }

  startOneKey(): void {
    this.startTrade();
  }

  private get drives(): boolean {
    const isOpen = App.SysOpenMgr.checkIsOpen(EsystemType.Auto_Trace_Pass).val;
    return this.model.oenkeyTrace && isOpen && !App.ViewMgr.isShow(MAIN);
  }

  /** Takes the next step of a run. Heroes strike a boss quickly, the road takes its time. */
  private startTrade(): void {
    if (!this.drives) return;
    const step = PassUtil.nextStep;
    if (step.act === "stop") this.stopOneKey();
    else if (step.act === "inspire") this.CS_Inspire();
    else if (step.act === "attack" && step.heroId) timers.start(ATTACK_MS, -1, this.autoBattle, this);
    else if (step.act === "attack") this.strike();
    else timers.start(PassConst.TraceTime, 1, this.goOn, this);
  }

  /** Strikes an enemy on the road without waiting until he has come up, since nobody is watching. */
  private strike(): void {
    this.CS_AttackEnemy(this.model.passInfo?.enemy_id ?? 0, 0, true);
    this.CS_EnemyAnimationPlayEnd();
    timers.start(PassConst.TraceTime, 1, this.goOn, this);
  }

  private goOn(): void {
    if (!this.drives) return;
    if (PassUtil.nextStep.act === "trade") this.CS_Trade(true);
    else this.startTrade();
  }

  private autoBattle(): void {
    if (!this.drives) return;
    const step = PassUtil.nextStep;
    if (step.act === "attack") this.CS_AttackEnemy(this.model.passInfo?.enemy_id ?? 0, step.heroId, false);
    else this.startTrade();
  }

  stopOneKey(): void {
    const { model } = this;
    timers.stop(this.autoBattle, this);
    if (!model.oenkeyTrace) return;
    model.oenkeyTrace = false;
    model.initInSpireData([]);
    timers.stop(this.goOn, this);
    this.sendNotification("Pass_OneKey_Stop");
    if (App.ViewMgr.isShow(MAIN)) App.ViewMgr.bringPanel("PassOneKeyResultPanel");
    else model.oneKeySignShow = true;
  }
}
