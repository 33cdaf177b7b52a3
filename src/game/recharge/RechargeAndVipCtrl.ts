import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { send, sendOnce } from "../../net/send";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { RechargeAndVipModel } from "./RechargeAndVipModel";

export class RechargeAndVipCtrl extends BaseController {
  override readonly model = new RechargeAndVipModel();
  /** The claims are here. */
  isReqVip = false;
  /** The list of bought goods is here. */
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

  /** Much may have been paid for while the line was away. */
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

  /** Whether the list is here already; else `Recharge_Recharge_Id_Update` tells once it has come. */
  CS_RechargeGoodsIdList(): boolean {
    if (!this.isReq_flag_0) send("CSRechargeGoodsIdList", {});
    return this.isReq_flag_0;
  }

  /** Whether the claims are here already; else `Vip_Update_Info` tells once they have come. */
  CS_getVipInfo(): void {
    if (!this.isReqVip) send("CSgetVipInfo", {});
  }

  CS_getVipReward(level: number): void {
    sendOnce("CSgetVipReward", { rewardId: level });
    RedPointUtil.handleReqPointUpdate(EsystemType.Vip);
  }
}
