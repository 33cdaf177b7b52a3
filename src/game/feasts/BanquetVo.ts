import { pairsIn } from "../../data/lists";
import type { ListCell, Pair } from "../../data/table";
import type { CBanquet } from "../../data/tables";
import type { BagData } from "../../ui/items/BagData";
import { createDto } from "../../ui/items/records";

/** Items as the columns of `CBanquet` write them. */
export const itemsIn = (cell?: ListCell<Pair>): BagData[] =>
  pairsIn(cell).map(([itemId, count]) => createDto(itemId, 0, count));

/** A kind of feast that the player may host. */
export class BanquetVo {
  constructor(readonly staticData: Readonly<CBanquet>) {}
}
