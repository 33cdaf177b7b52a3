import type { List } from "../../platform/kit/list/List";
import type { BagGridItem } from "./BagGridItem";
import { createDto } from "./records";

type Pair = readonly [itemId: number, count: number];

/** Fills a list of item cells with the pairs of a table. With `showOwned` each count is a need: "5/3". */
export function bagInitCFG_1_Data(list: List<BagGridItem>, pairs: readonly Pair[], showOwned = false): void {
  list.show(pairs, (cell, pair) => putGridItem(cell, pair, showOwned));
}

/** The same with the entries of a message. */
export function bagInitRewardData(
  list: List<BagGridItem>,
  entries: readonly { baseId: number; count: number }[] | null | undefined,
  showOwned = false,
): void {
  if (entries) list.show(entries, (cell, { baseId, count }) => putGridItem(cell, [baseId, count], showOwned));
}

export function putGridItem(cell: BagGridItem, [itemId, count]: Pair, showOwned = false): void {
  cell.setData(createDto(itemId, 0, count));
  if (showOwned) cell.setOtherNum(count);
}
