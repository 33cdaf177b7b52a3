import { rowsOf } from "../../../src/data/rows";
import { CShop } from "../../../src/data/tables";
import { comeAtOnce } from "../arrivals";
import { pairsOf } from "../Bag";
import { countDeed } from "../deeds";
import { type Feature, perRole } from "../Feature";
import type { GameServer } from "../GameServer";
import type { Role } from "../Role";
import { setBadge } from "./badges";

const SHOP = 18;
/** `CShop.type` */
const GIFT_BAGS = 2;
/** `CShop.quotaType`; what isn't monthly is daily. */
const MONTHLY = 2;
/** Of `CTask.condition`. */
const SHOPPED = 1037;
const UNLIMITED = -1;
const [OK, REFUSED] = [1, 2];

type Row = Readonly<CShop>;

/** Gift bags with a number in `rotate` take turns. */
const TURN_MS = 4 * 3600 * 1000;
/** The console lets turns pass. */
const skipped = new WeakMap<GameServer, number>();
const clockOf = (server: GameServer) => server.now() + (skipped.get(server) ?? 0);
const leftOfTurn = (server: GameServer) => TURN_MS - (clockOf(server) % TURN_MS);

const monthOf = ({ server }: Role) => new Date(server.now()).toISOString().slice(0, 7);
/** How often a player has bought each of the goods since its limit began anew. */
const boughtBy = perRole((role) => ({ month: monthOf(role), counts: new Map<number, number>() }));

const leftOf = (role: Role, { id, quota }: Row) =>
  quota ? quota - (boughtBy(role).counts.get(id) ?? 0) : UNLIMITED;

function offers({ server }: Role, { type, rotate }: Row): boolean {
  if (!rotate) return true;
  const turns = Math.max(...rowsOf(CShop).map((row) => (row.type === type ? row.rotate : 0)));
  return rotate === 1 + (Math.floor(clockOf(server) / TURN_MS) % turns);
}

const mayBuy = (role: Role, row: Row, count: number) =>
  count > 0 &&
  offers(role, row) &&
  (!row.quota || count <= leftOf(role, row)) &&
  role.vip >= row.vipLv &&
  (role.guild?.gang.gLv ?? 0) >= row.groupLv;

/** All that is bought at once has the price of the first. */
function costOf(role: Role, row: Row, count: number): [itemId: number, count: number] {
  const [[coin, price] = [0, 0]] = pairsOf(row.price);
  const later: number[] = JSON.parse(row.price2 || "[]");
  const bought = row.quota ? row.quota - leftOf(role, row) : 0;
  return [coin, count * ((bought ? (later[bought - 1] ?? later.at(-1)) : undefined) ?? price)];
}

/** The player has saved enough for the dearest thing of a shop. */
export function canBuyBest(role: Role, type: number): boolean {
  const priceOf = (row: Row) => costOf(role, row, 1)[1];
  const goods = rowsOf(CShop).filter((row) => row.type === type);
  const [best] = goods.sort((a, b) => priceOf(b) - priceOf(a));
  return !!best && mayBuy(role, best, 1) && role.bag.count(costOf(role, best, 1)[0]) >= priceOf(best);
}

/** Something free waits. */
function tellNews(role: Role): void {
  const waits = rowsOf(CShop).some(
    (row) => row.type === GIFT_BAGS && !costOf(role, row, 1)[1] && mayBuy(role, row, 1),
  );
  setBadge(role, SHOP, waits, [1]);
}

export function newDay(role: Role): void {
  const bought = boughtBy(role);
  const isNewMonth = bought.month !== monthOf(role);
  bought.month = monthOf(role);
  for (const id of bought.counts.keys())
    if (isNewMonth || CShop.take(id)?.quotaType !== MONTHLY) bought.counts.delete(id);
  tellNews(role);
}

export const answers: Feature["answers"] = {
  CSShopData(role, { shopType }) {
    const goods = rowsOf(CShop).filter((row) => row.type === shopType && offers(role, row));
    const [coin] = goods[0] ? costOf(role, goods[0], 1) : [0];
    role.send("SCShopData", {
      shopType,
      leftBuyTime: goods.map((row) => ({ goodsId: row.id, leftBuyTime: leftOf(role, row) })),
      costItem: { baseId: coin, count: role.bag.count(coin) },
      leftTime: shopType === GIFT_BAGS ? role.server.now() + leftOfTurn(role.server) : 0,
    });
  },

  CSBuyGoods(role, { goodsId, count }) {
    const row = CShop.take(goodsId);
    const cost = row && costOf(role, row, count);
    if (!cost || !mayBuy(role, row, count) || !role.bag.pay([cost])) {
      role.send("SCBuyGoods", { resultCode: REFUSED, goodsId, count });
      return;
    }
    const { counts } = boughtBy(role);
    counts.set(goodsId, (counts.get(goodsId) ?? 0) + count);
    countDeed(role, SHOPPED, count);
    role.bag.give(pairsOf(row.goods).map(([itemId, amount]) => [itemId, amount * count]));
    const [baseId] = cost;
    role.send("SCBuyGoods", {
      resultCode: OK,
      goodsId,
      count,
      costItem: { baseId, count: role.bag.count(baseId) },
    });
    comeAtOnce(role, pairsOf(row.goods));
    tellNews(role);
  },
};

export const commands: Feature["commands"] = {
  /** `shopturn 5`: other gift bags come in five seconds. */
  shopturn({ server }, [seconds]) {
    const skip = leftOfTurn(server) - Number(seconds || 0) * 1000;
    skipped.set(server, (skipped.get(server) ?? 0) + skip);
  },
};
