import { rowClass } from "../../src/data/rowClass";
import { errorText } from "../errorText";
import { writeZip } from "../writeZip";
import { findFaults } from "./check";
import { packTable } from "./packTable";
import { readSource, type Source } from "./source";

/** The only table that the login screen reads. All others come with the game's script. */
const ofLogin = "CText";

/** The archives of the readable rows, by name. Throws with the first wrong cell of each table, or with all missing rows. */
export function packTables(source: Source = readSource()): Record<"newTable" | "gameTable", Uint8Array> {
  const faults: string[] = [];
  const files = Object.entries(source).flatMap(([table, rows]) => {
    try {
      return { name: `${table}.bin`, bytes: packTable(table, rows), isLater: table !== ofLogin };
    } catch (error) {
      faults.push(errorText(error as Error));
      return [];
    }
  });
  if (faults.length === 0) faults.push(...findFaults(source));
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
