import { settings } from "../../data/settings";

export const WorldBossConst = {
  /** Attacks of a hero whose record has no limit of its own. */
  get MaxBattleCount(): number {
    return settings.bossAttacks;
  },
  /** How many seconds before its opening an activity begins to count down. */
  PreheatTime: 43_200,
  /** Milliseconds between the answer to an attack and the popup of what it brought. */
  delayShowRewardMinT: 600,
} as const;
