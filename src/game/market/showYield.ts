import type { proto } from "../../net/proto";
import type { BagGridItem } from "../../ui/items/BagGridItem";
import { createDto } from "../../ui/items/records";

/** Shows what a seat has brought; if that is nothing, hides the cell. */
export function showYield(cell: BagGridItem, [first]: readonly proto.RewardDataPB[]): void {
  cell.visible = !!first;
  if (first) cell.setData(createDto(first.baseId, 0, first.count));
}
