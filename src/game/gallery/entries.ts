import { confidantOfItem } from "../../data/creationItems";
import { pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CBeauty, CEmploy } from "../../data/tables";

export type Entry = Readonly<CEmploy>;

/** The entries of a category, in the order of their ids. */
export const entriesOf = (type: number): Entry[] =>
  rowsOf(CEmploy)
    .filter((row) => row.type === type)
    .sort((a, b) => a.id - b.id);

/** What each guest of a kind adds to the power of the others, in percent. */
const HALO = 5;

/** What a hero gains by the others of his kind whom the player has, in percent. */
export function haloFor(heroId: number, heroes: readonly { readonly dgId: number }[]): number {
  const own = rowsOf(CEmploy).find(({ content }) => content === heroId);
  const others = entriesOf(own?.type ?? 0).filter(({ content }) => content !== heroId);
  return HALO * others.filter(({ content }) => heroes.some(({ dgId }) => dgId === content)).length;
}

/** The confidant who comes along with the hero. */
export function companionOf(entry: Entry | null): Readonly<CBeauty> | null {
  const [, second] = pairsIn(entry?.activate);
  return second ? CBeauty.take(confidantOfItem(second[0])) : null;
}
