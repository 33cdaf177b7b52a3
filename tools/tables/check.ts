import { numbersOf } from "../../src/data/lists";
import { rowClass } from "../../src/data/rowClass";
import { layoutOf } from "./layout";
import { goods, type Names } from "./names";
import { chains, ladders, references } from "./references";
import { nameOf } from "./rowNames";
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
        const cell = row[field] ?? undefined;
        if (cell === undefined) continue;
        for (const [target, id, by] of named(cell, row)) {
          if (Number(id) <= 0 || has(target, Number(id), by)) continue;
          yield `${nameOf(table, rows, row)} ${field}: ${target} has no ${by ?? "row"} ${id}`;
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
    const rows = rowsOf(source, table);
    const late = rows.find(({ id }, index) => id !== index + 1);
    if (late) yield `${nameOf(table, rows, late)} id: the ids must run from 1 without a gap`;
  }
}

function* brokenChains(source: Source): Iterable<string> {
  for (const [table, chain] of Object.entries(chains)) {
    const rows = rowsOf(source, table);
    const sorted = [...rows].sort((a, b) => a.id - b.id);
    const seen = new Set<unknown>();
    for (const [index, row] of sorted.entries()) {
      const before = sorted[index - 1];
      const [group, next] = [row[chain.field], before?.id === row.id - 1];
      const goesOn = before?.[chain.field] === group;
      if (goesOn ? !next : seen.has(group)) {
        yield `${nameOf(table, rows, row)} ${chain.field}: the ids of group ${group} must follow one another`;
      } else if (!goesOn && next && chain.apart) {
        yield `${nameOf(table, rows, row)} ${chain.field}: group ${group} must not begin right behind group ${before?.[chain.field]}`;
      }
      seen.add(group);
    }
  }
}

function rowsOf(source: Source, table: string): readonly SourceRow[] {
  return source[table] ?? [];
}
