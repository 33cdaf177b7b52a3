import { readdirSync, readFileSync } from "node:fs";
import { basename, join } from "node:path";

/** A row as written by hand: cells that are left out or null are 0, empty, or an empty list; lists stand as they are. */
export interface SourceRow {
  readonly id: number;
  readonly [field: string]: unknown;
}

/** The rows of each table, by class name. */
export type Source = Readonly<Record<string, readonly SourceRow[]>>;

/** The file from which the rows of a table were read. */
const files = new WeakMap<readonly SourceRow[], string>();

/** A row and where it stands: "content/tables/CShop.json:2: CShop 101". Rows that come from no file have no place. */
export function nameOf(table: string, rows: readonly SourceRow[], row: SourceRow): string {
  const file = files.get(rows);
  const text = file ? readFileSync(file, "utf8") : "";
  const ids = [...text.matchAll(/"id"\s*:/g)];
  const place = file ? `${file}:${lineAt(text, ids[rows.indexOf(row)]?.index)}: ` : "";
  return `${place}${table} ${row.id}`;
}

const lineAt = (text: string, index?: number) => text.slice(0, index).split("\n").length;

export function readSource(): Source {
  const folder = "content/tables";
  const files = readdirSync(folder)
    .filter((file) => file.endsWith(".json"))
    .sort();
  return Object.fromEntries(files.map((file) => [basename(file, ".json"), readRows(join(folder, file))]));
}

export function readRows(file: string): readonly SourceRow[] {
  const text = readFileSync(file, "utf8");
  const rows = parse(file, text);
  const nameless = Array.isArray(rows) ? rows.findIndex((row) => (row?.id ?? null) === null) : 0;
  if (nameless >= 0) throw new Error(`${file}: row ${nameless + 1} has no id`);
  files.set(rows, file);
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
