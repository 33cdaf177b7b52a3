import { App } from "../../core/App";
import { SDKUtils } from "../../net/sdk/SDKUtils";
import { root } from "../../platform/kit/Root";

/**
 * Starts a purchase for real money: with the operator, where there is one, else by the feature's own message.
 * Nobody tells the client how a payment ended, so each tap starts one, unless it still meant a window that has just
 * closed, and only what the server pushes counts.
 *
 *     buyForMoney(row.rechargeGood, () => this.ctrl.CS_Recharge(row.rechargeGood));
 */
export function buyForMoney(goodsId: number, buyDirectly: () => void, extra: string | number = ""): void {
  if (root.isHasty) return;
  if (App.isOperator()) SDKUtils.reqPay(goodsId, extra);
  else buyDirectly();
}
