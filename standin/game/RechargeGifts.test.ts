import { afterEach, beforeEach, expect, it } from "vitest";
import { DAY_MS } from "../../src/platform/time/units";
import { EsystemType } from "../../src/ui/open/EsystemType";
import type { GameServer } from "./GameServer";
import { onePlayer } from "./onePlayer";
import { giftsOf } from "./RechargeGifts";
import type { Role } from "./Role";
import type { TestClient } from "./TestClient";

const [FIRST, HONOUR, BAGS, DAILY, TOTAL, DAYS] = [1, 2, 3, 4, 5, 6];
const [GOLD_60, GOLD_1280, FUND, BAG_ONCE_A_DAY] = [1, 4, 35, 107];
const GUEST_EXPERIENCE = 1033;

let now: number;
let server: GameServer;
let player: TestClient;
let role: Role;

beforeEach(async () => {
  now = Date.UTC(2024, 9, 1);
  ({ server, player, role } = await onePlayer(() => now));
});
afterEach(() => server.leave());

const record = async (kind: number) => {
  const { resultList } = await player.ask("CSgetAllLimRechargeInfo", "SCLimRechargeResult");
  const { keyFlagValue = 0, limitedTimeReChargeIds = [] } =
    resultList.find(({ activityGroupId }) => activityGroupId === kind) ?? {};
  return { progress: keyFlagValue, states: limitedTimeReChargeIds.map(({ status }) => status).join("") };
};
const claim = async (singleTargetId: number, activityGroupId: number) => {
  const fields = { singleTargetId, activityGroupId };
  return (await player.ask("CSgetLimRechargeOneTarget", "SClimRechargeOneTargetResult", fields)).result === 1;
};

it("gives a gift for the first purchase on each of three days", async () => {
  expect([await record(FIRST), await claim(1, FIRST)]).toEqual([{ progress: 0, states: "222" }, false]);
  server.deliver(role, GOLD_60);
  expect(await record(FIRST)).toEqual({ progress: 60, states: "133" });
  expect([await claim(1, FIRST), await claim(1, FIRST), await claim(2, FIRST)]).toEqual([true, false, false]);
  now += DAY_MS;
  expect(await record(FIRST)).toEqual({ progress: 60, states: "413" });
});

it("closes on the day after the last gift for a first purchase was taken", async () => {
  server.deliver(role, GOLD_1280);
  now += 2 * DAY_MS;
  for (const gift of [1, 2, 3]) await claim(gift, FIRST);
  for (const gift of [4, 5, 6]) await claim(gift, HONOUR);
  expect(giftsOf(role).areFirstOpen).toBe(true);
  now += DAY_MS;
  const closed = player.next("SCfirstChargeStatus");
  player.send("CSSilver");
  expect((await closed).closeStatus).toBe(0);
});

it("a bag can be bought once a day, and counts as much as gold for its price: today, this week, and for the number of days", async () => {
  const fields = { moduleId: EsystemType.Limit_Recharge, key: BAG_ONCE_A_DAY };
  const buy = () => player.ask("CSrecharge2Module", "SCLimRechargeResult", fields);
  await buy();
  await buy();
  const { progress, states } = await record(DAILY);
  expect([progress, states, role.bag.count(GUEST_EXPERIENCE)]).toEqual([1280, "11112", 1280]);
  expect((await record(BAGS)).states).toBe("1222224222222");
  now += DAY_MS;
  await buy();
  expect(await record(DAILY)).toMatchObject({ progress: 1280 });
  expect([await record(TOTAL), await record(DAYS)]).toMatchObject([{ progress: 2560 }, { progress: 2 }]);
  now += 7 * DAY_MS;
  expect([await record(TOTAL), await record(DAYS)]).toMatchObject([{ progress: 0 }, { progress: 0 }]);
});

it("tells at once what a purchase counts for, whatever it was", async () => {
  const told = player.next("SCLimRechargeResult");
  server.deliver(role, FUND);
  expect((await told).resultList.map(({ keyFlagValue }) => keyFlagValue)).toEqual([680, 680, 0, 680, 680, 1]);
});
