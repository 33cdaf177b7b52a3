export const PrisonConsts = {
  /**
   * What becomes of a captive for whom a ransom is wanted: the time ran out, the captive is dead, the captive is free.
   */
  HOSTAGESTATUS1: -2,
  HOSTAGESTATUS2: -1,
  HOSTAGESTATUS3: 1,
  /** The time to pay the ransom still runs. */
  HOSTAGE_PENDING: 0,
  /** For `CSoperateHostage`: frees captives by paying. */
  REDEEM: 1,
  /** The states of a ransom: ready to be taken, taken, not paid yet. */
  RANSOMSTATE_1: 1,
  RANSOMSTATE_2: -1,
  RANSOMSTATE_3: 0,
  /** Gold dust, which pays ransoms and comes from the factories. */
  itemId: 10007,
  /** The item that gives more persuasions. */
  itemId2: 2117,
  /** The prison on the estate. */
  prisonBuildId: 103,
  /** `CPrisonBuild.type` of the bell at the hall, which helps with no persuasion. */
  BELL: 6,
  FACTORY_TYPE1: 1,
  FACTORY_TYPE2: 2,
  FACTORY_TYPE3: 3,
  /** Places of badges. */
  PRISON_REDTYPE1: 1,
  PRISON_REDTYPE2: 2,
  PRISON_REDTYPE3: 3,
  PRISON_REDTYPE4: 4,
  PRISON_REDTYPE5: 5,
  PRISON_REDTYPE7: 7,
  PRISON_REDTYPE8: 8,
} as const;
