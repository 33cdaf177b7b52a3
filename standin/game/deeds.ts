import { perRole } from "./Feature";
import type { Role } from "./Role";

/** By `CTask.condition`. */
export const deedsOf = perRole(() => new Map<number, number>());

/** For what players do, where nothing that they keep tells of it: `countDeed(role, 1030)` after a journey. */
export function countDeed(role: Role, condition: number, times = 1): void {
  const deeds = deedsOf(role);
  deeds.set(condition, (deeds.get(condition) ?? 0) + times);
}
