import { rowClass } from "../../src/data/rowClass";
import type { ListKind } from "../../src/data/table";
import { ByteWriter } from "../../src/platform/bytes/ByteWriter";
import { type Field, layoutOf } from "./layout";
import { nameOf } from "./rowNames";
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
    if (unknown) throw new Error(`${nameOf(table, rows, row)}: there is no field ${unknown}`);
    if (ids.has(row.id)) throw new Error(`${nameOf(table, rows, row)}: the id stands twice`);
    ids.add(row.id);
    for (const field of fields) {
      const cell = row[field.name] ?? undefined;
      const fault = faultIn(cell, field, rows);
      if (fault) {
        throw new Error(`${nameOf(table, rows, row)} ${field.name}: ${JSON.stringify(cell)} ${fault}`);
      }
      packCell(writer, cell, field);
    }
  }
  return writer.toBytes();
}

const isNumber = (one: unknown) => typeof one === "number";
const isText = (one: unknown) => typeof one === "string";
const isList = (one: unknown, holds: (one: unknown) => boolean) => Array.isArray(one) && one.every(holds);
const isNumbers = (one: unknown) => isList(one, isNumber);
const isPair = (one: unknown) => isNumbers(one) && (one as unknown[]).length === 2;
const areGoods = (cell: unknown) => isPair(cell) || isList(cell, isPair);

const fits: Readonly<Record<ListKind, (cell: unknown) => boolean>> = {
  numbers: isNumbers,
  joined: (cell) => /^-?\d+([,;]-?\d+)*$/.test(String(cell)),
  texts: (cell) => isList(cell, isText),
  pairs: (cell) => isList(cell, isPair),
  lists: (cell) => isList(cell, isNumbers),
  takes: areGoods,
  gives: areGoods,
};

/** Cells that are right, for columns in which no other row shows one. */
const examples: Readonly<Record<ListKind, string>> = {
  numbers: "[2, 3]",
  joined: '"2,3"',
  texts: '["baby_1"]',
  pairs: "[[1, 8]]",
  lists: "[[3, 1, 1], [1, 5]]",
  takes: "[1001, 5]",
  gives: "[1001, 5]",
};

const isSeveral = (list: unknown) => Array.isArray(list) && list.length > 1 && Array.isArray(list[0]);

/** What is wrong with a cell. Another row of the column shows what is right. */
function faultIn(cell: unknown, { name, type, holds, isSingle }: Field, rows: readonly SourceRow[]) {
  if (cell === undefined) return "";
  if (type !== "text") {
    const isFine = Number.isFinite(cell) && (type !== "int32" || cell === (Number(cell) | 0));
    return isFine ? "" : `should be ${type === "int32" ? "a whole number up to 2147483647" : "a number"}`;
  }
  if (!holds) return "";
  if (!fits[holds](cell)) {
    const right = rows.map((row) => row[name]).find((one) => String(one ?? "") && fits[holds](one));
    return `should be like ${right ? JSON.stringify(right) : examples[holds]}`;
  }
  return isSingle && isSeveral(cell) ? "holds more than one pair" : "";
}

function packCell(writer: ByteWriter, cell: unknown, { type, holds }: Field): void {
  if (type !== "text") writer[type](Number(cell ?? 0));
  else if (cell === undefined) writer.text(holds && holds !== "joined" ? "[]" : "");
  else writer.text(typeof cell === "string" ? cell : JSON.stringify(cell));
}
