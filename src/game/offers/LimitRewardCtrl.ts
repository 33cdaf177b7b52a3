import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { LimitRewardModel } from "./LimitRewardModel";

export class LimitRewardCtrl extends BaseController {
  override readonly model = new LimitRewardModel();

  override readonly messages: Messages = {
    SCrewardModuleResult: {
      done: ({ resultList }) => this.model.fill(resultList),
      tells: "UPDATE_LIMIT_AWARD_ALL_STATUS",
    },
    SConeTargetResult: {
      done: ({ resultListOfOne }) => {
        if (resultListOfOne) this.model.put(resultListOfOne);
      },
      tells: "UPDATE_LIMIT_AWARD_LIST_DETAILS",
      refused: "領取失敗",
    },
  };

  askForAll(): void {
    send("CSgetAllRewardInfo", {});
  }

  claim(singleTargetId: number): void {
    sendOnce("CSgetRewardOneTarget", { singleTargetId });
    RedPointUtil.handleReqPointUpdate(EsystemType.Limit_Reward);
  }
}
