import { settings } from "../../data/settings";

/** Letters with which somebody is challenged. Their places, from 1 on, are what the server knows them by. */
export const challengeItems: readonly number[] = [3002, 3007, 3008];

/** How many times as much a victory brings: coins and silver, and points. */
export interface Worth {
  readonly spoils: number;
  readonly factor: number;
}

export function challengeWorth(itemId: number): Worth {
  const place = challengeItems.indexOf(itemId);
  // The plain letter has numbers, too, but they aren't meant.
  if (place < 1) return { spoils: 1, factor: 1 };
  const [factor = 0, spoils = 1] = settings.challengeSteps.slice(2 * place);
  return { spoils, factor: factor + 1 };
}
