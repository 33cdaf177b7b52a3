import { EuiUtils } from "../../core/eui/EuiUtils";
import { CoinUtils } from "../../core/text/CoinUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import type { CRecharge } from "../../data/tables";
import { RechargeAndVipUtil } from "./RechargeAndVipUtil";

/** A pack of gold and its price. */
export class RechargeRMBItem extends BaseItemView.of("Recharge/btn_rechargeItem") {
  show({ id, reward, rechargeGood }: Readonly<CRecharge>, place: number): void {
    const { loader_bg, loader_cost, txt_cost, txt_add, txt_rmb } = this.parts;
    const [[itemId, count] = [0, 0], [, bonus] = [0, 0]] = pairsIn(reward);
    loader_bg.url = `ui://Recharge/CZ_zuanshi${place + 1}`;
    loader_cost.url = EuiUtils.getItemUrl(itemId);
    txt_cost.text = String(count);
    txt_add.text = `+${bonus}`;
    txt_rmb.text = CoinUtils.getRealMoney(rechargeGood, true);
    this.pages.c1.selectedPage = RechargeAndVipUtil.Model.isHaveRecharge(id) ? "bought" : "first";
  }
}
