/** What requests and badges of the senate know by number. */
export const SenateConts = {
  /** A petition, or only how many are left. */
  OPERATETYPE_1: 1,
  OPERATETYPE_2: 2,
  /** Sends the cheer, or skips the show. */
  OPERATETYPE1: 1,
  OPERATETYPE2: -1,
} as const;
