import { pairsIn } from "../../data/lists";
import type { CBanquet } from "../../data/tables";
import type { BagData } from "../../ui/items/BagData";
import { createDto } from "../../ui/items/records";

/** Items as the columns of `CBanquet` write them. */
export const itemsIn = (json = ""): BagData[] =>
  pairsIn(json).map(([itemId, count]) => createDto(Number(itemId), 0, Number(count)));

/** A kind of feast that the player may host. */
export class BanquetVo {
  constructor(readonly staticData: Readonly<CBanquet>) {}
}
