import { pairsIn } from "../../../src/data/lists";
import { CEmploy } from "../../../src/data/tables";
import { arrive, isThere } from "../arrivals";
import type { Feature } from "../Feature";

export const answers: Feature["answers"] = {
  /** Hires a hero, and whoever comes along with him. */
  CSactivationGoods(role, { goodsId }) {
    const entry = CEmploy.take(goodsId);
    const news = pairsIn(entry?.activate).filter(([itemId]) => !isThere(role, itemId));
    const isDone = !!news.length && role.bag.pay(pairsIn(entry?.show));
    role.reply("SCactivationGoodsResult", isDone);
    if (!isDone) return;
    for (const [itemId] of news) arrive(role, itemId);
  },
};
