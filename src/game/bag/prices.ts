import { numbersIn, pairIn } from "../../data/lists";
import type { CShop } from "../../data/tables";

/** `leftBuyTime` of goods without a limit. */
const UNLIMITED = -1;
/** How many pieces can be bought at once if they are free and unlimited. */
const MOST_FREE = 999;

/** The next purchase's price. `price2` names those of later ones; its last price holds for all after it. */
export function unitPrice({ price, price2, quota }: Readonly<CShop>, left: number): number {
  const [, base] = pairIn(price);
  const later = numbersIn(price2);
  const bought = quota > 0 && left !== UNLIMITED ? quota - left : 0;
  return (bought > 0 ? (later[bought - 1] ?? later.at(-1)) : undefined) ?? base;
}

/** How many pieces the shop still sells or, without a limit, how many the player can pay for. */
export function mostToBuy(left: number, price: number, owned: number): number {
  if (left !== UNLIMITED) return left;
  return price > 0 ? Math.floor(owned / price) : MOST_FREE;
}
