import { afterEach, beforeEach, expect, it } from "vitest";
import { numbersIn, pairIn } from "../../src/data/lists";
import { CShop } from "../../src/data/tables";
import { DAY_MS, HOUR_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { guildsOf } from "./Guilds";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const GOLD = 1002;
const [BAGS, GUILD] = [2, 5];
const TURN_MS = 4 * HOUR_MS;

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  // The first of a month.
  now = new Date(2024, 9, 1).getTime();
  ({ server, player, role } = await onePlayer(() => now));
  role.change({ gold: 10_000 - role.gold });
});
afterEach(() => server.leave());

const offered = async (shopType: number) =>
  (await player.ask("CSShopData", "SCShopData", { shopType })).leftBuyTime.map(({ goodsId }) => goodsId);
const buy = async (goodsId: number, count = 1) =>
  (await player.ask("CSBuyGoods", "SCBuyGoods", { goodsId, count })).resultCode === 1;
const rowWith = (fits: (row: CShop) => boolean) =>
  Object.values(CShop.hash.proto).find((row) => row.type === 1 && fits(row)) as CShop;

it("each further piece costs more, up to the day's limit", async () => {
  const row = rowWith(({ price2 }) => numbersIn(price2).length > 0);
  const prices = [pairIn(row.price)[1], ...numbersIn(row.price2)];
  const paid: number[] = [];
  for (let i = 0; i < row.quota; i++) {
    const before = role.bag.count(GOLD);
    await buy(row.id);
    paid.push(before - role.bag.count(GOLD));
  }
  expect(paid).toEqual(prices);
  expect(await buy(row.id)).toBe(false);
  now += DAY_MS;
  expect([await buy(row.id, row.quota + 1), await buy(row.id, 2)]).toEqual([false, true]);
});

it("a monthly limit isn't renewed each day", async () => {
  const { id, vipLv, quota } = rowWith(({ quotaType }) => quotaType === 2);
  const tries = [await buy(id, quota)];
  role.vip = vipLv;
  for (const days of [0, 1, 29, 1]) {
    now += days * DAY_MS;
    tries.push(await buy(id, quota));
  }
  expect(tries).toEqual([false, true, false, false, true]);
});

it("sells goods of the guild by its level, and gift bags by turns", async () => {
  role.change({ level: 20 });
  role.bag.give([[1018, 1000]]);
  const [forGuild = 0] = (await offered(GUILD)).filter((id) => CShop.take(id)?.groupLv);
  const high = guildsOf(server).reduce((a, b) => ((a.gang.gLv ?? 0) > (b.gang.gLv ?? 0) ? a : b));
  const tries = [await buy(forGuild)];
  high.add(role);
  expect([...tries, await buy(forGuild)]).toEqual([false, true]);

  const first = await offered(BAGS);
  now += TURN_MS;
  const second = await offered(BAGS);
  const gone = first.filter((id) => !second.includes(id));
  expect([gone.length, await buy(gone[0] ?? 0), await buy(second.at(-1) ?? 0)]).toEqual([2, false, true]);
});
