import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CItem, CShop } from "../../../src/data/tables";
import { ShopTypeEnum } from "../../../src/game/shops/ShopConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { comeAtOnce } from "../arrivals";
import type { Pair } from "../Bag";
import { setBadge } from "../badges";
import { countDeed, deeds } from "../deeds";
import type { Feature } from "../Feature";
import type { Role } from "../Role";
import { costOf, countPurchase, endTurnIn, leftOf, leftOfTurn, mayBuy, offers, renewLimits } from "../shops";

const [IS_SHORT, NOT_NOW] = [444002, 444003];

/** Puts a badge on the shop while something free is waiting. */
function tellNews(role: Role): void {
  const waits = rowsOf(CShop).some(
    (row) => row.type === ShopTypeEnum.shop_giftBag && !costOf(role, row, 1)[1] && mayBuy(role, row, 1),
  );
  setBadge(role, EsystemType.Shop, waits, [1]);
}

export function newDay(role: Role): void {
  renewLimits(role);
  tellNews(role);
}

function tellShop(role: Role, shopType: number): void {
  const goods = rowsOf(CShop).filter((row) => row.type === shopType && offers(role, row));
  const [coin] = goods[0] ? costOf(role, goods[0], 1) : [0];
  role.send("SCShopData", {
    shopType,
    leftBuyTime: goods.map((row) => ({ goodsId: row.id, leftBuyTime: leftOf(role, row) })),
    costItem: { baseId: coin, count: role.bag.count(coin) },
    leftTime: shopType === ShopTypeEnum.shop_giftBag ? role.server.now() + leftOfTurn(role.server) : 0,
  });
}

export const answers: Feature["answers"] = {
  CSShopData: (role, { shopType }) => tellShop(role, shopType),

  CSBuyGoods(role, { goodsId, count }) {
    const row = CShop.take(goodsId);
    if (!row || !mayBuy(role, row, count)) {
      role.refuse("SCBuyGoods", NOT_NOW);
      if (row) tellShop(role, row.type);
      return;
    }
    const cost = costOf(role, row, count);
    if (!role.bag.pay([cost]))
      return role.refuse("SCBuyGoods", IS_SHORT, CItem.take(cost[0])?.itemName ?? "");
    countPurchase(role, row, count);
    countDeed(role, deeds.shop, count);
    const gains = pairsIn(row.goods).map(([itemId, amount]): Pair => [itemId, amount * count]);
    role.bag.give(gains);
    const [baseId] = cost;
    role.reply("SCBuyGoods", { goodsId, count, costItem: { baseId, count: role.bag.count(baseId) } });
    comeAtOnce(role, gains);
    tellNews(role);
  },
};

export const commands: Feature["commands"] = {
  /** `shopturn 5`: other gift bags come in five seconds. */
  shopturn: ({ server }, [seconds]) => endTurnIn(server, Number(seconds || 0) * 1000),
};
