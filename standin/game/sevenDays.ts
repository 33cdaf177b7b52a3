// The seven days that begin with a player's first login, and the day after them, on which gains are still claimed.
import { dawnOf } from "./days";
import { perRole } from "./Feature";
import type { Role } from "./Role";

export const DAYS = 7;

export const eventOf = perRole((role) => ({
  firstDay: role.server.today,
  opened: [] as number[],
  /** How many packs were bought, by id. */
  bought: new Map<number, number>(),
  /** The event is over, and what wasn't claimed has been sent. */
  isSettled: false,
}));

export const dayOf = (role: Role): number => role.server.today - eventOf(role).firstDay + 1;

export const isOpen = (role: Role): boolean => dayOf(role) <= DAYS + 1;

export function timesOf(role: Role): { start_time: number; end_time: number } {
  const { firstDay } = eventOf(role);
  return { start_time: dawnOf(firstDay), end_time: dawnOf(firstDay + DAYS + 1) };
}
