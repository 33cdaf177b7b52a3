import { readdirSync, readFileSync } from "node:fs";
import { basename, join } from "node:path";

/** A row as written by hand: cells left out are 0, empty, or an empty list; lists stand as they are. */
export interface SourceRow {
  readonly id: number;
  readonly [field: string]: unknown;
}

/** The rows of each table, by class name. */
export type Source = Readonly<Record<string, readonly SourceRow[]>>;

export function readSource(folder = "content/tables"): Source {
  const files = readdirSync(folder)
    .filter((file) => file.endsWith(".json"))
    .sort();
  return Object.fromEntries(
    files.map((file) => [basename(file, ".json"), JSON.parse(readFileSync(join(folder, file), "utf8"))]),
  );
}
