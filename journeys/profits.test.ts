import { beforeAll, expect, it } from "vitest";
import { NetMsg } from "../src/net/NetMsg";
import type { Component } from "../src/platform/kit/Component";
import type { TextField } from "../src/platform/text/TextField";
import { deeds, deedsOf } from "../standin/game/deeds";
import { type Estate, estateOf } from "../standin/game/Estate";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToBuilding, goToTown, inMapBar } from "./town";

const MINUTES = 60;
const MILL = 1;
const SCHOOL = 4;
/** The task to take what the estate has made. */
const TAKE_PROFIT = 104;

let client: Client;
let role: Role;
let estate: Estate;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 3 });
  estate = estateOf(role);
  Object.assign(estate, { quietUntil: Number.POSITIVE_INFINITY, troublemakers: [] });
  Object.assign(estate.work(MILL), { workers: 5, lastProfit: estate.seconds - 11 * MINUTES });
  await client.enter();
  await goToTown(client);
});

const takings = () => deedsOf(role).get(deeds.takeProfit) ?? 0;

it("lets the player take the silver that waits over a shop", async () => {
  await goToBuilding(client, MILL);
  const [x, y] = await inMapBar(client, "btn_profit");
  await client.page.mouse.dblclick(x, y);
  await expect.poll(takings).toBe(1);
  await client.frames(10);
  expect([takings(), client.times("CSGetBuildingProfit")]).toEqual([1, 1]);
});

it("shows how long a building still takes", async () => {
  const [school] = estate.ofKind(SCHOOL);
  Object.assign(school ?? {}, { endBuildTime: estate.seconds + 2 * MINUTES });
  const id = NetMsg.CSGetBuildingList;
  await client.page.evaluate((msg) => App.NetManager.sendMsg(msg, { roleId: App.roleData.id }), id);
  const clock = () =>
    client.page.evaluate(() => {
      const bars = App.LayerMgr.mainScene?.uiLayer.children as readonly Component<{ txt_time?: TextField }>[];
      return bars.find(({ parts }) => parts.txt_time?.isSeen)?.parts.txt_time?.text;
    });
  await expect.poll(clock).toMatch(/^00:01:/);
});

it("from the fifth grade on, collects by itself for a task that asks for it, once for each kind of business", async () => {
  const before = takings();
  role.change({ level: 1 });
  await client.page.waitForFunction(() => App.roleData.lvl === 5);
  await client.call("GuildNoGuildView");
  await client.page.evaluate((condition) => App.TaskUtil.jump(condition), TAKE_PROFIT);
  await expect.poll(takings).toBe(before + 1);
  expect(client.times("CSGetBuildingProfit")).toBe(2);
});

it("doesn't sell what all shops have made before its time", async () => {
  await client.tap("MainView", "MainBuildProfit/btn_profit");
  await client.tap("BuildTradeView", "btn_sell");
  await client.frames(10);
  expect(client.times("CSProfitTrade")).toBe(0);
  await client.close("BuildTradeView");
});

it("sells all of it once, however hasty the finger", async () => {
  const before = takings();
  estate.lastTrade -= 30 * MINUTES * 1000;
  await client.tap("MainView", "MainBuildProfit/btn_profit");
  await client.doubleTap("BuildTradeView", "btn_sell");
  await client.gone("BuildTradeView");
  expect(client.times("CSProfitTrade")).toBe(1);
  expect(takings()).toBeGreaterThan(before);
  await client.tap("MainView", "MainBuildProfit/btn_profit");
  await expect.poll(() => client.textOf("BuildTradeView", "txt_time")).toMatch(/^00:00:/);
});
