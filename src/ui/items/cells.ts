import type { List } from "../../platform/kit/list/List";
import type { BagData } from "./BagData";
import type { BagGridItem } from "./BagGridItem";
import { createDto } from "./records";

type Pair = readonly [itemId: number, count: number];

/** Fills a list of item cells with the pairs of a table. With `showOwned` each count is a need: "5/3". */
export function bagInitCFG_1_Data(list: List<BagGridItem>, pairs: readonly Pair[], showOwned = false): void {
  fill(
    list,
    pairs.map(([itemId, count]) => createDto(itemId, 0, count)),
    showOwned,
  );
}

/** The same with the entries of a message. */
export function bagInitRewardData(
  list: List<BagGridItem>,
  entries: readonly { baseId: number; count: number }[] | null | undefined,
  showOwned = false,
): void {
  if (!entries) return;
  fill(
    list,
    entries.map(({ baseId, count }) => createDto(baseId, 0, count)),
    showOwned,
  );
}

export function putGridItem(cell: BagGridItem, [itemId, count]: Pair, showOwned = false): void {
  show(cell, createDto(itemId, 0, count), showOwned);
}

function fill(list: List<BagGridItem>, records: readonly BagData[], showOwned: boolean): void {
  list.setRenderer((index, cell) => show(cell, records[index], showOwned));
  list.count = records.length;
}

function show(cell: BagGridItem, record: BagData | undefined, showOwned: boolean): void {
  cell.setData(record);
  if (record && showOwned) cell.setOtherNum(record.getCount());
}
