import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { RechargeOnlyIdEnum } from "../../core/text/RechargeOnlyIdEnum";
import { send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { buyForMoney } from "../../ui/purchase/buyForMoney";
import { LimitChargeUtil } from "../rechargeGifts/LimitChargeUtil";
import { FundModel } from "./FundModel";

const { Fund_Wish } = EsystemType;

export class FundCtrl extends BaseController {
  override readonly model = new FundModel();

  override readonly messages: Messages = {
    SCallFundInfoResult: {
      done: ({ fundModuleInfo }) => {
        for (const fund of fundModuleInfo) this.model.put(fund);
      },
      tells: "SYNC_FUND_DATA",
    },
    SCfundOneTargetResult: {
      done: ({ oneFundModuleInfo }) => this.model.put(oneFundModuleInfo),
      tells: "SYNC_FUND_DATA",
      refused: () => this.sendNotification("SYNC_FUND_DATA"),
    },
  };

  askForAll(): void {
    send("CSgetAllFundInfo", { controlParameter: Fund_Wish });
  }

  /** Claims all that waits at a target. The server knows whether the fund was bought. */
  claim(rewardId: number): void {
    sendOnce("CSgetFundOneTarget", { rewardId });
    RedPointUtil.handleReqPointUpdate(Fund_Wish);
  }

  buy(): void {
    buyForMoney(RechargeOnlyIdEnum.fund_id, () => LimitChargeUtil.Ctrl.CS_recharge2Module(Fund_Wish, 0));
  }
}
