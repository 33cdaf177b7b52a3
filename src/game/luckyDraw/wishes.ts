import { rowsOf } from "../../data/rows";
import { CLuckyLoot } from "../../data/tables";
import { LuckyConst } from "./LuckyConst";
import type { Winner } from "./LuckyLootCtrl";

/** What can be won, in the order of the balls; the first is the one before the moon. */
export const prizes = (): Readonly<CLuckyLoot>[] =>
  rowsOf(CLuckyLoot)
    .filter(({ show }) => show !== 0)
    .sort((a, b) => a.line - b.line);

/** Adds new winners behind the others, and keeps only the last ones. */
export const withNews = (winners: readonly Winner[], news: readonly Winner[]): Winner[] =>
  [...winners, ...news].slice(-LuckyConst.recordCount);

/** The middle of the ball of luck, and how wide it is. */
const [MIDDLE, WIDE] = [57, 109];

/** How high the light stands in the ball, and how wide the ball is there. */
export function surfaceAt(luck: number): { y: number; scale: number } {
  const above = Math.max(-1, Math.min((2 * luck) / LuckyConst.luckyFullValue - 1, 1));
  return { y: MIDDLE - (above * WIDE) / 2, scale: Math.sqrt(1 - above ** 2) };
}
