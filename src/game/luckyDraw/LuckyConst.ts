export const LuckyConst = {
  /** Tickets for ten draws; a single one costs one. */
  tenLotteryCost: 9,
  luckyFullValue: 100,
  /** Winners that the window remembers. */
  recordCount: 20,
  /** Draws without their show, until the client is closed. */
  IsJumpEffect: false,
};
