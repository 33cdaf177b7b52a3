/** The state of a seat in which a child learns. */
export enum EPupilStatus {
  /** Locked. */
  NO_OPEN,
  NO_PUPIL,
  NO_NAME,
  /** The child is learning. */
  NO_FULL,
  /** The child has learned everything. */
  NO_GUANJI,
}

export enum EPupilTeachType {
  LOWEST = 1,
  LOWER,
  MIDDLE,
  HIGER,
  HIGHTEST,
}

export const PupilConst = {
  SOLTOPEN_STATE0: 0,
  SOLTOPEN_STATE1: 1,
  /** The progress of a child who has learned everything. */
  MAXTRAINNUM: 10_000,
  /** Seconds between two points of spirit. */
  MAX_SECEND: 60,
  /** From this much spirit on a seat has a badge: in the first days, and later. */
  MAX_SPIRIT: 1,
  MAX_SPIRIT2: 50,
  MAX_MARRYNUM: 20,
  /** The names of the schools in the panel where one is chosen. */
  teachNames: ["家族授學", "教會學院", "專師學院", "聯邦學院", "皇家學院"],
} as const;
