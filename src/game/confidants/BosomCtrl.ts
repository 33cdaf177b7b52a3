import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { SoundConst } from "../../core/sound/SoundConst";
import type { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { isAwaited, send, sendOnce } from "../../net/send";
import { timers } from "../../platform/time/Timers";
import { SECOND_MS } from "../../platform/time/units";
import type { BosomData } from "./BosomData";
import { BosomModel } from "./BosomModel";
import { BosomRedPointMgr } from "./BosomRedPointMgr";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** Another player's confidants. */
    BOSOM_LIST_VISIT_UPDATE: { readonly roleId: string; readonly confidants: readonly BosomData[] };
    /** The earn skill that was raised, if it was one. */
    Bosom_Update_Info: proto.earnSkill | undefined;
    /** What a confidant has gained by a present. */
    Bosom_Give_Item: readonly [influence: number, honour: number, confidantId: number];
  }
}

/** Keeps the tip below the confidant's face, which laughs at a present. */
const BELOW_FACES = 0.45;
const [TEN, ONE] = [1, -1];

/** Sends the requests about confidants, and keeps what the server tells of them. */
export class BosomCtrl extends BaseController {
  override readonly model = new BosomModel();
  readonly redPointMgr = new BosomRedPointMgr(this.model);
  /** The skin that was paid for last, at its new level: the answer doesn't name it. */
  private bought = { cId: 0, skinId: 0 };

  override readonly messages: Messages = {
    SCBeautyList: (list) => this.onList(list),
    SCknowBeauty: ({ confidant }) => confidant && this.onMet(confidant),
    SCUpdateConfidantDate: ({ updateObj }) => {
      if (updateObj && this.model.SC_UpdateConfidantDate(updateObj))
        this.sendNotification("Bosom_Update_Info");
    },

    SCTalkHeart: {
      done: (reply) => this.onTalk(reply),
      refused: () => App.ViewMgr.closePanel("BosomTalkHeartPanel"),
      tells: "Bosom_TalkHeart_Update",
      closes: "BosomTalkHeartPanel",
    },
    SCRecoverySpiritProcess: {
      done: (reply) => this.model.SC_RecoverySpiritProcess(reply),
      tells: "Bosom_Power_Update",
    },
    // These may have brought spirit, or room for more.
    SCUseItem: () => this.CS_RecoverySpiritProcess(),
    SCDonationInfo: ({ donationEvent }) => donationEvent.length && this.CS_RecoverySpiritProcess(),
    SCUpgradeLevel: () => this.CS_RecoverySpiritProcess(),
    SCPlay: ({ cId, up_date }) => App.ViewMgr.bringPanel("BosomTalkOneResultPanel", [cId, up_date]),
    SCCreatePupil: ({ pupils }) => App.ViewMgr.bringPanel("BosomGetPupilPanel", [pupils]),

    SCGiveGift: (reply) => this.onGift(reply),
    SCUpBeautyEarnSkill: (reply) => {
      this.model.SC_UpBeautyEarnSkill(reply);
      this.sendNotification("Bosom_Update_Info", reply.upSkill ?? undefined);
    },
    SCUpFateSkill: {
      done: (reply) => {
        this.model.SC_UpFateSkill(reply);
        App.SoundMgr.playEffect(SoundConst.BTN_LEVEL_UP);
      },
      tells: ["Bosom_Update_Info", "BOSOM_Fate_Skill_UPDATE"],
    },
    SCSendSkill: (push) => {
      if (!push.cId || !push.earn.length) return;
      this.model.SC_SendSkill(push);
      this.sendNotification("Bosom_Act_New_Skill");
    },
    SCUpBeautyGoodName: {
      done: (reply) => this.model.SC_UpBeautyGoodName(reply),
      tells: ["Bosom_Update_Info", "Bosom_BeautyName_Up_Update"],
    },
    SCGetOrUpConfidantFashion: {
      done: () => this.model.SC_GetOrUpConfidantFashion(this.bought),
      tells: "Bosom_Update_Info",
    },
    SCChangeConfidantFashion: {
      done: (reply) => this.model.SC_ChangeConfidantFashion(reply),
      tells: "Bosom_Changed_Clothes",
    },
    SCGetNobleTarget: {
      done: ({ missionData }) => missionData && this.model.targetDict.set(missionData.missionId, missionData),
      tells: "Bosom_Target_Info",
    },
  };

  // --- requests ---

  CS_BeautyListVisit(roleId: string): void {
    send("CSBeautyList", { roleId });
  }
  CS_TalkHeart(isTen: boolean): void {
    sendOnce("CSTalkHeart", { ten: isTen ? TEN : ONE });
  }
  CS_GiveGift(cId: number, itemId: number, count: number): void {
    sendOnce("CSGiveGift", { cId, itemId, count });
  }
  CS_RecoverySpiritProcess(): void {
    send("CSRecoverySpiritProcess", {});
  }
  /** Type 1 pays with the item for skills, 2 with silver. */
  CS_UpBeautyEarnSkill(cId: number, index: number, type: 1 | 2): void {
    sendOnce("CSUpBeautyEarnSkill", { cId, index, type });
  }
  /** Type 1 is a love skill, 2 an escort skill. */
  CS_UpFateSkill(cId: number, skillId: number, type: 1 | 2): void {
    sendOnce("CSUpFateSkill", { cId, skillId, type });
  }
  /** Type 1 is an outing for gold, 2 a tour on the lake. */
  CS_Play(cId: number, type: 1 | 2): void {
    sendOnce("CSPlay", { cId, type });
  }
  CS_UpBeautyGoodName(cId: number): void {
    sendOnce("CSUpBeautyGoodName", { cId });
  }
  /** Only one purchase at a time. A skin that is owned rises to its next level. */
  CS_GetOrUpConfidantFashion(cId: number, fId: number): void {
    if (isAwaited("CSGetOrUpConfidantFashion")) return;
    const isOwned = this.model.getOneInfo(cId)?.fashionArray.includes(fId);
    this.bought = { cId, skinId: isOwned ? fId + 1 : fId };
    sendOnce("CSGetOrUpConfidantFashion", { cId, fId });
  }
  /** Skin 0 is the confidant's own look. */
  CS_ChangeConfidantFashion(cId: number, fId: number): void {
    sendOnce("CSChangeConfidantFashion", { cId, fId });
  }
  CS_GetNobleTarget(nobleId: number): void {
    send("CSGetNobleTarget", { nobleId });
  }

  // --- answers ---

  private onList(list: proto.SCBeautyList): void {
    if (!RoleUtils.isOwn(list.roleId)) {
      const confidants = this.model.packageListData(list);
      this.sendNotification("BOSOM_LIST_VISIT_UPDATE", { roleId: list.roleId, confidants });
      return;
    }
    this.model.SC_BeautyList(list);
    this.sendNotification("Bosom_List_Update");
    timers.start(SECOND_MS, -1, this.recoverSpirit, this);
  }

  /** On a journey, the travel screen shows by itself whom the player has met. */
  private onMet(confidant: proto.Confidant): void {
    const { cId } = confidant;
    this.model.SC_knowBeauty(confidant);
    this.sendNotification("Bosom_List_Update");
    if (App.ViewMgr.isShow("TravelMainPanel")) App.TravelUtils.Model.playJIshi.push(cId);
    else App.ViewMgr.bringPanel("BosomGetPanel", [cId]);
    this.sendNotification("Bosom_Activity_Update");
  }

  private onTalk(reply: proto.SCTalkHeart): void {
    this.model.SC_TalkHeart(reply);
    const [first] = reply.list;
    if (reply.ten !== ONE) App.ViewMgr.bringPanel("BosomTalkTenResultPanel", [reply.list]);
    else if (first) App.ViewMgr.bringPanel("BosomTalkOneResultPanel", [first.cId, first.up_date]);
  }

  private onGift(reply: proto.SCGiveGift): void {
    const confidant = this.model.getOneInfo(reply.cId);
    if (!confidant) return;
    const gains = [reply.fover - confidant.fovar, reply.charm - confidant.charm] as const;
    this.model.SC_GiveGift(reply);
    this.sendNotification("Bosom_Update_Info");
    App.TipsMgr.ScaleTips("贈送成功", undefined, BELOW_FACES);
    this.sendNotification("Bosom_Give_Item", [Math.max(0, gains[0]), Math.max(0, gains[1]), reply.cId]);
  }

  // --- spirit ---

  /** Only the server knows how fast spirit comes back. Once a point is due, it is asked until it has answered. */
  private recoverSpirit(): void {
    const { powerCount, recoverTime } = this.model;
    const limit = App.roleData.identityGradeVO?.talk_limit ?? 0;
    if (powerCount < limit && recoverTime > 0 && recoverTime <= App.TimerMgr.serverUnixtime) {
      this.CS_RecoverySpiritProcess();
    }
  }
}
