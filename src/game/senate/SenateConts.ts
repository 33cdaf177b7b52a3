/** What requests and badges of the senate know by number. */
export const SenateConts = {
  /** A petition. */
  OPERATETYPE_1: 1,
  /** Only how many petitions are left. */
  OPERATETYPE_2: 2,
  /** How far achievements are, or a claim. */
  OPERATE_ACH_1: 1,
  OPERATE_ACH_2: 2,
  /** The badge of an achievement that can be claimed. */
  RED_CANGETAWARD: 3,
  /** Sends the cheer. */
  OPERATETYPE1: 1,
  /** Skips the show. */
  OPERATETYPE2: -1,
} as const;
