export const LuckyConst = {
  /** Tickets for ten draws; a single one costs one. */
  tenLotteryCost: 9,
  luckyFullValue: 100,
  /** How many of the last winners are kept. */
  recordCount: 20,
  /** True once the player has switched the show off, which holds until the client is closed. */
  IsJumpEffect: false,
};
