/** Products that are sold on a screen of their own. */
export enum RechargeOnlyIdEnum {
  /** The wish fund. */
  fund_id = 35,
  /** The high tier of the season pass. */
  empire_id = 36,
}
