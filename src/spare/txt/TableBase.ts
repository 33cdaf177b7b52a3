let line: readonly string[] = [];
let column = 0;

/** The next cell of the line. A line that ends early reads as if empty cells followed. */
export const text = (): string => line[column++] ?? "";
export const number = (): number => Number(text());
export const flag = (): boolean => text() === "1";
export const texts = (): string[] => split(text());
export const numbers = (): number[] => split(text()).map(Number);
/** Numbers in brackets, as in [3,5,8]. */
export const listed = (): number[] => split(text().replace("[", "").replace("]", "")).map(Number);

const MOST_PAIRS = 20;

/** Pairs one after another, as in [1,2][3,4]. */
export function pairs(): [number, number][] {
  const pieces = text().replaceAll("[", "").split("]").filter(Boolean).slice(0, MOST_PAIRS);
  return pieces.map((piece) => {
    const [first, second] = piece.split(",").map(Number);
    return [first ?? Number.NaN, second ?? Number.NaN];
  });
}

function split(cell: string): string[] {
  return cell === "" ? [] : cell.split(",");
}

/**
 * The base of the rows that come from tab-separated lines. Fields stand in the order of the columns, and making a
 * row reads them:
 *
 *     export class TipsCFG extends TableBase { ID = text(); des = text(); }
 */
export abstract class TableBase {
  abstract ID: string | number;

  /** Takes the fields from the cells of a line, and tells the key of the row. */
  fillData(fields: readonly string[]): string | number {
    line = fields;
    column = 0;
    Object.assign(this, new (this.constructor as new () => this)());
    line = [];
    return this.ID;
  }

  initData(): void {}
}
