// Pictures are drawn after what the tables say a thing is.
import { readRows, type SourceRow } from "../../../tools/tables/source";

const kept = new Map<string, readonly SourceRow[]>();

export function rows(table: string): readonly SourceRow[] {
  const found = kept.get(table) ?? readRows(`content/tables/${table}.json`);
  kept.set(table, found);
  return found;
}

export const text = (row: SourceRow | undefined, field: string) => String(row?.[field] ?? "");

/** The first row whose field holds this picture name. */
export const rowWith = (table: string, field: string, name: string) =>
  rows(table).find((row) => text(row, field) === name);
