import type { proto } from "../../src/net/proto";
import { weekOf, weeksOf } from "./days";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import type { Fields } from "./messages";
import type { Role } from "./Role";

type Digger = { readonly role: Role; readonly stones: number };

/** The number of the board that shows who has dug up the most black stone this week. */
export const DIGGERS = 24;

const LENGTH = 100;
/** Black stones that the best neighbour has after a week. */
const BEST = 1800;

/** How much of a week's digging is done when a part of the week is over. */
const habits: readonly ((share: number) => number)[] = [
  (share) => share,
  // Most of it on the first days.
  (share) => share ** 0.45,
  // Most of it towards the end.
  (share) => share ** 2.4,
  // Only on the last two days, or every other day.
  (share) => Math.max(0, share * 3.5 - 2.5),
  (share) => Math.floor(share * 4) / 4 + Math.min(0.25, (share % 0.25) * 2) * 0.9,
];

const stonesBy = perRole(() => new Map<number, number>());

export function bringUp(role: Role, stones: number): void {
  const week = weekOf(role.server);
  const found = stonesBy(role);
  found.set(week, (found.get(week) ?? 0) + stones);
}

export const stonesOf = (role: Role): number => stonesBy(role).get(weekOf(role.server)) ?? 0;

/** Everybody who has dug, the best first. */
function diggers(server: GameServer, week: number, share: number): Digger[] {
  const neighbours = server.neighbours.map((role, i) => {
    const strength = (((i * 53 + week * 31) % 100) / 99) ** 2;
    const done = habits[(i * 7 + week) % habits.length]?.(share) ?? 0;
    return { role, stones: Math.floor(BEST * strength * Math.min(1, done)) };
  });
  const players = [...server.roles.values()].map((role) => ({ role, stones: stonesBy(role).get(week) ?? 0 }));
  return [...neighbours, ...players]
    .filter(({ stones }) => stones > 0)
    .sort((a, b) => b.stones - a.stones)
    .slice(0, LENGTH);
}

export const diggersBoard = (server: GameServer): Fields<proto.RankStruct>[] =>
  diggers(server, weekOf(server), weeksOf(server) % 1).map(({ role, stones }) => ({
    simpleRoleDate: role.simple,
    rankData: stones,
  }));

/** The best digger of last week. */
export function champion(server: GameServer): Fields<proto.SimpleRoleData> | undefined {
  const [best] = diggers(server, weekOf(server) - 1, 1);
  return best && { ...best.role.simple, data: best.stones };
}
