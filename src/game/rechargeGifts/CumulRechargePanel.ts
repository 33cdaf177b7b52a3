import { CTextId } from "../../core/text/CTextId";
import { LadderPanel } from "./LadderPanel";
import { LimitChargeType } from "./LimitChargeConst";
import { LimitChargeUtil } from "./LimitChargeUtil";

/** Targets for what was bought since the activity began. */
export class CumulRechargePanel extends LadderPanel {
  static override readonly skin = "LimitRecharge/CumulRecharge";
  protected readonly kind = LimitChargeType.cumul_recharge;
  protected readonly texts = [CTextId.cId_434005, CTextId.cId_434004] as const;

  static override viewRedPoint(): boolean {
    return LimitChargeUtil.Model.limitIsOpen && LimitChargeUtil.Model.cumulRechargeRedPoint();
  }
}
