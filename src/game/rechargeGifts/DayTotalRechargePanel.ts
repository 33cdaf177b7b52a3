import { CTextId } from "../../core/text/CTextId";
import { LadderPanel } from "./LadderPanel";
import { LimitChargeType } from "./LimitChargeConst";
import { LimitChargeUtil } from "./LimitChargeUtil";

/** Targets for the number of days on which something was bought. */
export class DayTotalRechargePanel extends LadderPanel {
  static override readonly skin = "LimitRecharge/DayTotalRecharge";
  protected readonly kind = LimitChargeType.dayTotal_recharge;
  protected readonly texts = [CTextId.cId_434007, CTextId.cId_434006] as const;

  static override viewRedPoint(): boolean {
    return LimitChargeUtil.Model.limitIsOpen && LimitChargeUtil.Model.dayTotalRedPoint();
  }
}
