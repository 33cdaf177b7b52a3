import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { CActivityGift, CFirstGift } from "../../data/tables";
import { send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { LimitChargeModel } from "./LimitChargeModel";

export class LimitRechargeCtrl extends BaseController {
  override readonly model = new LimitChargeModel();

  override readonly messages: Messages = {
    SCLimRechargeResult: {
      done: ({ resultList }) => this.model.merge(resultList),
      tells: "Limit_Recharge_Gift_Bag_Update",
    },
    SClimRechargeOneTargetResult: {
      done: ({ resultListOfOne }) => {
        if (resultListOfOne) this.model.replace(resultListOfOne);
      },
      tells: "Limit_Recharge_Gift_Bag_Update",
    },
    SCfirstChargeStatus: {
      done: ({ closeStatus }) => {
        this.model.firstIsOpen = closeStatus === 1;
      },
      tells: "Limit_Recharge_OpenFlag_Update",
    },
  };

  CS_getAllLimRechargeInfo(): void {
    send("CSgetAllLimRechargeInfo", {});
  }

  /** Claims a target of `CFirstGift` or `CActivityGift`. */
  CS_getLimRechargeOneTarget(id: number): void {
    const activityGroupId = (CFirstGift.take(id) ?? CActivityGift.take(id))?.type;
    if (!activityGroupId) {
      Log.log("======>>>>id有问题");
      return;
    }
    sendOnce("CSgetLimRechargeOneTarget", { singleTargetId: id, activityGroupId });
    RedPointUtil.handleReqPointUpdate(EsystemType.Limit_Recharge);
  }

  /** Buys what a feature sells for money where there is no operator. */
  CS_recharge2Module(moduleId: number, key: number): void {
    send("CSrecharge2Module", { moduleId, key });
  }
}
