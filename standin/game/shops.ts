import { pairIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CShop } from "../../src/data/tables";
import { unitPrice } from "../../src/game/bag/prices";
import { HOUR_MS } from "../../src/platform/time/units";
import type { Pair } from "./Bag";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import type { Role } from "./Role";

/** `CShop.quotaType`; what isn't monthly is daily. */
const MONTHLY = 2;
const UNLIMITED = -1;
type Row = Readonly<CShop>;

/** How long a turn lasts. Gift bags with a number in `rotate` take turns. */
const TURN_MS = 4 * HOUR_MS;
/** Time that the developer console has skipped. */
const skipped = new WeakMap<GameServer, number>();
const clockOf = (server: GameServer) => server.now() + (skipped.get(server) ?? 0);
export const leftOfTurn = (server: GameServer) => TURN_MS - (clockOf(server) % TURN_MS);

/** Lets other gift bags come after `ms`. */
export function endTurnIn(server: GameServer, ms: number): void {
  skipped.set(server, (skipped.get(server) ?? 0) + leftOfTurn(server) - ms);
}

const monthOf = ({ server }: Role) => {
  const date = new Date(server.now());
  return date.getFullYear() * 12 + date.getMonth();
};
/** How often a player has bought each of the goods since its limit began anew. */
const boughtBy = perRole((role) => ({ month: monthOf(role), counts: new Map<number, number>() }));

/** Goods with a limit can be bought again. */
export function renewLimits(role: Role): void {
  const bought = boughtBy(role);
  const isNewMonth = bought.month !== monthOf(role);
  bought.month = monthOf(role);
  for (const id of bought.counts.keys())
    if (isNewMonth || CShop.take(id)?.quotaType !== MONTHLY) bought.counts.delete(id);
}

export function countPurchase(role: Role, { id }: Row, count: number): void {
  const { counts } = boughtBy(role);
  counts.set(id, (counts.get(id) ?? 0) + count);
}

export const leftOf = (role: Role, { id, quota }: Row) =>
  quota ? quota - (boughtBy(role).counts.get(id) ?? 0) : UNLIMITED;

export function offers({ server }: Role, { type, rotate }: Row): boolean {
  if (!rotate) return true;
  const turns = Math.max(...rowsOf(CShop).map((row) => (row.type === type ? row.rotate : 0)));
  return rotate === 1 + (Math.floor(clockOf(server) / TURN_MS) % turns);
}

export const mayBuy = (role: Role, row: Row, count: number) =>
  count > 0 &&
  offers(role, row) &&
  (!row.quota || count <= leftOf(role, row)) &&
  role.vip >= row.vipLv &&
  (role.guild?.gang.gLv ?? 0) >= row.groupLv;

/** All that is bought at once has the price of the first. */
export function costOf(role: Role, row: Row, count: number): Pair {
  const [coin] = pairIn(row.price);
  return [coin, count * unitPrice(row, leftOf(role, row))];
}

/** Whether the player has saved enough for the dearest thing of a shop. */
export function canBuyBest(role: Role, type: number): boolean {
  const priceOf = (row: Row) => costOf(role, row, 1)[1];
  const goods = rowsOf(CShop).filter((row) => row.type === type);
  const [best] = goods.sort((a, b) => priceOf(b) - priceOf(a));
  return !!best && mayBuy(role, best, 1) && role.bag.count(costOf(role, best, 1)[0]) >= priceOf(best);
}
