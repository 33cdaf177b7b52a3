import { afterAll, beforeAll, expect, it } from "vitest";
import { deeds, deedsOf } from "../standin/game/deeds";
import { estateOf } from "../standin/game/Estate";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const MINUTE_MS = 60_000;
/** The task to take what the estate has made. */
const TAKE_PROFIT = 104;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 5 });
  const estate = estateOf(role);
  for (const kind of estate.businesses) estate.work(kind).workers = 5;
  await client.enter();
});
afterAll(async () => {
  expect(client.errors).toEqual([]);
  await client.stop();
});

const sales = () => deedsOf(role).get(deeds.takeProfit) ?? 0;

it("leads from a task to what the businesses have made, which isn't sold before its time", async () => {
  await client.page.evaluate((condition) => App.TaskUtil.jump(condition), TAKE_PROFIT);
  await client.tap("BuildTradeView", "btn_sell");
  await client.frames(10);
  expect(client.times("CSProfitTrade")).toBe(0);
  await client.close("BuildTradeView");
});

it("sells all of it once, however hasty the finger", async () => {
  const estate = estateOf(role);
  estate.lastTrade -= 30 * MINUTE_MS;
  await client.tap("MainView", "MainBuildProfit/btn_profit");
  const silver = role.silver;
  await client.doubleTap("BuildTradeView", "btn_sell");
  await client.gone("BuildTradeView");
  expect([sales(), role.silver > silver]).toEqual([1, true]);
  await client.tap("MainView", "MainBuildProfit/btn_profit");
  await expect.poll(() => client.textOf("BuildTradeView", "txt_time")).toMatch(/^00:00:/);
});
