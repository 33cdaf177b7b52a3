// The ladder of a season pass: rows of one period in ascending id, beginning with that of level 0.
import type { CImperialSecret } from "../../data/tables";

export type PassLevel = Readonly<CImperialSecret>;

/** The level that the points reach: one above the last row whose running total they reach, up to the top. */
export function levelAt(rows: readonly PassLevel[], points: number): number {
  let [level, total] = [1, 0];
  for (const row of rows) {
    total += row.exp;
    if (points >= total) level = row.level + 1;
  }
  return Math.max(1, Math.min(level, rows.at(-1)?.level ?? 1));
}

/** How far the points go beyond a level, and what the next one asks for. */
export function progressAt(rows: readonly PassLevel[], points: number): [value: number, max: number] {
  const level = levelAt(rows, points);
  const behind = rows.reduce((total, row) => total + (row.level < level ? row.exp : 0), 0);
  return [points - behind, rows.find((row) => row.level === level)?.exp ?? 0];
}

/** The levels that these points bring at once, and all others. */
export function partAt(
  rows: readonly PassLevel[],
  points: number,
): [atOnce: readonly PassLevel[], later: readonly PassLevel[]] {
  let total = 0;
  const count = rows.filter((row) => {
    total += row.exp;
    return total <= points;
  }).length;
  return [rows.slice(0, count), rows.slice(count)];
}
