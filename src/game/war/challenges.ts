import { settings } from "../../data/settings";

/** Letters for a challenge. The server knows them by their place in this list, from 1 on. */
export const challengeItems: readonly number[] = [3002, 3007, 3008];

/** How many times as much a victory brings: `spoils` for coins and silver, `factor` for points. */
export interface Worth {
  readonly spoils: number;
  readonly factor: number;
}

export function challengeWorth(itemId: number): Worth {
  const place = challengeItems.indexOf(itemId);
  // The settings have numbers for the plain letter, too, but they don't count.
  if (place < 1) return { spoils: 1, factor: 1 };
  const [factor = 0, spoils = 1] = settings.challengeSteps.slice(2 * place);
  return { spoils, factor: factor + 1 };
}
