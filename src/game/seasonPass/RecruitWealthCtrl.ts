import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { RechargeOnlyIdEnum } from "../../core/text/RechargeOnlyIdEnum";
import type { proto } from "../../net/proto";
import { send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { buyForMoney } from "../../ui/purchase/buyForMoney";
import { PassTrack, RecruitWealthModel } from "./RecruitWealthModel";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    EmpireOrder_Update_Task: readonly proto.MissionData[];
  }
}

export class RecruitWealthCtrl extends BaseController {
  override readonly model = new RecruitWealthModel();

  override readonly messages: Messages = {
    SCSecretVolumeData: { done: (message) => this.model.fill(message), tells: "EmpireOrder_Update_Info" },
    SCGetSvReward: { done: (message) => this.model.addClaim(message), tells: "EmpireOrder_Update_Info" },
    SCBuyHightSv: {
      done: () => {
        this.model.isBuyOrder = true;
      },
      tells: "EmpireOrder_Update_Info",
    },
    SCSvMissionData: ({ sv_mission_array }) =>
      this.sendNotification("EmpireOrder_Update_Task", sv_mission_array),
    SCMillioinTarIntoClose: {
      done: ({ close }) => {
        this.model.closeTenMillionFlag = close === 1;
      },
      tells: "TenMillion_View_Close",
    },
  };

  CS_SecretVolumeData(): void {
    send("CSSecretVolumeData", {});
  }

  CS_GetSvReward(id: number, isFree: boolean, receivedIndex: number): void {
    const level = isFree ? PassTrack.free : PassTrack.paid;
    sendOnce("CSGetSvReward", { id, level, receivedIndex });
    RedPointUtil.handleReqPointUpdate(EsystemType.Secret_Volume);
  }

  CS_BuyHightSv(): void {
    buyForMoney(RechargeOnlyIdEnum.empire_id, () => send("CSBuyHightSv", {}));
  }

  CS_SvMissionData(): void {
    send("CSSvMissionData", {});
  }
}
