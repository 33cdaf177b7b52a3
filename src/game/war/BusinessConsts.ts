/** Places of the war's badges. */
export const BusinessConsts = {
  REDMODUEL_2: 2,
  REDMODUEL_3: 3,
  REDMODUEL_4: 4,
  REDMODUEL_5: 5,
  /** The badge of the exchange shop. */
  SHOP: 6,
} as const;

/** What a fight, or the way to it, is about. */
export enum BusinessWarBattleType {
  /** Rivals whom the server finds. */
  type1 = 1,
  /** A player on the notice board. */
  type2 = 2,
  /** An attacker, in return. */
  type3 = 3,
  /** Another wanted player. */
  type4 = 4,
  /** Players who chase this one. */
  type5 = 5,
  /** To make somebody wanted. */
  type6 = 6,
}
