import type { GameServer } from "./GameServer";

export const DAY_MS = 24 * 3600 * 1000;
export const WEEK_MS = 7 * DAY_MS;

/** 1970 began on a Thursday, weeks begin on Mondays. */
const FIRST_MONDAY = 4 * DAY_MS;

/** With the part of this week that has passed. */
export const weeksOf = (server: GameServer): number => (server.now() - FIRST_MONDAY) / WEEK_MS;
export const weekOf = (server: GameServer): number => Math.floor(weeksOf(server));
export const startOf = (week: number): number => FIRST_MONDAY + week * WEEK_MS;
