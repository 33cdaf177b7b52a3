import { readdirSync, readFileSync } from "node:fs";
import { basename, join } from "node:path";
import { lineAt, noteSource } from "./rowNames";

/** A row as written by hand: cells that are left out or null are 0, empty, or an empty list; lists stand as they are. */
export interface SourceRow {
  readonly id: number;
  readonly [field: string]: unknown;
}

/** The rows of each table, by class name. */
export type Source = Readonly<Record<string, readonly SourceRow[]>>;

export function readSource(): Source {
  const folder = "content/tables";
  const files = readdirSync(folder)
    .filter((file) => /^\w+\.json$/.test(file))
    .sort();
  return Object.fromEntries(files.map((file) => [basename(file, ".json"), readRows(join(folder, file))]));
}

export function readRows(file: string): readonly SourceRow[] {
  const text = readFileSync(file, "utf8");
  const rows = parse(file, text);
  const nameless = Array.isArray(rows) ? rows.findIndex((row) => (row?.id ?? null) === null) : 0;
  if (nameless >= 0) throw new Error(`${file}: row ${nameless + 1} has no id`);
  noteSource(rows, file, text);
  return rows;
}

function parse(file: string, text: string) {
  try {
    return JSON.parse(text);
  } catch (error) {
    const { message } = error as Error;
    // The message tells the place, or the wrong sign and what stands around it, from ten signs before.
    const [, sign = "", around] = /'(.+?)', (?:\.{3})?"(.+)"(?:\.{3})? is not valid/s.exec(message) ?? [];
    const place = around
      ? text.indexOf(around) + around.lastIndexOf(sign, 10)
      : Number(/position (\d+)/.exec(message)?.[1] ?? text.length);
    throw new Error(`${file}:${lineAt(text, place)}: ${message}`);
  }
}
