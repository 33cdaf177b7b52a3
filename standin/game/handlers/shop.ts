import { CShop } from "../../../src/data/tables";
import { pairsOf } from "../Bag";
import { countDeed } from "../deeds";
import { type Feature, perRole } from "../Feature";

/** Of `CTask.condition`. */
const SHOPPED = 1037;

/** How often a player has bought each of the goods. */
const boughtBy = perRole(() => new Map<number, number>());

export const answers: Feature["answers"] = {
  CSBuyGoods(role, { goodsId, count }) {
    const goods = CShop.take(goodsId);
    const bought = boughtBy(role).get(goodsId) ?? 0;
    const isSold = !!goods && count > 0 && (!goods.quota || bought + count <= goods.quota);
    const [[currency, price] = [0, 0]] = pairsOf(goods?.price);
    // All that is bought at once has the price of the first.
    const later: number[] = JSON.parse(goods?.price2 || "[]");
    const each = (bought ? (later[bought - 1] ?? later.at(-1)) : undefined) ?? price;
    if (!isSold || !role.bag.pay([[currency, each * count]])) {
      role.send("SCBuyGoods", { resultCode: 2, goodsId, count });
      return;
    }
    countDeed(role, SHOPPED, count);
    boughtBy(role).set(goodsId, bought + count);
    role.bag.give(pairsOf(goods.goods).map(([itemId, amount]) => [itemId, amount * count]));
    const costItem = { baseId: currency, count: role.bag.count(currency) };
    role.send("SCBuyGoods", { resultCode: 1, goodsId, count, costItem });
  },
};
