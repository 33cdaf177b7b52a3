/** The numbers that requests and badges of the senate use. */
export const SenateConts = {
  /** Sends a petition. */
  OPERATETYPE_1: 1,
  /** Asks only how many petitions are left. */
  OPERATETYPE_2: 2,
  /** Asks how far the achievements are. `OPERATE_ACH_2` claims one. */
  OPERATE_ACH_1: 1,
  OPERATE_ACH_2: 2,
  /** The badge of an achievement that can be claimed. */
  RED_CANGETAWARD: 3,
  /** Sends the cheer. */
  OPERATETYPE1: 1,
  /** Skips the show. */
  OPERATETYPE2: -1,
} as const;
