import { afterEach, beforeEach, expect, it } from "vitest";
import { CTimeLimitGift } from "../../src/data/tables";
import { HOUR_MS } from "../../src/platform/time/units";
import type { GameServer } from "./GameServer";
import { giftBagsOf, Moment } from "./GiftBags";
import { onePlayer } from "./onePlayer";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const MILL = 1;
const MINE_TOOLS = 1013;
const [GOLD, HAMMER] = [1002, 3115];
/** A hero whose calling is trade. */
const MERCHANT = 2004;

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  now = Date.UTC(2024, 9, 1);
  ({ server, player, role } = await onePlayer(() => now));
  role.change({ level: 9, gold: 1000 - role.gold });
});
afterEach(() => server.leave());

const offered = () => giftBagsOf(role).live.map(({ baseId }) => CTimeLimitGift.take(baseId)?.condition1);

it("offers what the moment asks for, and not the same again at once", async () => {
  const ask = () => player.ask("CSCheckLimitPage", "SCLimitPage", { limitPageId: MINE_TOOLS });
  expect((await ask()).show).toBe(1);
  player.send("CSCheckLimitPage", { limitPageId: MINE_TOOLS });
  const hero = { type: 2, dgId: MERCHANT };
  const { limitPage, show } = await player.ask("CSCheckCreatHeroLimit", "SCLimitPage", hero);
  // A second offer doesn't open by itself so soon after the first.
  expect(show).toBe(0);
  expect(CTimeLimitGift.take(limitPage[0]?.baseId)?.giftName).toBe("經商禮包");
  expect(offered()).toEqual([Moment.mineTools, Moment.opened, Moment.heroSkill]);
  now += 7 * HOUR_MS;
  await ask();
  expect(offered()).toEqual([Moment.opened, Moment.mineTools]);
  await player.ask("CSCheckBuildingLimit", "SCLimitPage", { buildingId: MILL });
  expect(offered()).toContain(Moment.guildPlans);
});

it("sells a bag as often as its row allows, and for nothing less than its price", async () => {
  const [bag] = (await player.ask("CSCheckLimitPage", "SCLimitPage", { limitPageId: MINE_TOOLS })).limitPage;
  const row = CTimeLimitGift.take(bag?.baseId);
  const before = role.bag.count(HAMMER);
  const buy = async () => (await player.ask("CSBuyLimitPage", "SCBuyLimitPage", { id: bag?.id })).resultCode;
  role.change({ gold: -role.gold });
  const results = [await buy()];
  role.change({ gold: 1000 });
  for (let i = 0; i <= (row?.triesLimit ?? 0); i++) results.push(await buy());
  expect(results).toEqual([2, 1, 1, 1, 2]);
  expect([role.bag.count(HAMMER) - before, role.bag.count(GOLD)]).toEqual([36, 1000 - 3 * 90]);
});
