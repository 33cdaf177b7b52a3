import { rowClass } from "../../src/data/rowClass";
import { ByteWriter } from "../../src/platform/bytes/ByteWriter";
import { shapeOf } from "./check";
import { type Field, layoutOf } from "./layout";
import type { SourceRow } from "./source";

const MOST_ROWS = 32767; // the row count is a signed 16-bit number

/** The file of one table, as the client decodes it. */
export function packTable(table: string, rows: readonly SourceRow[]): Uint8Array {
  const target = rowClass(table);
  if (!target) throw new Error(`config tables: there is no table ${table}`);
  if (rows.length > MOST_ROWS) throw new Error(`${table}: ${rows.length} rows; ${MOST_ROWS} is the most`);
  const fields = layoutOf(target);
  const names = new Set(fields.map(({ name }) => name));
  const ids = new Set<number>();
  const writer = new ByteWriter().text(table).int16(fields.length).int16(rows.length);
  for (const row of rows) {
    const unknown = Object.keys(row).find((name) => !names.has(name));
    if (unknown) throw new Error(`${table} ${row.id}: there is no field ${unknown}`);
    if (ids.has(row.id)) throw new Error(`${table} ${row.id}: the id stands twice`);
    ids.add(row.id);
    for (const field of fields) packCell(writer, table, row, field);
  }
  return writer.toBytes();
}

function packCell(writer: ByteWriter, table: string, row: SourceRow, { name, type }: Field): void {
  const cell = row[name];
  if (type === "text") {
    writer.text(
      cell === undefined
        ? (shapeOf(table, name)?.empty ?? "")
        : typeof cell === "string"
          ? cell
          : JSON.stringify(cell),
    );
    return;
  }
  const number = cell ?? 0;
  const fits = type === "int32" ? Number.isInteger(number) && Number(number) === (Number(number) | 0) : true;
  if (typeof number !== "number" || !Number.isFinite(number) || !fits) {
    throw new Error(`${table} ${row.id} ${name}: ${JSON.stringify(cell)} is no ${type}`);
  }
  writer[type](number);
}
