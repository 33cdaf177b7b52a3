import { rowsOf } from "../../data/rows";
import { CHomePage } from "../../data/tables";

const COLUMNS = 3;

/** The icons of a group by their place; those that share one stand in the order of their ids. */
export function getHomePageData(type: number): CHomePage[] {
  return rowsOf(CHomePage)
    .filter((row) => row.type === type)
    .sort((a, b) => a.order - b.order);
}

/** The grid at the upper right fills row by row from the right; null stands for an empty cell. */
export function gridRows<Row>(rows: readonly Row[]): (Row | null)[] {
  const cells: (Row | null)[] = [];
  for (let at = 0; at < rows.length; at += COLUMNS) {
    const line: (Row | null)[] = rows.slice(at, at + COLUMNS).reverse();
    while (line.length < COLUMNS) line.unshift(null);
    cells.push(...line);
  }
  return cells;
}
