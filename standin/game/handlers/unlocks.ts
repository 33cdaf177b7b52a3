import { CMove, CSystemOpen } from "../../../src/data/tables";
import { chaptersOf } from "../Chapters";
import { confidantsOf } from "../Confidants";
import { DAY_MS } from "../days";
import type { Feature } from "../Feature";
import type { Role } from "../Role";

/** The kinds of conditions that the server tries; features with others stay closed. */
const conditions: Partial<Record<number, (role: Role, value: number, more: number) => boolean>> = {
  1: (role, level) => role.level >= level,
  3: (role, chapter, section) => chaptersOf(role).isPast(chapter, section),
  4: ({ server }, days) => server.now() - server.opened >= days * DAY_MS,
  /** The server's own choice: whoever has risen has a home to show. */
  7: ({ level }) => level > 1,
  10: (role, count) => confidantsOf(role).list.length >= count,
  9: ({ mansionId }, house) => (CMove.take(mansionId)?.house_id ?? 0) >= house,
};

const told = new WeakMap<Role, ReadonlySet<number>>();

export const isOpenTo = (role: Role, systemId: number): boolean =>
  (JSON.parse(CSystemOpen.take(systemId)?.condition ?? "[]") as [number, number, number?][]).every(
    ([kind, value, more = 0]) => conditions[kind]?.(role, value, more),
  );

const openTo = (role: Role): number[] =>
  Object.values(CSystemOpen.hash.proto)
    .map(({ id }) => id)
    .filter((id) => isOpenTo(role, id));

/** Tells the player what opened since the last time. */
function unlock(role: Role): void {
  const open = openTo(role);
  const newOpenSysId = open.filter((id) => !told.get(role)?.has(id));
  told.set(role, new Set(open));
  if (newOpenSysId.length) role.send("SCUpdateSysOpenId", { newOpenSysId });
}

export function welcome(role: Role): void {
  const sysId = openTo(role);
  told.set(role, new Set(sysId));
  role.send("SCSysOpenId", { sysId });
}

export const answers: Feature["answers"] = {
  // What may have fulfilled a condition just now.
  CSAttackEnemy: unlock,
  CSCutBossHitPoint: unlock,
  CSExplore: unlock,
  CSUpgradeLevel: unlock,
  CSBuyMansion: unlock,
  CSGMCmd: unlock,
};
