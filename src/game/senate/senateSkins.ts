import { numbersIn, pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CBeauty, CShop, CSkin } from "../../data/tables";

/** What somebody can wear who has the item that a shop sells. */
export function skinOfGoods(goodsId: number): Readonly<CSkin> | undefined {
  const [[itemId] = [0]] = pairsIn(CShop.take(goodsId)?.goods);
  return rowsOf(CSkin).find(({ lv, cost }) => lv === 1 && pairsIn(cost)[0]?.[0] === itemId);
}

/** Whose skin it is. */
export const wearerOf = (skinId: number): Readonly<CBeauty> | undefined =>
  rowsOf(CBeauty).find(({ skinGroup }) => numbersIn(skinGroup).includes(skinId));
