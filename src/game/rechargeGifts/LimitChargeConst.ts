/** The kinds of offers; `type` of their rows. */
export enum LimitChargeType {
  first_giftBag = 1,
  honor_giftBag,
  prefer_biftBag,
  reharge_everyDay,
  cumul_recharge,
  dayTotal_recharge,
}

export enum LimitChargeState {
  state_can_get = 1,
  state_stay_recharge,
  /** The day of this gift is still to come. */
  state_canNot_get,
  state_have_get,
}
