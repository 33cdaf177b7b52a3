import type * as rowClasses from "../../src/data/tables";
import type { SourceRow } from "./source";

export type TableName = keyof typeof rowClasses;

/** A row named by its id, or a group of rows by the field that holds the group. */
type Named = readonly [table: TableName, id: unknown, field?: string];

/** The rows that a cell names. Ids of 0 and below name none. A list written as text comes as an array, too. */
export type Names = (cell: unknown, row: SourceRow) => Named[];

const items = (cell: unknown) => (Array.isArray(cell) ? cell : [cell]);

/** An id, or a list of them. */
export const rows =
  (table: TableName): Names =>
  (cell) =>
    items(cell).map((one) => [table, Number(one)]);

/** Groups of rows, such as the lines of a dialogue. */
export const group =
  (table: TableName, field: string): Names =>
  (cell) =>
    items(cell).map((one) => [table, Number(one), field]);

/** [kind, id]: the kind picks the table. */
export const oneOf =
  (tables: Readonly<Record<number, TableName>>, other?: TableName): Names =>
  (cell) => {
    const [kind, one] = items(cell);
    const table = tables[kind] ?? other;
    return table ? [[table, one]] : [];
  };

/** A list of [kind, id]. */
export const listOf = (tables: Readonly<Record<number, TableName>>): Names => {
  const named = oneOf(tables);
  return (cell, row) => items(cell).flatMap((pair) => named(pair, row));
};

/** [item, count], or a list of them. */
export const goods: Names = (cell) =>
  (Array.isArray(items(cell)[0]) ? items(cell) : [cell]).flatMap(([item]) => (item ? [["CItem", item]] : []));

/** Where a go-to button leads: [system], [999999, item] or [888888, building]. */
export const goTo: Names = (cell) => {
  const [first, second] = items(cell);
  if (first === 999999) return [["CItem", second]];
  if (first === 888888) return [["CBuildingBasic", second]];
  return first === undefined ? [] : [["CSystemOpen", first]];
};

/** Ways to get an item: "888888-building" or "system|parameters". */
export const sources: Names = (cell) =>
  items(cell).map((way) => {
    const [first, second] = String(way).split(/[-|]/).map(Number);
    return first === 888888 ? ["CBuildingBasic", second] : ["CSystemOpen", first];
  });

/** The parameters of a task condition, whose kind stands in the given field. */
export const taskParameters =
  (kind: string): Names =>
  (cell, row) => {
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
  };
