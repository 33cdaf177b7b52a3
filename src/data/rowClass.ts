import type { Table } from "./table";
import * as tables from "./tables";

const rowClasses: ReadonlyMap<string, Table> = new Map(Object.entries(tables));

/** The row class of a table by its name, as the names of the archive's entries ask for it. */
export function rowClass(name: string): Table | undefined {
  return rowClasses.get(name);
}
