import { pairIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { settings } from "../../src/data/settings";
import { CItem, COrder } from "../../src/data/tables";
import { getBuildGradeInfo } from "../../src/game/buildings/catalogue";
import { productCoins } from "../../src/game/shops/ShopConsts";
import type { proto } from "../../src/net/proto";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { setBadge } from "./badges";
import { countDeed, deeds } from "./deeds";
import { estateOf } from "./Estate";
import { perRole } from "./Feature";
import { letters, post } from "./letters";
import type { Role } from "./Role";
import { isOpenTo } from "./unlocks";

type Order = proto.ShipOrderPB;
type Mission = proto.OrderMissionPB;

/** The number of each berth is that of the feature that opens it. */
const berths = [EsystemType.Order_1, EsystemType.Order_2, EsystemType.Order_3];
const [COLLECTING, SAILING, BACK, SETTLED] = [0, 1, 2, 3];
const [FULFILLED, OPEN] = [1, 2];
/** Seconds that an order waits for its goods, that a ship is at sea, and until the next order comes. */
const WAITS = 8 * 3600;
const SAILS = 60;
const RESTS = 60;
const KINDS = 3;
const MOST = 3;
const { Sliver_Coin } = BagConsts;
/** Each piece brings twice its cost, and this many seconds of the player's income, times the number of the berth. */
const FREIGHT_SECONDS = 60;
/** What only ships bring. */

export const ordersOf = perRole((): Order[] => []);

/** The day of the last letter about each ship, so that none comes more than once a day. */
const toldOf = perRole(() => new Map<number, number>());

/** The day on which a ship last brought something. Until one does, the way to the harbour counts the day down. */
const soldOn = perRole(() => ({ day: -1 }));

/** What the player's buildings and fields can yield. */
const yieldsOf = (role: Role): Set<number> => {
  const { buildings } = estateOf(role);
  const goods = buildings.flatMap(({ baseId, level }) => pairsIn(getBuildGradeInfo(baseId, level)?.goods));
  return new Set(goods.map(([itemId]) => itemId));
};

/** What the player's best workshop for some goods spends on one of them; crops cost nothing. */
const costOf = (role: Role, itemId: number): number =>
  estateOf(role).buildings.reduce((most, { baseId, level }) => {
    const grade = getBuildGradeInfo(baseId, level);
    const isMaker = pairsIn(grade?.goods).some(([made]) => made === itemId);
    return Math.max(most, isMaker ? pairIn(grade?.consume_product)[1] : 0);
  }, 0);

const goodsOf = ({ order_name }: Readonly<COrder>) =>
  rowsOf(CItem).find(({ itemName }) => `${itemName}訂單` === order_name)?.id ?? 0;

/** How far a wish is fulfilled: the ship takes its goods out of the warehouse, so what lies there counts. */
function count(role: Role, mission: Pick<Mission, "reqItem" | "maxValue">) {
  const curValue = Math.min(role.bag.count(mission.reqItem), mission.maxValue);
  return { curValue, state: curValue < mission.maxValue ? OPEN : FULFILLED };
}

function newOrder(role: Role, shipId: number, updateCount: number): Order {
  const { server } = role;
  const known = yieldsOf(role);
  // Goods that the berth trades in come first.
  const rank = (row: Readonly<COrder>) => server.random() + (berths[row.order_id - 1] === shipId ? 0 : 1);
  const wishes = rowsOf(COrder)
    .filter((row) => known.has(goodsOf(row)))
    .map((row) => ({ row, rank: rank(row) }))
    .sort((a, b) => a.rank - b.rank)
    .slice(0, KINDS)
    .map(({ row }) => row);
  const orderMissionList = wishes.map((row): Mission => {
    const wish = { reqItem: goodsOf(row), maxValue: 1 + Math.floor(server.random() * MOST) };
    return { orderMissionId: row.id, shipId, ...wish, ...count(role, wish) };
  });
  const order = { shipId, state: COLLECTING, endTime: soon(role, WAITS), updateCount, orderMissionList };
  later(role, order, WAITS, COLLECTING, () => replaceAndTell(role, shipId));
  return order;
}

const soon = (role: Role, seconds: number) => estateOf(role).seconds + seconds;

/** Does something later, unless the order is gone by then or in another state. */
function later(role: Role, order: Order, seconds: number, state: number, act: () => void): void {
  role.server.after(seconds * 1000, () => {
    if (ordersOf(role).includes(order) && order.state === state) act();
  });
}

function replace(role: Role, shipId: number, updateCount = settings.orderRefreshes): Order {
  const orders = ordersOf(role);
  const order = newOrder(role, shipId, updateCount);
  const index = orders.findIndex((one) => one.shipId === shipId);
  orders.splice(index < 0 ? orders.length : index, index < 0 ? 0 : 1, order);
  return order;
}

function replaceAndTell(role: Role, shipId: number): void {
  role.send("SCResetNewShipOrder", { shipOrderList: [replace(role, shipId)] });
  tellState(role);
}

const find = (role: Role, shipId: number, state: number) =>
  ordersOf(role).find((order) => order.shipId === shipId && order.state === state);

export function tellState(role: Role): void {
  const orders = ordersOf(role);
  const isBack = orders.some(({ state }) => state === BACK);
  setBadge(role, berths[0] ?? 0, isBack, [1]);
  const isDue = orders.length > 0 && soldOn(role).day !== role.server.today;
  role.send("SCHaveTradeOrder", { have: isDue ? 1 : 2 });
}

/** Tells how far the orders are, now that goods have come into the warehouse or left it. */
export function tellGoods(role: Role): void {
  const missions = ordersOf(role)
    .filter(({ state }) => state === COLLECTING)
    .flatMap(({ orderMissionList }) => orderMissionList);
  const updateOrderMissionList = missions.filter((mission) => {
    const before = mission.curValue;
    Object.assign(mission, count(role, mission));
    return mission.curValue !== before;
  });
  if (!updateOrderMissionList.length) return;
  role.send("SCUpdateOrderMissionState", { updateOrderMissionList });
  tellState(role);
}

function rewardsOf({ shipId, orderMissionList }: Order, role: Role) {
  const berth = berths.indexOf(shipId) + 1;
  const freight = role.moneySpeed * FREIGHT_SECONDS * berth;
  const silver = orderMissionList.reduce(
    (sum, { reqItem, maxValue }) => sum + maxValue * (2 * costOf(role, reqItem) + freight),
    0,
  );
  return [
    { baseId: Sliver_Coin, count: silver },
    { baseId: role.server.pick(productCoins), count: berth + 1 },
  ];
}

/** The ship takes its goods and comes back after a while. */
export function sail(role: Role, shipId: number): Order | undefined {
  const order = find(role, shipId, COLLECTING);
  const goods = order?.orderMissionList.map(({ reqItem, maxValue }) => [reqItem, maxValue] as const);
  if (!order || !goods || !role.bag.pay(goods)) return undefined;
  Object.assign(order, { state: SAILING, endTime: soon(role, SAILS) });
  later(role, order, SAILS, SAILING, () => {
    order.state = BACK;
    tellState(role);
    const { today } = role.server;
    if (toldOf(role).get(shipId) === today) return;
    toldOf(role).set(shipId, today);
    post(role, letters.shipHome[berths.indexOf(shipId)] ?? 0);
  });
  return order;
}

/** Gives the player what a ship has brought. Another order comes soon. */
export function unload(role: Role, shipId: number) {
  const ship = find(role, shipId, BACK);
  if (!ship) return undefined;
  Object.assign(ship, { state: SETTLED, endTime: soon(role, RESTS) });
  later(role, ship, RESTS, SETTLED, () => replaceAndTell(role, shipId));
  const rewardArray = rewardsOf(ship, role);
  role.bag.give(rewardArray.map((reward) => [reward.baseId, reward.count]));
  countDeed(role, deeds.trade);
  soldOn(role).day = role.server.today;
  return { ship, rewardArray };
}

/** Replaces an order that the player doesn't want, if he may still do so. */
export function decline(role: Role, shipId: number): Order | undefined {
  const old = find(role, shipId, COLLECTING);
  return old && old.updateCount > 0 ? replace(role, shipId, old.updateCount - 1) : undefined;
}

/** Berths that have opened get their first orders. */
export function fillBerths(role: Role): void {
  for (const shipId of berths) {
    const isNew = !ordersOf(role).some((order) => order.shipId === shipId);
    if (isNew && isOpenTo(role, shipId)) replace(role, shipId);
  }
}
