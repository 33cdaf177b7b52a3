import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { pairIn } from "../../data/lists";
import { CPolicy } from "../../data/tables";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import { atLeisure } from "../../ui/guide/atLeisure";
import { BagConsts } from "../../ui/items/BagConsts";
import { ETriggerType } from "../../ui/tips/ETriggerType";
import { BattleTypeEnum } from "../battle/BattleTypeEnum";
import { SenateConts } from "./SenateConts";
import { SenateModel } from "./SenateModel";
import { SenateReq } from "./SenateReq";

/** Policies that are told in a way of their own: with the gold that they give, or after the battle. */
const [GIVES_GOLD, HELPS_IN_WAR] = [1, 3];
const [IN_FORCE, NONE] = [1, -1];
const NOT_NOW = 2;

export class SenateCtrl extends BaseController {
  override readonly model = new SenateModel();
  /** The name of a policy that has helped in a battle that still goes on. */
  currentGuoceInfo = "";

  override readonly messages: Messages = {
    SCpetitionResult: { done: (answer) => this.onPetition(answer), tells: "UPDATE_WISH_COUNT" },
    SCworshipResult: {
      done: (result) => {
        this.model.setWorshipped(result.moduleId, result.simpleRoleDate?.roleId, result.time);
        App.ViewMgr.bringPanel("SenateWorshipView", [result]);
        SenateReq.reqCSredDotForSenate();
      },
      tells: "UPDATE_MOBAI",
    },
    SCallSenateInfo: {
      done: ({ moduleId, senateInfoList }) => {
        this.model.senateInfoList = new Map([[moduleId, senateInfoList]]);
      },
      tells: "UPDATE_SENATE",
    },
    SCcurrentBuffInfo: {
      done: ({ doesItExist, buffInfo }) => {
        if (doesItExist === IN_FORCE) this.model.buffInfo = buffInfo ?? null;
        else if (doesItExist === NONE) this.model.buffInfo = null;
      },
      tells: "UPDATE_WISH_INFO",
    },
    SCredDotForSenate: {
      done: ({ moduleIdOfReadDotList }) => {
        this.model.redPointTilles = moduleIdOfReadDotList;
      },
      tells: "UPDATE_MOBAIREDPOINT",
    },
    SCsenateBuff: ({ buffInfo }) => this.onPolicy(buffInfo),
    SCsenateAchievementResult: {
      done: ({ allSenateAchievementInfo }) => this.model.setAchievements(allSenateAchievementInfo),
      tells: "UPDATE_SENATE_ACH",
    },
    SCwhenRoleGetSenateTitleId: ({ roleInfo }) => {
      if (!roleInfo) return;
      atLeisure(() => App.ViewMgr.bringPanel("SenateNewTiltleView", [roleInfo]), "SenateMainView");
    },
    SCdistributeInformation: {
      done: ({ remainingTimes, status }) =>
        Object.assign(this.model, { remainingTimes, mySenateState: status }),
      tells: "UPDATE_INFORMATION",
    },
    SCdistribute: {
      done: (show) => this.onProclamation(show),
      refused: ({ resultCode }) => resultCode !== NOT_NOW && Log.log("推行政策失败!"),
    },
    SCreturnDistributeLog: {
      done: ({ log }) => {
        this.model.recordAry = log;
      },
      tells: "Senate_Log_Update",
    },
  };

  protected override regNotification(): void {
    this.onNotices({ BATTLE_END: this.onBattleEnd });
  }

  protected override onLogin(): void {
    this.model.resetAchievements();
  }

  CS_getDistributeLog(): void {
    send("CSgetDistributeLog", {});
  }

  private onPetition(answer: proto.SCpetitionResult): void {
    const { model } = this;
    model.lastWishCount = answer.petitionCounts;
    if (answer.operateValue !== SenateConts.OPERATETYPE_1) return;
    model.buffInfo = answer.buffInfo ?? null;
    model.wishInfo = answer;
    if (answer.senateId) App.ViewMgr.bringPanel("SenateVishView");
  }

  /** Tells that the policy in force has just helped the player. */
  private onPolicy(buffInfo: proto.SenateBuffStruct | undefined): void {
    this.model.buffInfo = buffInfo ?? null;
    const row = CPolicy.take(buffInfo?.buffId ?? 0);
    if (!row) return;
    if (row.id === HELPS_IN_WAR) {
      this.currentGuoceInfo = row.policy_name;
      return;
    }
    if (row.id === GIVES_GOLD) {
      const [, gold] = pairIn(row.effect);
      App.TipsMgr.ResGetTips(App.LayerMgr.tipUILayer, BagConsts.Gold_Coin, gold, false, "", true);
    }
    this.announce(row.policy_name);
  }

  private onBattleEnd([battleType]: [BattleTypeEnum, boolean]): void {
    if (battleType !== BattleTypeEnum.shang_zhan || !this.currentGuoceInfo) return;
    this.announce(this.currentGuoceInfo);
    this.currentGuoceInfo = "";
  }

  private announce(policy: string): void {
    App.TipsMgr.showTravelBuff(policy, ETriggerType.guoche_type);
  }

  private onProclamation(show: proto.SCdistribute): void {
    const { roleIdInfo } = show;
    const isOwn = roleIdInfo?.simpleRoleDate?.roleId === App.roleData.id;
    // What others proclaim doesn't take away what the player is writing.
    if (isOwn || !roleIdInfo) App.ViewMgr.closePanel("GuoceAlertView");
    if (!roleIdInfo) return;
    if (isOwn) {
      this.model.remainingTimes = 0;
      this.sendNotification("UPDATE_INFORMATION");
    }
    this.model.addShow(show);
    if (isOwn) this.playNext();
    else this.tellNext();
  }

  /** What others proclaim is played when the player has time for it. */
  tellNext(): void {
    atLeisure(() => this.playNext(), "SenateMainView");
  }

  private playNext(): void {
    if (this.model.sCdistributeAry.length) App.ViewMgr.bringPanel("SenateZCView");
  }
}
