import { numbersIn, pairIn, pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { CBeauty, CShop, CSkin } from "../../data/tables";

/** The skin that the goods of a shop unlock. */
export function skinOfGoods(goodsId: number): Readonly<CSkin> | undefined {
  const [thing] = pairsIn(CShop.take(goodsId)?.goods);
  return thing && rowsOf(CSkin).find(({ lv, cost }) => lv === 1 && pairIn(cost)[0] === thing[0]);
}

/** The confidant who can wear a skin. */
export const wearerOf = (skinId: number): Readonly<CBeauty> | undefined =>
  rowsOf(CBeauty).find(({ skinGroup }) => numbersIn(skinGroup).includes(skinId));
