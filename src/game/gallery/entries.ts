import { confidantOfItem } from "../../data/creationItems";
import { pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CBeauty, CEmploy } from "../../data/tables";

export type Entry = Readonly<CEmploy>;

/** Of a category, in the order of their ids. */
export const entriesOf = (type: number): Entry[] =>
  rowsOf(CEmploy)
    .filter((row) => row.type === type)
    .sort((a, b) => a.id - b.id);

/** The confidant who comes along with the hero. */
export function companionOf(entry: Entry | null): Readonly<CBeauty> | null {
  const [, second] = pairsIn(entry?.activate);
  return second ? CBeauty.take(confidantOfItem(second[0])) : null;
}
