import type { Cells, Table } from "../../src/data/table";

export interface Field {
  readonly name: string;
  readonly type: keyof Cells;
}

/** The fields of a table in file order: what a row reads when it is made. */
export function layoutOf(rowClass: Table): Field[] {
  const types: (keyof Cells)[] = [];
  const note = (type: keyof Cells) => types.push(type);
  const row = rowClass.from({
    int32: () => note("int32"),
    float64: () => note("float64"),
    text: () => String(note("text")),
  });
  return Object.keys(row as object).map((name, i) => ({ name, type: types[i] as keyof Cells }));
}
