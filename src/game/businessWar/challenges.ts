import { settings } from "../../data/settings";

/** Letters with which somebody is challenged. Their places, from 1 on, are what the server knows them by. */
export const challengeItems: readonly number[] = [3002, 3007, 3008];

/** What comes of a letter: how many rivals can be challenged in a row, and the factor of the points. */
export function challengeWorth(itemId: number): { readonly rivals: number; readonly factor: number } {
  const place = challengeItems.indexOf(itemId);
  // The plain letter has numbers, too, but they aren't meant.
  if (place < 1) return { rivals: 1, factor: 1 };
  const [factor = 0, rivals = 1] = settings.challengeSteps.slice(2 * place);
  return { rivals, factor: factor + 1 };
}
