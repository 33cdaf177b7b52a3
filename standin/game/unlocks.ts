import { listsIn, numbersIn } from "../../src/data/lists";
import { CMove, CSystemOpen, CTaskCondition } from "../../src/data/tables";
import { DAY_MS } from "../../src/platform/time/units";
import { chaptersOf } from "./Chapters";
import { confidantsOf } from "./Confidants";
import type { Role } from "./Role";
import { hasDone } from "./taskBook";

/** The kinds of conditions that the server tries; features with others stay closed. */
export const conditions: Partial<Record<number, (role: Role, value: number, more: number) => boolean>> = {
  1: (role, level) => role.level >= level,
  3: (role, chapter, section) => chaptersOf(role).isPast(chapter, section),
  4: ({ server }, days) => server.now() - server.opened >= days * DAY_MS,
  /** This server's own choice: a player has a home to show once he has risen. */
  7: ({ level }) => level > 1,
  10: (role, count) => confidantsOf(role).list.length >= count,
  13: (role, task) => hasDone(role, task),
  9: ({ mansionId }, house) => (CMove.take(mansionId)?.house_id ?? 0) >= house,
};

export const isOpenTo = (role: Role, systemId: number): boolean =>
  listsIn(CSystemOpen.take(systemId)?.condition).every(([kind = 0, value = 0, more = 0]) =>
    conditions[kind]?.(role, value, more),
  );

/** Whether the place is open where a condition is fulfilled. */
export const canWorkOn = (role: Role, condition: number): boolean =>
  isOpenTo(role, numbersIn(CTaskCondition.take(condition)?.jump)[0] ?? 0);
