import { numbersIn, pairsIn, textsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CBeauty, CShop, CSkin } from "../../data/tables";

/** What somebody can wear who has the item that a shop sells. */
export function skinOfGoods(goodsId: number): Readonly<CSkin> | undefined {
  const [[itemId] = [0]] = pairsIn(CShop.take(goodsId)?.goods);
  return rowsOf(CSkin).find(({ lv, cost }) => lv === 1 && numbersIn(cost)[0] === itemId);
}

/** Whose skin it is. */
export const wearerOf = (skinId: number): Readonly<CBeauty> | undefined =>
  rowsOf(CBeauty).find(({ skinGroup }) => textsIn(skinGroup).includes(String(skinId)));
