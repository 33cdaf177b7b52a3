import type { Table } from "./table";
import * as tables from "./tables";

const rowClasses: ReadonlyMap<string, Table> = new Map(Object.entries(tables));

/** The row class of a table by its name, which its file in the archive has, too. */
export function rowClass(name: string): Table | undefined {
  return rowClasses.get(name);
}
