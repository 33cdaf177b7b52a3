import { CTextId } from "../../core/text/CTextId";
import { LadderPanel } from "./LadderPanel";
import { LimitChargeType } from "./LimitChargeConst";
import { LimitChargeUtil } from "./LimitChargeUtil";

/** Targets for what was bought today. */
export class RechargeEveryDayPanel extends LadderPanel {
  protected readonly kind = LimitChargeType.reharge_everyDay;
  protected readonly texts = [CTextId.cId_434003, CTextId.cId_434002] as const;

  static override viewRedPoint(): boolean {
    return LimitChargeUtil.Model.limitIsOpen && LimitChargeUtil.Model.everyDayRechargeRedPoint();
  }
}
