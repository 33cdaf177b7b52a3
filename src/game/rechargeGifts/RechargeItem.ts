import { App } from "../../core/App";
import { BaseItemView } from "../../core/view/BaseItemView";
import { numbersIn, pairsIn } from "../../data/lists";
import type { CActivityGift } from "../../data/tables";
import { showTarget, type TargetState } from "../../ui/targets/showTarget";
import { LimitChargeState } from "./LimitChargeConst";
import { LimitChargeUtil } from "./LimitChargeUtil";
import { whileOpen } from "./offerRows";

const { state_can_get, state_have_get } = LimitChargeState;
const shown: { readonly [State in LimitChargeState]?: TargetState } = {
  [state_can_get]: "complete",
  [state_have_get]: "end",
};

/** A target of a `LadderPanel`. */
export class RechargeItem extends BaseItemView.of("LimitRecharge/RechargeItem") {
  private target: Readonly<CActivityGift>;

  override addEvent(): void {
    this.onTaps({
      btn_get: whileOpen(() => this.claim()),
      btn_go: whileOpen(() => App.ViewMgr.openPanel("RechargeMainView")),
    });
  }

  setData(target: Readonly<CActivityGift>): void {
    this.target = target;
    const { list_reward } = this.parts;
    const [max = 0] = numbersIn(target.param);
    showTarget(this, {
      state: shown[this.status as LimitChargeState] ?? "doing",
      text: target.gift_name,
      value: LimitChargeUtil.Model.getOneTypeInfo(target.type)?.keyFlagValue ?? 0,
      max,
      gains: pairsIn(target.reward),
    });
    list_reward.fitRows();
    this.height = this.designHeight + list_reward.height - list_reward.designHeight;
  }

  private get status(): number | undefined {
    return LimitChargeUtil.Model.getOnlyInfoById(this.target.id)?.status;
  }

  private claim(): void {
    if (this.status !== state_can_get) return;
    LimitChargeUtil.Ctrl.CS_getLimRechargeOneTarget(this.target.id);
  }
}
