import { numbersIn, pairsIn } from "../../data/lists";
import type { CShop } from "../../data/tables";

/** `leftBuyTime` of goods without a limit. */
const UNLIMITED = -1;
/** How many are bought at once of what costs nothing and has no limit. */
const MOST_FREE = 999;

/** What the goods are paid with. */
export function priceItemOf({ price }: Readonly<CShop>): number {
  return pairsIn(price)[0]?.[0] ?? 0;
}

/** Each purchase can have a price of its own; after the last one named, that one stays. */
export function unitPrice({ price, price2, quota }: Readonly<CShop>, left: number): number {
  const base = pairsIn(price)[0]?.[1] ?? 0;
  const later = numbersIn(price2);
  const bought = quota > 0 && left !== UNLIMITED ? quota - left : 0;
  return (bought > 0 ? (later[bought - 1] ?? later.at(-1)) : undefined) ?? base;
}

/** As often as the shop allows, or else as the player can pay for. */
export function mostToBuy(left: number, price: number, owned: number): number {
  if (left !== UNLIMITED) return left;
  return price > 0 ? Math.floor(owned / price) : MOST_FREE;
}
