import { perRole } from "./Feature";
import type { Role } from "./Role";

/** Deeds that are counted because nothing that a player keeps tells of them, by `CTask.condition`. */
export const deeds = {
  clickBank: 101,
  takeProfit: 104,
  talk: 114,
  teach: 115,
  learnBond: 116,
  givePresent: 118,
  goOut: 119,
  hostFeast: 133,
  login: 231,
  merge: 251,
  collect: 252,
  produce: 253,
  plant: 254,
  travel: 1030,
  fight: 1031,
  buildGuild: 1032,
  trade: 1033,
  attendFeast: 1034,
  persuade: 1035,
  capture: 1036,
  shop: 1037,
  wish: 1039,
  decorate: 1051,
  hearReport: 1052,
} as const;

type Deed = (typeof deeds)[keyof typeof deeds];

export const deedsOf = perRole(() => new Map<number, number>());

/** `countDeed(role, deeds.travel)` after a journey. */
export function countDeed(role: Role, deed: Deed, times = 1): void {
  const done = deedsOf(role);
  done.set(deed, (done.get(deed) ?? 0) + times);
}
