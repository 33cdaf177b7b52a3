import { rowClass } from "../../src/data/rowClass";
import { writeZip } from "../../src/platform/bytes/zip";
import { findFaults } from "./check";
import { packTable } from "./packTable";
import { readSource, type Source } from "./source";

/** The only table that the login screen reads. All others come with the game's script. */
const ofLogin = "CText";

/** The archives of the readable rows, by name. Throws with every row that names a missing one. */
export function packTables(source: Source = readSource()): Record<"newTable" | "gameTable", Uint8Array> {
  const files = Object.entries(source).map(([table, rows]) => ({
    name: `${table}.bin`,
    bytes: packTable(table, rows),
    isLater: table !== ofLogin,
  }));
  const faults = findFaults(source);
  if (faults.length > 0) throw new Error(faults.join("\n"));
  return {
    newTable: writeZip(files.filter(({ isLater }) => !isLater)),
    gameTable: writeZip(files.filter(({ isLater }) => isLater)),
  };
}

/** Fills the row classes straight from the readable rows: for tools and stand-ins outside the client. */
export function loadTables(source: Source = readSource()): void {
  for (const [table, rows] of Object.entries(source)) rowClass(table)?.parse(packTable(table, rows));
}
