import { DayGiftPanel } from "./DayGiftPanel";
import { LimitChargeType } from "./LimitChargeConst";
import { LimitChargeUtil } from "./LimitChargeUtil";

/** The gifts for players who have bought a good deal. */
export class HonorableGiftBagPanel extends DayGiftPanel {
  static override readonly skin = "LimitRecharge/HonorableGiftBag";
  protected readonly kind = LimitChargeType.honor_giftBag;
  protected override readonly hasMarks = true;

  protected override describe(value: number): string {
    return String(value);
  }

  static override viewRedPoint(): boolean {
    return LimitChargeUtil.Model.firstIsOpen && LimitChargeUtil.Model.honorGiftRedPoint();
  }
}
