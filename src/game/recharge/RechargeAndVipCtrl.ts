import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { RechargeAndVipModel } from "./RechargeAndVipModel";

export class RechargeAndVipCtrl extends BaseController {
  override readonly model = new RechargeAndVipModel();
  /** Whether the server has told which VIP rewards were claimed. */
  isReqVip = false;
  /** Whether the server has told which goods were bought. */
  isReq_flag_0 = false;

  override readonly messages: Messages = {
    SCRecharge: ({ shopId }) => this.onBought(shopId),
    SCRechargeGoodsIdList: {
      done: ({ goodsIdList }) => {
        this.model.rechargeIdAry = goodsIdList;
        this.isReq_flag_0 = true;
      },
      tells: "Recharge_Recharge_Id_Update",
    },
    SCreturnVipInfo: {
      done: ({ rewardRecordList }) => {
        this.model.vipGetAry = rewardRecordList;
        this.isReqVip = true;
      },
      tells: "Vip_Update_Info",
    },
    SCgetVipRewardResult: {
      done: ({ rewardId }) => void this.model.vipGetAry.push(rewardId),
      tells: "Vip_Update_Info",
    },
  };

  /** Both lists are asked for again: much may have been paid for while the connection was lost. */
  protected override onLogin(): void {
    this.isReqVip = this.isReq_flag_0 = false;
  }

  private onBought(goodsId: number): void {
    const { rechargeIdAry } = this.model;
    if (!rechargeIdAry.includes(goodsId)) {
      rechargeIdAry.push(goodsId);
      this.sendNotification("Recharge_Recharge_Id_Update");
    }
    this.sendNotification("Recharge_Update_Info");
    RedPointUtil.Ctrl.CS_RedDotList([EsystemType.Vip]);
  }

  CS_Recharge(goodsId: number): void {
    send("CSRecharge", { shopId: goodsId });
  }

  /** Whether the list of bought goods is known; else it is asked for, and `Recharge_Recharge_Id_Update` follows. */
  CS_RechargeGoodsIdList(): boolean {
    if (!this.isReq_flag_0) send("CSRechargeGoodsIdList", {});
    return this.isReq_flag_0;
  }

  /** Asks which VIP rewards were claimed, unless that is known; `Vip_Update_Info` follows. */
  CS_getVipInfo(): void {
    if (!this.isReqVip) send("CSgetVipInfo", {});
  }

  CS_getVipReward(level: number): void {
    sendOnce("CSgetVipReward", { rewardId: level });
    RedPointUtil.handleReqPointUpdate(EsystemType.Vip);
  }
}
