import { beforeAll, expect, it } from "vitest";
import { DAY_MS } from "../src/platform/time/units";
import { badgesOf } from "../standin/game/badges";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const WEAVING = 60;
const SATIN = 2017;

let client: Client;
let role: Role;
let now = 20_000 * DAY_MS;

beforeAll(async () => {
  client = await Client.start({
    clock: () => now,
  });
  role = await client.role();
  role.change({ level: 12, gold: 1000 });
  role.server.command(role, "mansionId 11");
  for (const id of [3001, 3002, 3003]) role.server.command(role, `meet ${id}`);
  await client.enter();
  await client.open("WeaveRoomMainView");
});

/** Looms in use, all looms, and the rows that show. */
const room = () =>
  client.page.evaluate(() => {
    const { txt_value, list } = viewOf("WeaveRoomMainView").parts;
    return `${txt_value.text} ${list.count}`;
  });

it("somebody sits down at a loom, and another one is bought once", async () => {
  await expect.poll(room).toBe("0/1 2");
  await client.tap("WeaveRoomMainView", "list/0/btn_appoint");
  await client.doubleTap("WeaveAppointPanel", "list/0/btn_waeve");
  await client.gone("WeaveAppointPanel");
  await expect.poll(room).toBe("1/1 2");
  await client.tap("WeaveRoomMainView", "list/1/btn_buySolt");
  const { gold } = role;
  await client.doubleTap("WeaveRoomLockDialog", "btn_ok");
  await client.gone("WeaveRoomLockDialog");
  await expect.poll(room).toBe("1/2 3");
  expect([
    gold - role.gold,
    client.times("CSConfidantMoving"),
    client.times("CSUnlockBlackHouseSpace"),
  ]).toEqual([100, 1, 1]);
  // Too few confidants are free for another one to sit down, so there is no badge.
  expect(badgesOf(role).has(WEAVING)).toBe(false);
});

it("a player who comes back after an hour collects satin, and a confidant who leaves the loom is free", async () => {
  const waiting = () =>
    client.page.evaluate(() => viewOf("WeaveRoomMainView").parts.btn_getAll.parts.cost.title);
  expect(await waiting()).toBe("0");
  now += DAY_MS / 24;
  role.paidUntil = now;
  await client.page.evaluate(() => document.dispatchEvent(new Event("visibilitychange")));
  await expect.poll(waiting).not.toBe("0");
  const satin = role.bag.count(SATIN);
  await client.doubleTap("WeaveRoomMainView", "btn_getAll");
  await expect.poll(() => role.bag.count(SATIN)).toBeGreaterThan(satin);
  await client.tap("WeaveRoomMainView", "list/0/btn_click");
  await client.tap("WeaveTipsDialog", "btn_ok");
  await expect.poll(room).toBe("0/2 3");
  expect(await client.page.evaluate(() => App.BosomUtils.getNoWeaveAry().length)).toBe(3);
});
