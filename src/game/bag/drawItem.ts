import type { Screens } from "../../../build/types/screens";
import type { Button } from "../../platform/kit/Button";
import type { BagData } from "../../ui/items/BagData";
import type { BagGridItem } from "../../ui/items/BagGridItem";

type BagRow = Button<Screens["Bag/bagItem"]>;

/** Draws an item with its name in a row of the bag. The item has no tip, since the row takes the taps. */
export function drawItem(row: BagRow, record: BagData): BagGridItem {
  const cell = row.parts.gridItem;
  cell.isShowTips = false;
  cell.setData(record);
  row.title = record._staticVo?.itemName ?? "";
  return cell;
}

/** Draws an item without count and tip, since both stand beside it. */
export function drawPlainItem(cell: BagGridItem, record: BagData): void {
  cell.isShowTips = false;
  cell.setData(record);
  cell.isShowNum = false;
}
