/** Numbers and pictures that journeys and their dialogues share. */
export const TravelConts = {
  /** How a confidant shows: in the list of meetings, among those of a place. */
  TYPE_1: 0,
  TYPE_2: 1,
  /** Adventures that ask for a decision. */
  EVENT_4001: 4001,
  EVENT_4002: 4002,
  EVENT_4003: 4003,
  EVENT_4004: 4004,
  EVENT_5001: 5001,
  EVENT_5002: 5002,
  STEP_1: 1,
  STEP_2: 2,
  PARAM_1: 1,
  PARAM_2: 2,
  LEVEL_1: 1,
  /** Whom to choose from: heroes, confidants. */
  SELECT_TYPE_1: 1,
  SELECT_TYPE_2: 2,
  AWARDTYPE_4: 4,
  /** Spirit: told, never shown as an award. */
  AWARDTYPE_5: 5,
  /** Badges inside the feature: the roll, the gifts of families. */
  TRAVELSUBMODULE1: 1,
  TRAVELSUBMODULE2: 2,
  /** Pictures of the courtesies, and of the chests. */
  itemLoadUrls: ["GYZY_DJ_meiguihua", "GYZY_DJ_hongjiubei", "GYZY_DJ_jingshi"],
  guessNames: ["YL_BX_tong1", "YL_BX_ying1", "YL_BX_jin1"],
} as const;

/** Answers that may cost gold ignore taps for this long: a player who taps on and on hasn't seen the price yet. */
export const LOOK_MS = 1000;

/** Kinds of `CTravelEvent` that the player takes part in. */
export enum TravelEventType {
  favour = 2,
  gift = 6,
}

/** `CBeautyGet.condition` of confidants who are met on the way. */
export enum ETravelKonwType {
  CONDTION_TYPE = 121,
  CONDTION_TYPE_131 = 131,
}

export enum ETravelGiftType {
  SEND_TYPE = 1,
  RECEIVED_TYPE,
  /** A family gave the player something. */
  SEND_TYPE2,
}
