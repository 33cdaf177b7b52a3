import { CSystemOpen } from "../../../src/data/tables";
import type { Feature } from "../Feature";
import type { Role } from "../Role";

const DAY_MS = 24 * 3600 * 1000;

/** The kinds of conditions that the server tries; features with others stay closed. */
const conditions: Partial<Record<number, (role: Role, value: number) => boolean>> = {
  1: (role, level) => role.level >= level,
  4: ({ server }, days) => server.now() - server.opened >= days * DAY_MS,
};

const told = new WeakMap<Role, ReadonlySet<number>>();

function openTo(role: Role): number[] {
  return Object.values(CSystemOpen.hash.proto)
    .filter(({ condition }) =>
      (JSON.parse(condition) as [number, number][]).every(([kind, value]) => conditions[kind]?.(role, value)),
    )
    .map(({ id }) => id);
}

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
  // Both can have raised the level just now.
  CSUpgradeLevel: unlock,
  CSGMCmd: unlock,
};
