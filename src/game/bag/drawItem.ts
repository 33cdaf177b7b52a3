import type { Screens } from "../../../build/types/screens";
import type { Button } from "../../platform/kit/Button";
import type { BagData } from "../../ui/items/BagData";
import type { BagGridItem } from "../../ui/items/BagGridItem";

type BagRow = Button<Screens["Bag/bagItem"]>;

/** An item with its name in a row of the bag. The row takes the taps. */
export function drawItem(row: BagRow, record: BagData): BagGridItem {
  const cell = row.parts.gridItem;
  cell.isShowTips = false;
  cell.setData(record);
  row.title = record._staticVo?.itemName ?? "";
  return cell;
}

/** An item by itself: its count stands beside it, and what it is, too. */
export function drawPlainItem(cell: BagGridItem, record: BagData): void {
  cell.isShowTips = false;
  cell.setData(record);
  cell.isShowNum = false;
}
