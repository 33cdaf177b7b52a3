/** The kinds of conditions in `CSystemOpen`: what must be reached before a feature opens. */
export enum EsystemCondition {
  /** A level of the role. */
  CONDITION_1 = 1,
  /** Some heroes of a level. */
  CONDITION_2,
  /** A place in the chapters. */
  CONDITION_3,
  /** The age of the server in days. */
  CONDITION_4,
  /** A level of the bank. */
  CONDITION_5,
  /** A level of the player's guild. */
  CONDITION_6,
  /** Closed until the server opens it. */
  CONDITION_7,
  /** Grown descendants. */
  CONDITION_8,
  /** A house. */
  CONDITION_9,
  /** Confidants. */
  CONDITION_10,
  /** Always met, as are 12 and 14. */
  CONDITION_11,
  CONDITION_12,
  /** A main task; the server tells when it is done. */
  CONDITION_13,
  CONDITION_14,
  /** A running activity. */
  CONDITION_15,
  /** Never met. */
  CONDITION_16,
}
