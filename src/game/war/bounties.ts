import { settings } from "../../data/settings";

/** Letters that make somebody wanted. Their places, from 1 on, are what the server knows them by. */
export const wantedItems: readonly number[] = [3009, 3010];

/** How many may chase whoever is wanted by such a letter, and the gold for each of them. */
export function bountyOf(itemId: number): { readonly chasers: number; readonly gold: number } {
  const [chasers = 0, gold = 0] = settings.bounty.slice(2 * wantedItems.indexOf(itemId));
  return { chasers, gold };
}
