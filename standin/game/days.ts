import { DAY_MS, MINUTE_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";

/** The number of a day since 1970, by the clock on the wall: players and their server have the same midnight. */
export const dayAt = (moment: number): number =>
  Math.floor((moment - new Date(moment).getTimezoneOffset() * MINUTE_MS) / DAY_MS);
export const dawnOf = (day: number): number => new Date(1970, 0, 1 + day).getTime();

/** How much of today has passed, from 0 to 1. */
export const passedOf = (server: GameServer): number => (server.now() - dawnOf(server.today)) / DAY_MS;

/** 1970 began on a Thursday, weeks begin on Mondays. */
const FIRST_MONDAY = 4;

/** Weeks since 1970, with the part of this one that has passed. */
export const weeksOf = (server: GameServer): number => (server.today - FIRST_MONDAY + passedOf(server)) / 7;
export const weekOf = (server: GameServer): number => Math.floor(weeksOf(server));
export const startOf = (week: number): number => dawnOf(FIRST_MONDAY + week * 7);
