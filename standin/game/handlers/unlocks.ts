import { rowsOf } from "../../../src/data/rows";
import { CSystemOpen } from "../../../src/data/tables";
import type { Feature } from "../Feature";
import type { Role } from "../Role";
import { isOpenTo } from "../unlocks";

const told = new WeakMap<Role, ReadonlySet<number>>();

const openTo = (role: Role): number[] =>
  rowsOf(CSystemOpen)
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
  // Requests that may just have fulfilled a condition.
  CSAttackEnemy: unlock,
  CSCutBossHitPoint: unlock,
  CSExplore: unlock,
  CSGetAward: unlock,
  CSUpgradeLevel: unlock,
  CSBuyMansion: unlock,
  CSGMCmd: unlock,
};
