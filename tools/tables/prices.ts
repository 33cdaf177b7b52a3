// Looks for prices that are missing or don't fit those of the levels beside them, and for offers that take years.
import { pairIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import type { Table } from "../../src/data/table";
import { CBuildingGrade, CIdentitySkin, CShop, CSkin } from "../../src/data/tables";
import { groupBy } from "../../src/platform/util/groupBy";
import { chains } from "./references";
import { allTables, columnsOf, itemsIn } from "./supply";

/** By table, the column that tells which rows are levels of one thing. */
const groups: Readonly<Record<string, string>> = {
  ...Object.fromEntries(Object.entries(chains).map(([table, { field }]) => [table, field])),
  CBuildingGrade: "build_id",
};

/** Each level with the one below. */
const steps = <Row>(table: Table<Row>, field: keyof Row) =>
  [...groupBy(rowsOf(table), (row) => row[field]).values()].flatMap((levels) =>
    levels.slice(1).map((level, i) => [levels[i] as Readonly<Row>, level] as const),
  );

export function* changingCoins(): Iterable<string> {
  for (const [name, table] of allTables) {
    for (const [below, level] of groups[name] ? steps(table, groups[name]) : []) {
      for (const column of columnsOf(table, "takes")) {
        const [before, now] = [below, level].map((row) => `${itemsIn(row[column])}`);
        if (before && now && before !== now)
          yield `${name} ${level.id} ${column}: the coin changes from ${before} to ${now}`;
      }
    }
  }
}

/** A gain that grows by more than this is worth a higher price. */
const LEAP = 1.5;

export function* oddLevels(): Iterable<string> {
  for (const [below, { id, click_get, consume_level, cd }] of steps(CBuildingGrade, "build_id")) {
    const [, cost] = pairIn(below.consume_level);
    const [, price] = pairIn(consume_level);
    if (price && price <= cost && click_get > below.click_get * LEAP)
      yield `CBuildingGrade ${id} consume_level: brings more for the same price`;
    if (below.cd && cd > below.cd) yield `CBuildingGrade ${id} cd: takes longer for the same goods`;
  }
}

export function* incompleteOffers(): Iterable<string> {
  for (const { id, goods, price } of rowsOf(CShop))
    if (!pairIn(price)[0] || !pairsIn(goods).length) yield `CShop ${id}: needs both goods and a price`;
}

/** `CShop.quotaType` */
const MONTHLY = 2;
const MONTHS = 12;

/** How many of each thing shops sell in a month. */
function monthlyOffers(): Map<number, number> {
  const offers = new Map<number, number>();
  for (const { goods, quotaType, quota } of rowsOf(CShop))
    for (const [itemId, count] of pairsIn(goods)) {
      const offered = quotaType === MONTHLY ? quota * count : Number.POSITIVE_INFINITY;
      offers.set(itemId, (offers.get(itemId) ?? 0) + offered);
    }
  return offers;
}

/** Dresses whose levels can't all be bought within a year. */
export function* endlessOffers(): Iterable<string> {
  const offers = monthlyOffers();
  const dresses = [
    ...groupBy(rowsOf(CSkin), ({ skinGroup }) => `CSkin ${skinGroup}`),
    ...groupBy(rowsOf(CIdentitySkin), ({ skin_group }) => `CIdentitySkin ${skin_group}`),
  ];
  for (const [dress, levels] of dresses) {
    const prices = levels.flatMap(({ cost }) => pairsIn(cost));
    const [[itemId] = [0]] = prices;
    const needed = prices.reduce((sum, [, count]) => sum + count, 0);
    const months = Math.ceil(needed / (offers.get(itemId) ?? 0));
    if (months > MONTHS) yield `${dress}: all levels take ${months} months`;
  }
}
