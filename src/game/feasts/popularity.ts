import type { proto } from "../../net/proto";

type Popularity = Pick<
  proto.SCBanquetPopularity,
  "level_one" | "level_two" | "level_three" | "hero_plus" | "noble_plus" | "identity_plus"
>;

/** What gift 1, 2 or 3 adds by itself. */
export const baseOf = (
  { level_one, level_two, level_three }: Popularity,
  option: number,
): number | undefined => [level_one, level_two, level_three][option - 1];

/** What a gift does for a feast, with what heroes, confidants and rank add. */
export function popularityOf(popularity: Popularity, option: number): number | undefined {
  const base = baseOf(popularity, option);
  if (base === undefined) return undefined;
  const { hero_plus, noble_plus, identity_plus } = popularity;
  const percents = [hero_plus, noble_plus, identity_plus].map((plus) => Math.round(plus / 100));
  // With fractions, 10 plus 3, 3 and 4 % would be a little more than 11, and rounded up to 12.
  return Math.ceil((base * percents.reduce((sum, plus) => sum + plus, 100)) / 100);
}
