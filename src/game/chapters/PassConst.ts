import { settings } from "../../data/settings";

export const PassConst = {
  /** Attacks that each hero may make on a boss. */
  get MaxBattleCount(): number {
    return settings.bossAttacks;
  },
  /** How much of a trade's silver is lost at least, and at most. */
  WastageMinPer: 0.5,
  WastageMaxPer: 1,
  /** The row of `CInspire` that items pay for. */
  InspireType_1: 1,
  /** Sections before the boss. */
  SmallPass: 5,
  /** Milliseconds between the trades of a run. */
  TraceTime: 1400,
  /** Milliseconds in which an enemy, an event or a box comes up the road. */
  boxAndEnemyMoveTime: 1200,
} as const;

/** What a trade can meet. */
export const Met = { enemy: 1, event: 2, box: 3, boss: 4 } as const;

/** The picture of boxes and other things that are found on the way. */
export const CHEST = "ui://Pass/GQ_box";

/** `CChapterEvent.type`. */
export const PassEventType = { event_pt: 1, event_option: 2, event_appoint: 3 } as const;

/** `CChapterMap.type` and `CChapterCarriage.type`. */
export const Way = { land: 1, water: 2 } as const;
