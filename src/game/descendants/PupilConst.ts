/** How things stand with a seat. */
export enum EPupilStatus {
  /** Locked. */
  NO_OPEN,
  NO_PUPIL,
  NO_NAME,
  /** Learns. */
  NO_FULL,
  /** Has learned everything. */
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
  /** Of progress. */
  MAXTRAINNUM: 10_000,
  /** Seconds between two points of spirit. */
  MAX_SECEND: 60,
  /** From this much spirit on a seat has a badge: in the first days, and later. */
  MAX_SPIRIT: 1,
  MAX_SPIRIT2: 50,
  MAX_MARRYNUM: 20,
  /** Of the schools, where one is chosen. */
  teachNames: ["家族授學", "教會學院", "專師學院", "聯邦學院", "皇家學院"],
} as const;
