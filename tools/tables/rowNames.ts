import type { SourceRow } from "./source";

/** The files from which tables were read, with their texts. */
const sources = new WeakMap<readonly SourceRow[], { file: string; text: string }>();

export function noteSource(rows: readonly SourceRow[], file: string, text: string): void {
  sources.set(rows, { file, text });
}

/** A row and where it stands: "content/tables/CShop.json:2: CShop 101". Rows that come from no file have no place. */
export function nameOf(table: string, rows: readonly SourceRow[], row: SourceRow): string {
  const { file, text = "" } = sources.get(rows) ?? {};
  const ids = [...text.matchAll(/"id"\s*:/g)];
  const place = file ? `${file}:${lineAt(text, ids[rows.indexOf(row)]?.index)}: ` : "";
  return `${place}${table} ${row.id}`;
}

export const lineAt = (text: string, index?: number): number => text.slice(0, index).split("\n").length;
