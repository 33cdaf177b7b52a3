import { confidantOfItem, heroOfItem } from "../../src/data/creationItems";
import { pairIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CItem, CShop } from "../../src/data/tables";
import { ShopTypeEnum } from "../../src/game/shops/ShopConsts";
import type { Pair } from "./Bag";
import { confidantsOf } from "./Confidants";
import { forHero } from "./Feasts";
import { heroesOf } from "./Heroes";
import { invite } from "./invitations";
import { meet } from "./meeting";
import type { Role } from "./Role";

const LUCKY_SHOPS = [ShopTypeEnum.SHOP_Luck_Servant, ShopTypeEnum.SHOP_Luck_Bosom];

/** Whether the player knows already who would come with an item. */
export const isThere = (role: Role, itemId: number): boolean =>
  !!heroesOf(role).find(heroOfItem(itemId) ?? 0) || !!confidantsOf(role).find(confidantOfItem(itemId) ?? 0);

export const bringsSomebody = (itemId: number): boolean => !!(heroOfItem(itemId) ?? confidantOfItem(itemId));

/** What the lucky shops ask for the person whom an item brings, or for somebody of the same quality. */
export function coinsFor(itemId: number): Pair {
  const offers = rowsOf(CShop).filter(({ type }) => LUCKY_SHOPS.includes(type));
  const itemOf = ({ goods }: CShop) => CItem.take(pairsIn(goods)[0]?.[0] ?? 0);
  const offer =
    offers.find((row) => itemOf(row)?.id === itemId) ??
    offers.find((row) => itemOf(row)?.quality === CItem.take(itemId)?.quality);
  return pairIn(offer?.price);
}

/** Lets people come at once whose items the player has just got; these don't wait in the bag. */
export function comeAtOnce(role: Role, gains: readonly Pair[]): void {
  for (const [itemId, count] of gains)
    if (count > 0 && bringsSomebody(itemId) && role.bag.pay([[itemId, count]])) arrive(role, itemId, count);
}

/** A hero comes with his card, a confidant with a keepsake. For somebody who is there already the player gets coins. */
export function arrive(role: Role, itemId: number, count = 1): void {
  if (!bringsSomebody(itemId)) return;
  const spare = isThere(role, itemId) ? count : count - 1;
  const heroId = heroOfItem(itemId) ?? 0;
  if (heroesOf(role).grant(heroId)) invite(role, forHero(role, heroId));
  meet(role, confidantOfItem(itemId) ?? 0);
  const [coin, worth] = coinsFor(itemId);
  if (spare) role.bag.reward([[coin, worth * spare]]);
}
