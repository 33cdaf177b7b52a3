import { confidantOfItem, heroOfItem } from "../../src/data/creationItems";
import type { Pair } from "./Bag";
import { confidantsOf } from "./Confidants";
import { forHero } from "./Feasts";
import { heroesOf } from "./Heroes";
import { invite } from "./invitations";
import { meet } from "./meeting";
import type { Role } from "./Role";

/** Whether the player knows already who would come with an item. */
export const isThere = (role: Role, itemId: number): boolean =>
  !!heroesOf(role).find(heroOfItem(itemId) ?? 0) || !!confidantsOf(role).find(confidantOfItem(itemId) ?? 0);

export const bringsSomebody = (itemId: number): boolean => !!(heroOfItem(itemId) ?? confidantOfItem(itemId));

/** Whoever comes with what the player has just got doesn't wait in the bag. */
export function comeAtOnce(role: Role, gains: readonly Pair[]): void {
  for (const [itemId] of gains)
    if (bringsSomebody(itemId) && !isThere(role, itemId) && role.bag.pay([[itemId, 1]])) arrive(role, itemId);
}

/** A hero comes with his card, a confidant with a keepsake. */
export function arrive(role: Role, itemId: number): void {
  const heroId = heroOfItem(itemId) ?? 0;
  if (heroesOf(role).grant(heroId)) invite(role, forHero(role, heroId));
  meet(role, confidantOfItem(itemId) ?? 0);
}
