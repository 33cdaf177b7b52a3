import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { LimitRankModel } from "./LimitRankModel";

export class LimitRankCtrl extends BaseController {
  override readonly model = new LimitRankModel();

  override readonly messages: Messages = {
    SCLimitReceivedData: {
      done: ({ receivedStruct }) => Object.assign(this.model, { stateAry: receivedStruct }),
      tells: "LimitRank_Get_State_Update",
    },
    SCReceivedReward: {
      done: (reward) => this.model.setClaimed(reward),
      tells: "LimitRank_Get_State_Update",
    },
    SCActivityStateInCalc: {
      done: ({ data_array }) => Object.assign(this.model, { actSettlementAry: data_array }),
      tells: "LimitRank_Settlement_State_Update",
    },
  };

  CS_LimitReceivedData(): void {
    send("CSLimitReceivedData", {});
  }

  /** Claims the player's own reward, or that of the region. */
  CSReceivedReward(aId: number, ofRegion: boolean): void {
    sendOnce("CSReceivedReward", { aId, regionServer: ofRegion ? 1 : 0 });
    RedPointUtil.handleReqPointUpdate(EsystemType.Rank_activity);
  }

  CS_ActivityStateInCalc(aId: number[]): void {
    send("CSActivityStateInCalc", { aId });
  }
}
