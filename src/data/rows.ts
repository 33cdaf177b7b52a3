import type { Hash } from "../core/collections/Hash";
import { groupBy } from "../platform/util/groupBy";

interface RowTable<Row> {
  hash: Hash<Row>;
}

/** All rows of a table, in ascending id. */
export const rowsOf = <Row>(table: RowTable<Row>): readonly Row[] => table.hash.values;

/** Finds the rows that share a field, in ascending id, without a walk over the whole table each time. */
export function rowsBy<Row, Key>(
  table: RowTable<Row>,
  keyOf: (row: Row) => Key,
): (key: Key) => readonly Row[] {
  let read: Hash<Row> | undefined;
  let groups = new Map<Key, Row[]>();
  return (key) => {
    if (read !== table.hash) groups = groupBy(rowsOf(table), keyOf);
    read = table.hash;
    return groups.get(key) ?? [];
  };
}
