// Pictures are drawn after what the tables say a thing is.
import { existsSync, readFileSync } from "node:fs";

type Row = { readonly id: number; readonly [field: string]: unknown };

const kept = new Map<string, readonly Row[]>();

export function rows(table: string): readonly Row[] {
  let found = kept.get(table);
  if (!found) {
    const file = `content/tables/${table}.json`;
    found = existsSync(file) ? (JSON.parse(readFileSync(file, "utf8")) as Row[]) : [];
    kept.set(table, found);
  }
  return found;
}

export const text = (row: Row | undefined, field: string) => String(row?.[field] ?? "");

/** The first row whose field holds this picture name. */
export const rowWith = (table: string, field: string, name: string) =>
  rows(table).find((row) => text(row, field) === name);
