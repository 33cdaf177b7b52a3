import { settings } from "../../data/settings";

/** Letters that make somebody wanted. The server knows them by their place in this list, from 1 on. */
export const wantedItems: readonly number[] = [3009, 3010];

/** How many players may chase somebody who is wanted by this letter, and the gold for each of them. */
export function bountyOf(itemId: number): { readonly chasers: number; readonly gold: number } {
  const [chasers = 0, gold = 0] = settings.bounty.slice(2 * wantedItems.indexOf(itemId));
  return { chasers, gold };
}
