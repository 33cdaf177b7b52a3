import { App } from "../../core/App";
import { SDKUtils } from "../../net/sdk/SDKUtils";
import { root } from "../../platform/kit/Root";

/**
 * Starts a purchase for real money: with the operator, where there is one, else by the feature's own message. The
 * client isn't told how a payment ended, so only what the server pushes counts. Each tap starts a payment, unless it
 * was meant for a window that has just closed.
 *
 *     buyForMoney(row.rechargeGood, () => this.ctrl.CS_Recharge(row.rechargeGood));
 */
export function buyForMoney(goodsId: number, buyDirectly: () => void, extra: string | number = ""): void {
  if (root.isHasty) return;
  if (App.isOperator()) SDKUtils.reqPay(goodsId, extra);
  else buyDirectly();
}
