export class MainConst {
  /** A visitor's like. */
  static readonly VISIT_TYPE1 = 1;
  /** A visitor's mischief. */
  static readonly VISIT_TYPE2 = 2;
  /** True once the player has looked at the daily tasks; forgotten after a while in a role's first days. */
  static DAILY_CLICK_FLAG = false;
}
