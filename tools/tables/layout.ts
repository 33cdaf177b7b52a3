import type { Cells, ListKind, Table } from "../../src/data/table";

export interface Field {
  readonly name: string;
  readonly type: keyof Cells;
  /** What kind of list the text holds. */
  readonly holds?: ListKind;
  /** Whether the list has one entry at most. */
  readonly isSingle?: boolean;
}

/** The fields of a table in file order: what a row reads when it is made. */
export function layoutOf(rowClass: Table): Field[] {
  const columns: Omit<Field, "name">[] = [];
  const note = (type: keyof Cells, holds?: ListKind, isSingle?: boolean) =>
    columns.push({ type, holds, isSingle });
  const row = rowClass.from({
    int32: () => note("int32"),
    float64: () => note("float64"),
    text: (holds, isSingle) => String(note("text", holds, isSingle)),
  });
  return Object.keys(row as object).map((name, i) => ({ name, ...(columns[i] as Omit<Field, "name">) }));
}
