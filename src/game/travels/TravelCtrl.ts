import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { CTextId } from "../../core/text/CTextId";
import { UNANSWERED } from "../../net/NetMsg";
import type { proto } from "../../net/proto";
import { ETravelGiftType, TravelConts } from "./TravelConts";
import { TravelModel } from "./TravelModel";
import { isEveryFamily, TravelReq } from "./TravelReq";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** Undefined when the journey was refused. */
    TRAVEL_RETURN: [eventId: number] | undefined;
    /** What a decision led to; also when the server refused it. */
    TRAVEL_SPECIAL_EVENT: proto.SCProcessSpecialEvent;
    /** Whom or what the player chose. */
    TRAVEL_SELECTID: number;
  }
}

/** The map's own list of events is treated like that of ten journeys at once. */
const BATCH = 10;

const buffs = [
  undefined,
  { tip: CTextId.cId_409014, title: CTextId.cId_409016, left: "nobleBuff" },
  { tip: CTextId.cId_409006, title: CTextId.cId_409017, left: "twinBuff" },
] as const;

export class TravelCtrl extends BaseController {
  override readonly model = new TravelModel();

  override readonly messages: Messages = {
    SCTravelDate: { done: (map) => this.onMap(map), tells: "TRAVEL_UPDATE" },
    SCTravel: {
      done: ({ date, eventStruct, ten }) => {
        const { model } = this;
        if (date) model.setTravelData(date, App.TimerMgr.serverUnixtime);
        model.setEventList(eventStruct, ten);
        model.travelCount = ten;
        this.sendNotification("TRAVEL_RETURN", [model.currentEventId]);
        if (!App.ViewMgr.isShow("TravelMainPanel")) this.showUnseen();
      },
      refused: ({ resultCode }) => {
        if (resultCode !== UNANSWERED) App.TipsMgr.ScaleTips(`錯誤代碼==${resultCode}`);
        this.sendNotification("TRAVEL_RETURN", undefined);
      },
    },
    SCProcessSpecialEvent: {
      done: (answer) => {
        this.model.updateConfidantData(answer.progress_confidant, answer.confidant_date);
        if (answer.reward.some(({ type }) => type === TravelConts.AWARDTYPE_5)) TravelReq.CSTravelDate();
        this.sendNotification("TRAVEL_SPECIAL_EVENT", answer);
      },
      refused: (answer) => this.sendNotification("TRAVEL_SPECIAL_EVENT", answer),
    },
    // The item may have been a pill: only the map tells how much spirit there is.
    SCUseItem: () => {
      if (App.ViewMgr.isShow("TravelMainPanel")) TravelReq.CSTravelDate();
    },
    SCFriendReceivedGift: {
      done: ({ roleId }) => this.model.receive(isEveryFamily(roleId) ? this.model.waitingGifts : [roleId]),
      tells: "TRAVEL_GIFTUPDATE",
    },
    SCFriendGiveGift: {
      done: ({ roleId }) => {
        if (isEveryFamily(roleId)) this.model.setAllCanGive();
        else this.model.updateGiftStatus([roleId], ETravelGiftType.SEND_TYPE);
      },
      tells: "TRAVEL_GIFTUPDATE",
    },
    SCUpdateFriendGiveGift: {
      done: ({ roleId }) => this.model.updateGiftStatus([roleId], ETravelGiftType.SEND_TYPE2),
      tells: "TRAVEL_GIFTUPDATE",
    },
    SCAllGiveAndReveived: {
      done: ({ received_array }) => {
        this.model.receive(received_array);
        this.model.setAllCanGive();
      },
      tells: "TRAVEL_GIFTUPDATE",
    },
    SCTravelBuff: (buff) => this.onBuff(buff),
  };

  /** A player who leaves the map in the middle of a journey sees at once what it has brought. Adventures wait. */
  showUnseen(): void {
    const awards = this.model.awardList.splice(0);
    if (awards.length) App.CommonMgr.showAwardView(awards, false);
    for (const cId of this.model.playJIshi.splice(0)) App.ViewMgr.bringPanel("BosomGetPanel", [cId]);
  }

  private onMap({
    date,
    fs,
    canReviedCount,
    nobleBuff,
    twinBuff,
    unPendingSpecialEvnet,
  }: proto.SCTravelDate) {
    if (date) this.model.setTravelData(date, App.TimerMgr.serverUnixtime);
    Object.assign(this.model, { sjList: fs, canReviedCount, nobleBuff, twinBuff });
    if (!this.model.isTelling) this.model.setEventList(unPendingSpecialEvnet, BATCH);
  }

  private onBuff(push: proto.SCTravelBuff): void {
    const { nobleBuff, twinBuff, startUpBuff } = push;
    Object.assign(this.model, { nobleBuff, twinBuff });
    const buff = buffs[startUpBuff];
    if (!buff) return;
    App.TipsMgr.ScaleTips(App.LangMgr.format(buff.tip, [push[buff.left]]));
    App.TipsMgr.showTravelBuff(App.LangMgr.format(buff.title));
  }
}
