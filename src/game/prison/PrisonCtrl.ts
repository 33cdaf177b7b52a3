import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { settings } from "../../data/settings";
import { CPrisonEvent } from "../../data/tables";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import { type CellVo, PrisonModel } from "./PrisonModel";
import { PrisonReq } from "./PrisonReq";
import { PrisonUtils } from "./PrisonUtils";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** The name of a captive who has died. */
    PRISON_HOSTAGE_DEAD: string;
    /** The captive who was persuaded in vain, and by which way. */
    UPDATE_SCRETURNPERSUADE: readonly [cell: CellVo | null, option: number];
    /** False when a captive surrenders, true once the news of it was closed. */
    PRISON_CLOSEPERSUADE: boolean;
    /** The figure of a captive who comes to work. */
    PRISON_HOSTAGE_TO_FACTORYER: string;
    /** The id of the decoration that has just been built. */
    UPDATE_DECORATION2: number;
    UPDATE_LOG: readonly proto.PrisonNoteStruct[];
  }
}

/** Values of `operateCode`: how a captive answers to a persuasion. */
const [SURRENDERS, HOLDS_OUT] = [1, -1];
/** The `CPrisonEvent.type` of events with a choice, whose result is shown. */
const WITH_CHOICE = 2;

export class PrisonCtrl extends BaseController {
  override readonly model = new PrisonModel();

  override readonly messages: Messages = {
    SCreturnPrisonInfo: {
      done: ({ cellList, typeList, allEventLsit }) => {
        this.model.setPrisonData(cellList);
        Object.assign(this.model, { openFactoryTypes: typeList, events: allEventLsit });
      },
      tells: "PRISON_UPDATE",
    },
    SCretuenPowOld: ({ powIdList }) => this.model.markSeen(powIdList),

    SCreturnPersuade: {
      done: (answer) => this.onPersuaded(answer),
      // The captive may be gone.
      refused: PrisonReq.reqCSgetPrisonInfo,
    },
    SCreturnPersuadeInfo: {
      done: ({ persuadeCount, time }) =>
        Object.assign(this.model, { persuadCount: persuadeCount, persuadeTime: time }),
      tells: "UPDATE_PERSUADEINFO",
    },
    SCpowDeath: ({ powName }) => {
      this.sendNotification("PRISON_HOSTAGE_DEAD", powName);
      PrisonReq.reqCSgetPrisonInfo();
    },

    SCreturnSendHostageRequest: { done: PrisonReq.reqCSgetPrisonInfo, tells: "PRISON_HOSTAGE_RETURN" },
    SCreceiveHostageRequest: {
      done: ({ powList }) => {
        this.model.addNoticeData(powList);
        // Only the whole list tells under which id these people can be redeemed.
        PrisonReq.reqCSgetAllHostage();
        PrisonReq.reqCSgetFactoryInfo();
      },
      tells: "PRISON_HOSTAGE_UPDATE",
    },
    SCreturnAllHostage: {
      done: ({ allHostage, reHostage }) => {
        this.model.hostageData = allHostage;
        this.model.setreHostageData(reHostage);
      },
      tells: "PRISON_HOSTAGE_UPDATE",
    },
    SCreturnOperateHostage: {
      done: ({ operate, recordId }) => {
        this.model.updateHostageData2(operate, recordId);
        // People who were redeemed work again.
        PrisonReq.reqCSgetFactoryInfo();
      },
      tells: "PRISON_HOSTAGE_UPDATE",
      closes: "PrisonHostageRedeemView",
      refused: () => {
        Log.log("人质操作失败");
        this.sendNotification("PRISON_HOSTAGE_UPDATE");
      },
    },
    SCreturnReceiveRansom: {
      done: ({ powId }) => this.model.updateHostageData(powId),
      tells: "PRISON_HOSTAGE_UPDATE",
    },

    SCreturnFactoryInfo: {
      done: ({ factoryInfoList }) => this.model.updateFactoryVo(factoryInfoList),
      tells: "PRISON_BUILD_UPDATE",
    },
    SCreturnfactoryUpgrade: {
      done: ({ factoryInfo }) => factoryInfo && this.model.updateFactoryVo([factoryInfo]),
      tells: "PRISON_BUILD_UPDATE",
    },
    SCreturnProduct: (product) => this.onProduct(product),
    SCreturnFactoryLog: {
      done: ({ type, logList }) => this.model.factoryLogData.set(type, logList),
      tells: "UPDATE_FACTORYLOG",
    },
    SCreturnWorkerInfo: {
      done: ({ allWorker }) => {
        this.model.workerData = allWorker;
      },
      tells: "UPDATE_PRISON_WORKER",
    },
    SCreturnSendWorker: {
      done: ({ powIdList }) => {
        this.model.delWorkerData(powIdList);
        PrisonReq.reqCSgetFactoryInfo();
      },
      closes: "PrisonWorkerListView",
    },

    SCreturnFinishedDecorationIds: {
      done: ({ decorationIds, prisonLevel }) => {
        Object.assign(this.model, { decorationIds, prisonLevel });
        // The connection may have broken between the last piece of a level and the request for the next level.
        const isBuilt = PrisonUtils.getDecorationListBylv(prisonLevel).every(({ id }) =>
          decorationIds.includes(id),
        );
        if (isBuilt && PrisonUtils.getDecorationListBylv(prisonLevel + 1).length)
          PrisonReq.reqCSprisonUpgrade();
      },
      tells: "UPDATE_DECORATION",
    },
    SCreturnPrisonUpgrade: {
      done: ({ prisonLevel }) => {
        Object.assign(this.model, { prisonLevel });
        // The new level may have more cells.
        PrisonReq.reqCSgetPrisonInfo();
      },
      tells: "UPDATE_DECORATION",
    },
    SCreturnBuildingDecoration: ({ decorationId }) => {
      this.model.updateDecorationIds(decorationId);
      this.sendNotification("UPDATE_DECORATION");
      this.sendNotification("UPDATE_DECORATION2", decorationId);
      // Asked after each decoration, since the last one of a level raises the prison.
      PrisonReq.reqCSprisonUpgrade();
    },
    SCreturnSuccessInfo: {
      done: ({ successList }) => this.model.updateAchievementData(successList),
      tells: "UPDATE_PRISON_ACHIEVEMENT",
    },
    SCreturnReceiveSuccess: {
      done: ({ id, nextSuccess }) => this.model.updateAchievementDataSinger(id, nextSuccess),
      tells: "UPDATE_PRISON_ACHIEVEMENT",
    },

    SCupdateEvent: {
      done: ({ allEventList }) => {
        this.model.events = allEventList;
      },
      tells: "UPDATE_PRISONEVNET",
    },
    SCreturnOperateEvent: (answer) => this.onEvent(answer),
    SCreturnLog: ({ logList }) => this.sendNotification("UPDATE_LOG", logList),
  };

  protected override onLogin(): void {
    this.model.initData();
  }

  private onPersuaded({ operateCode, prisonerOfWar, option }: proto.SCreturnPersuade): void {
    send("CSgetPersuadeInfo", {});
    if (!prisonerOfWar) return;
    if (operateCode === SURRENDERS) {
      App.ViewMgr.bringPanel("PrisonPersuadeSussView", [prisonerOfWar, option]);
      this.sendNotification("PRISON_CLOSEPERSUADE", false);
      PrisonReq.reqCSgetPrisonInfo();
    } else if (operateCode === HOLDS_OUT) {
      this.sendNotification("UPDATE_SCRETURNPERSUADE", [this.model.updatePrisonData(prisonerOfWar), option]);
    }
  }

  private onProduct({ type, lastDrawTime, productCount }: proto.SCreturnProduct): void {
    const record = this.model.factoryBuildData.get(type)?.sData;
    if (!record || !lastDrawTime) return;
    record.lastDrawTime = lastDrawTime;
    this.sendNotification("UPDATE_PRODUCTGET_INFO");
    App.TipsMgr.ResGetTips(App.LayerMgr.tipUILayer, settings.yieldItem, productCount);
  }

  private onEvent({ event, option, reward }: proto.SCreturnOperateEvent): void {
    if (!event) return;
    this.model.updateEvent(event.index);
    this.sendNotification("UPDATE_PRISONEVNET");
    const row = CPrisonEvent.take(event.id);
    if (row?.type !== WITH_CHOICE) return;
    App.ViewMgr.bringPanel("PrisonEventResultView", [row, option, reward]);
    for (const { baseId, count } of reward) App.TipsMgr.ribbonItem(baseId, count);
  }
}
