import { confidantOfItem, heroOfItem } from "../../../src/data/creationItems";
import { pairsIn } from "../../../src/data/lists";
import { CEmploy } from "../../../src/data/tables";
import { confidantsOf } from "../Confidants";
import { forHero } from "../Feasts";
import type { Feature } from "../Feature";
import type { Role } from "../Role";
import { meet } from "./confidants";
import { invite } from "./feasts";
import { heroesOf } from "./heroes";

const isThere = (role: Role, itemId: number): boolean =>
  !!heroesOf(role).find(heroOfItem(itemId) ?? 0) || !!confidantsOf(role).find(confidantOfItem(itemId) ?? 0);

export const answers: Feature["answers"] = {
  /** A hero comes, and whoever comes along with him. */
  CSactivationGoods(role, { goodsId }) {
    const entry = CEmploy.take(goodsId);
    const news = pairsIn(entry?.activate).filter(([itemId]) => !isThere(role, itemId));
    const isDone = !!news.length && role.bag.pay(pairsIn(entry?.show));
    role.send("SCactivationGoodsResult", { resultCode: isDone ? 1 : 2 });
    if (!isDone) return;
    for (const [itemId] of news) {
      const heroId = heroOfItem(itemId) ?? 0;
      if (heroesOf(role).grant(heroId)) invite(role, forHero(role, heroId));
      meet(role, confidantOfItem(itemId) ?? 0);
    }
  },
};
