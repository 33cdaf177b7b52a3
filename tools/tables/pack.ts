import { rowClass } from "../../src/data/rowClass";
import { writeZip } from "../../src/platform/bytes/zip";
import { findFaults } from "./check";
import { packTable } from "./packTable";
import { readSource, type Source } from "./source";

/** The archive "newTable" from the readable rows. Throws with every row that names a missing one. */
export function packTables(source: Source = readSource()): Uint8Array {
  const faults = findFaults(source);
  if (faults.length > 0) throw new Error(`config tables:\n  ${faults.join("\n  ")}`);
  return writeZip(
    Object.entries(source).map(([table, rows]) => ({ name: `${table}.bin`, bytes: packTable(table, rows) })),
  );
}

/** Fills the row classes straight from the readable rows: for tools and stand-ins outside the client. */
export function loadTables(source: Source = readSource()): void {
  for (const [table, rows] of Object.entries(source)) rowClass(table)?.parse(packTable(table, rows));
}
