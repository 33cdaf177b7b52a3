import { numbersOf } from "../../src/data/lists";
import { rowClass } from "../../src/data/rowClass";
import { layoutOf } from "./layout";
import { goods, type Names } from "./names";
import { chains, ladders, references } from "./references";
import type { Source, SourceRow } from "./source";

/** All that is wrong with the rows as a whole: each fault names its table, row and field. */
export function findFaults(source: Source): string[] {
  return [...missingRows(source), ...brokenLadders(source), ...brokenChains(source)];
}

function* missingRows(source: Source): Iterable<string> {
  const known = new Map<string, Set<number>>();
  const has = (table: string, id: number, field = "id"): boolean => {
    const key = `${table}.${field}`;
    let ids = known.get(key);
    if (!ids) {
      ids = new Set(rowsOf(source, table).map((row) => Number(row[field])));
      known.set(key, ids);
    }
    return ids.has(id);
  };
  for (const [table, rows] of Object.entries(source)) {
    for (const [field, named] of namingFields(table)) {
      for (const row of rows) {
        if (row[field] === undefined) continue;
        for (const [target, id, by] of named(row[field], row)) {
          if (Number(id) <= 0 || has(target, Number(id), by)) continue;
          yield `${table} ${row.id} ${field}: ${target} has no ${by ?? "row"} ${id}`;
        }
      }
    }
  }
}

/** The columns of a table that name rows. */
function namingFields(table: string): [field: string, named: Names][] {
  const target = rowClass(table);
  const written = (references as Record<string, Record<string, Names> | undefined>)[table];
  return (target ? layoutOf(target) : []).flatMap(({ name, holds }): [string, Names][] => {
    const named = holds === "takes" || holds === "gives" ? goods : written?.[name];
    if (!named) return [];
    return [[name, holds === "joined" ? (cell, row) => named(numbersOf(String(cell)), row) : named]];
  });
}

function* brokenLadders(source: Source): Iterable<string> {
  for (const table of ladders) {
    const ids = rowsOf(source, table).map(({ id }) => id);
    const gap = ids.findIndex((id, index) => id !== index + 1);
    if (gap >= 0) yield `${table} ${ids[gap]} id: the ids must run from 1 without a gap`;
  }
}

function* brokenChains(source: Source): Iterable<string> {
  for (const [table, chain] of Object.entries(chains)) {
    const rows = [...rowsOf(source, table)].sort((a, b) => a.id - b.id);
    const seen = new Set<unknown>();
    for (const [index, row] of rows.entries()) {
      const before = rows[index - 1];
      const [group, next] = [row[chain.field], before?.id === row.id - 1];
      const goesOn = before?.[chain.field] === group;
      if (goesOn ? !next : seen.has(group)) {
        yield `${table} ${row.id} ${chain.field}: the ids of group ${group} must follow one another`;
      } else if (!goesOn && next && chain.apart) {
        yield `${table} ${row.id} ${chain.field}: group ${group} must not begin right behind group ${before?.[chain.field]}`;
      }
      seen.add(group);
    }
  }
}

function rowsOf(source: Source, table: string): readonly SourceRow[] {
  return source[table] ?? [];
}
