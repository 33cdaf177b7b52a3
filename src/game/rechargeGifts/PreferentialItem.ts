import { EuiUtils } from "../../core/eui/EuiUtils";
import { CoinUtils } from "../../core/text/CoinUtils";
import { BaseItemView } from "../../core/view/BaseItemView";
import { pairsIn } from "../../data/lists";
import type { CActivityGift } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import { bagInitCFG_1_Data } from "../../ui/items/cells";
import { EsystemType } from "../../ui/open/EsystemType";
import { buyForMoney } from "../../ui/purchase/buyForMoney";
import { LimitChargeState } from "./LimitChargeConst";
import { isFree } from "./LimitChargeModel";
import { LimitChargeUtil } from "./LimitChargeUtil";
import { whileOpen } from "./offerRows";

const { state_can_get, state_have_get } = LimitChargeState;

/** A bag at a price, or the free one of the day. */
export class PreferentialItem extends BaseItemView.of("LimitRecharge/PreferentialItem") {
  private bag: Readonly<CActivityGift>;

  private get entry() {
    return LimitChargeUtil.Model.getOnlyInfoById(this.bag.id);
  }

  override addEvent(): void {
    this.onTaps({ btn_buy: whileOpen(() => this.buy()), btn_get: whileOpen(() => this.claim()) });
  }

  setData(bag: Readonly<CActivityGift>): void {
    this.bag = bag;
    const { txt_title, txt_vip, txt_limit, img_vip, list_reward, btn_buy, btn_get } = this.parts;
    const { entry } = this;
    const isGift = isFree(bag);
    txt_title.text = bag.gift_name;
    btn_buy.title = `${CoinUtils.getRealMoney(bag.rechargeGood, true)}搶購`;
    btn_get.title = isGift ? "免費" : "領取";
    EuiUtils.showRedPoint(btn_get, isGift);
    txt_vip.text = isGift ? "" : `VIP经验${bag.des}`;
    img_vip.visible = !isGift;
    txt_limit.text = entry ? `每日限購${entry.remainingPurchases}次` : "";
    this.pages.c1.selectedPage =
      entry?.status === state_can_get ? "claim" : entry?.status === state_have_get ? "had" : "buy";
    bagInitCFG_1_Data(list_reward, withoutExperience(bag));
  }

  /** What is sold out can't be paid for. */
  private buy(): void {
    const { id, rechargeGood } = this.bag;
    if (this.entry?.remainingPurchases === 0) return;
    buyForMoney(rechargeGood, () => LimitChargeUtil.Ctrl.CS_recharge2Module(EsystemType.Limit_Recharge, id));
  }

  private claim(): void {
    if (this.entry?.status !== state_can_get) return;
    LimitChargeUtil.Ctrl.CS_getLimRechargeOneTarget(this.bag.id);
  }
}

/** The VIP experience is left out, since it has a line of its own. */
function withoutExperience({ reward }: Readonly<CActivityGift>) {
  const gains = pairsIn(reward);
  const experience = gains.find(([itemId]) => itemId === BagConsts.vip_exp);
  return gains.filter((gain) => gain !== experience);
}
