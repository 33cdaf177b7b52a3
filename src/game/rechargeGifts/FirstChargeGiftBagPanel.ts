import { DayGiftPanel } from "./DayGiftPanel";
import { LimitChargeType } from "./LimitChargeConst";
import { LimitChargeUtil } from "./LimitChargeUtil";

/** The gifts for the very first purchase. */
export class FirstChargeGiftBagPanel extends DayGiftPanel {
  protected readonly kind = LimitChargeType.first_giftBag;

  protected override describe(value: number, isHero: boolean): string {
    return isHero ? "" : `影響力:${value}`;
  }

  static override viewRedPoint(): boolean {
    return LimitChargeUtil.Model.firstIsOpen && LimitChargeUtil.Model.firstGiftRedPoint();
  }
}
