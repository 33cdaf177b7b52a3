import { CPlay } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import { BosomConst } from "./BosomConst";

/** As the server numbers them. */
export const Outing = { hill: 1, lake: 2 } as const;
export type Outing = (typeof Outing)[keyof typeof Outing];

/** The price of an outing after `made` ones that were paid with gold. Where the table ends, the last price stays. */
export function outingCost(outing: Outing, made: number): [itemId: number, count: number] {
  const row = CPlay.take(Math.min(made + 1, CPlay.hash.length));
  return outing === Outing.hill
    ? [BagConsts.Gold_Coin, row?.goldCost ?? 0]
    : [BosomConst.PlayLakeItemId, row?.itemCost ?? 0];
}
