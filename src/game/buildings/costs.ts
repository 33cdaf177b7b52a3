import { pairIn } from "../../data/lists";
import type { PairCell } from "../../data/table";
import { BagUtils } from "../../ui/items/BagUtils";
import type { Kind } from "./catalogue";

/** An item and how many of it; neither where nothing can be bought. */
export interface Cost {
  readonly id?: number;
  readonly count?: number;
}

export function readCost(price?: PairCell): Cost {
  const [id, count] = pairIn(price);
  return id ? { id, count } : {};
}

export function canPay({ id, count }: Cost): boolean {
  return id !== undefined && count !== undefined && BagUtils.getCountById(id) >= count;
}

/**
 * What one more building of a kind costs: `consume2` for a player who has enough of it, else `consume`. Beside a
 * building that stands, the price is one item, and doubles with each further level of that one.
 */
export function priceOf({ consume, consume2 }: Kind, level?: number): Cost {
  const [usual, other] = [consume, consume2].map((price) => {
    const cost = readCost(price);
    return cost.count && level !== undefined ? { id: cost.id, count: 2 ** (level - 1) } : cost;
  }) as [Cost, Cost];
  return other.count && canPay(other) ? other : usual;
}
