import type * as rowClasses from "../../src/data/tables";
import type { SourceRow } from "./source";

export type TableName = keyof typeof rowClasses;

/** A row named by its id, or a group of rows by the field that holds the group. */
type Named = readonly [table: TableName, id: unknown, field?: string];

/** What a cell holds beyond its plain type. */
export interface Shape {
  /** Stands in the packed row when the source leaves the cell out. */
  readonly empty?: string;
  /** The rows that the cell names. Ids of 0 and below name none. */
  named(cell: unknown, row: SourceRow): Named[];
}

type Names = Shape["named"];

const numbers = (cell: unknown) => String(cell).split(/[,;|]/).map(Number);
const items = (cell: unknown) => (Array.isArray(cell) ? cell : []);
const list = (named: Names): Shape => ({ empty: "[]", named });

/** The id of a row. */
export const id = (table: TableName): Shape => ({ named: (cell) => [[table, Number(cell)]] });

/** A group of rows, such as the lines of a dialogue. */
export const group = (table: TableName, field: string): Shape => ({
  named: (cell) => [[table, Number(cell), field]],
});

/** A list of ids. */
export const ids = (table: TableName): Shape => list((cell) => items(cell).map((one) => [table, one]));

/** Ids joined by commas or semicolons. */
export const joinedIds = (table: TableName): Shape => ({
  named: (cell) => numbers(cell).map((one) => [table, one]),
});

/** A list that names nothing. */
export const plainList: Shape = list(() => []);

/** [item, count] */
export const price: Shape = list((cell) => (items(cell).length > 0 ? [["CItem", items(cell)[0]]] : []));

/** [[item, count], …] */
export const goods: Shape = list((cell) => items(cell).map(([item]) => ["CItem", item]));

/** The same, with an empty text for none. */
export const orEmpty = ({ named }: Shape): Shape => ({ named });

/** [kind, id]: the kind picks the table. */
export const oneOf = (tables: Readonly<Record<number, TableName>>, other?: TableName): Shape =>
  list((cell) => {
    const [kind, one] = items(cell);
    const table = tables[kind] ?? other;
    return table ? [[table, one]] : [];
  });

/** A list of [kind, id]. */
export const listOf = (tables: Readonly<Record<number, TableName>>): Shape =>
  list((cell) => items(cell).flatMap((pair) => oneOf(tables).named(pair, { id: 0 })));

/** Where a go-to button leads: [system], [999999, item] or [888888, building]. */
const goTo: Names = (cell) => {
  const [first, second] = Array.isArray(cell) ? cell : numbers(cell);
  if (first === 999999) return [["CItem", second]];
  if (first === 888888) return [["CBuildingBasic", second]];
  return first === undefined ? [] : [["CSystemOpen", first]];
};
export const goToList: Shape = list(goTo);
export const goToText: Shape = { empty: "0", named: goTo };

/** Ways to get an item: "888888-building" or "system|parameters". */
export const sources: Shape = list((cell) =>
  items(cell).map((way) => {
    const [first, second] = String(way).split(/[-|]/).map(Number);
    return first === 888888 ? ["CBuildingBasic", second] : ["CSystemOpen", first];
  }),
);

/** The parameters of a task condition, whose kind stands in the given field. */
export const taskParameters = (kind: string): Shape =>
  list((cell, row) => {
    const [first, second] = items(cell);
    const byKind: Record<number, Named> = {
      102: ["CBuildingBasic", first],
      103: ["CBuildingBasic", first],
      105: ["CChapterBasic", first],
      106: ["CBuildingBasic", first],
      109: ["CMansion", first],
      132: ["CMansion", first],
      219: ["CTask", first],
      246: ["CMove", first],
      251: ["CBuildingBasic", first],
      263: ["CItem", first],
      264: ["CItem", first],
      1002: ["CBuildingBasic", first],
      1003: ["CBuildingBasic", first],
      1005: ["CBuildingBasic", first],
      1012: ["CBuildingBasic", second],
      1221: ["CItem", first],
      1222: ["CItem", first],
    };
    const named = byKind[Number(row[kind])];
    return named ? [named] : [];
  });
