// Prices that make sense beside their neighbours, and offers that somebody lives to use up.
import { pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CBuildingGrade, CIdentitySkin, CShop, CSkin } from "../../src/data/tables";
import { groupBy } from "../../src/platform/util/groupBy";

/** A gain that grows by more than this is worth a higher price. */
const LEAP = 1.5;

/** Each level of a building beside the one below. */
export function* leapingPrices(): Iterable<string> {
  for (const levels of groupBy(rowsOf(CBuildingGrade), ({ build_id }) => build_id).values()) {
    for (const [i, level] of levels.slice(1).entries()) {
      const below = levels[i] as typeof level;
      const cell = `CBuildingGrade ${level.id}`;
      for (const column of ["consume_level", "consume_product"] as const) {
        const [[coin] = []] = pairsIn(below[column]);
        const [[other] = []] = pairsIn(level[column]);
        if (coin && other && coin !== other)
          yield `${cell} ${column}: the coin changes from ${coin} to ${other}`;
      }
      const [[, cost = 0] = []] = pairsIn(below.consume_level);
      const [[, price] = []] = pairsIn(level.consume_level);
      if (price && price <= cost && level.click_get > below.click_get * LEAP)
        yield `${cell} consume_level: brings more for the same price`;
      if (below.cd && level.cd > below.cd) yield `${cell} cd: takes longer for the same goods`;
    }
  }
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

/** Whoever wants all levels of a dress has them within a year. */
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
