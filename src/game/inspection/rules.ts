import { rowsOf } from "../../data/rows";
import { CMercyLv } from "../../data/tables";
import type { proto } from "../../net/proto";

export const TEN = 10;

/** Each inspection of a day costs more than the one before, up to the last row. */
export function priceOf(doneToday: number, times: number): number {
  const rows = rowsOf(CMercyLv);
  const first = Math.min(doneToday + 1, rows.length);
  const costs = Array.from(
    { length: times },
    (_, i) => rows[Math.min(first + i, rows.length) - 1]?.cost ?? 0,
  );
  return costs.reduce((sum, cost) => sum + cost, 0);
}

type Standing = Pick<proto.donationModuleInfoStruct, "currentLevel" | "keyValue">;

/** What the next level asks for; none at the top. */
export const nextLevel = ({ currentLevel }: Standing) => CMercyLv.take(currentLevel + 1);

export function canRise(module: Standing): boolean {
  const next = nextLevel(module);
  return !!next && module.keyValue >= next.times;
}

/** How far a place is on the way to its next level, from 0 to 1. */
export function wayUp(module: Standing): number {
  const next = nextLevel(module)?.times;
  const from = module.currentLevel > 1 ? (CMercyLv.take(module.currentLevel)?.times ?? 0) : 0;
  return next === undefined ? 1 : Math.min(1, Math.max(0, (module.keyValue - from) / (next - from)));
}
