import { beforeAll, expect, it } from "vitest";
import { type Factory, prisonOf } from "../standin/game/Prison";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const GOLD_DUST = 10007;
const FULL = 1000;

let client: Client;
let role: Role;
let factory: Factory;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  role.server.command(role, "worker 4");
  factory = prisonOf(role).factories[0] as Factory;
  factory.drawn -= 24 * 3600;
  await client.enter();
});

const gathered = () =>
  client.page.evaluate(() => viewOf("PrisonFactoryView").parts.comp_income.parts.txt_count.text);
const level = () => client.page.evaluate(() => viewOf("PrisonFactorySandView").parts.txt_lv.text);

it("the way to the cells leads past the factory, whose dust is taken once", async () => {
  await client.open("PrisonMainView");
  await client.tap("PrisonMainView", "btn_enter");
  await client.shows("PrisonCellView");
  await expect.poll(gathered).toBe(`${FULL}`);
  const before = role.bag.count(GOLD_DUST);
  await client.doubleTap("PrisonFactoryView", "comp_income/btn_get");
  await expect.poll(gathered).toBe("0");
  expect([client.times("CSreceiveProduct"), role.bag.count(GOLD_DUST) - before]).toEqual([1, FULL]);
});

it("workers go to work though the answer gets lost, and the factory grows by them", async () => {
  await client.tap("PrisonFactoryView", "frame/comp_stand/sceneFactory/factory_sand");
  await expect.poll(level).toBe("1級");
  await client.tap("PrisonFactorySandView", "btn_send");
  await client.tap("PrisonWorkerListView", "list/1");
  client.cutsAt = "SCreturnSendWorker";
  await client.tap("PrisonWorkerListView", "btn_send");
  await expect.poll(() => prisonOf(role).workers.length).toBe(3);

  const waiting = () => client.page.evaluate(() => viewOf("PrisonWorkerListView").parts.list.count);
  await expect.poll(waiting).toBe(3);
  await client.tap("PrisonWorkerListView", "btn_all");
  await client.tap("PrisonWorkerListView", "btn_send");
  await client.gone("PrisonWorkerListView");
  expect([prisonOf(role).workers, factory.level]).toEqual([[], 2]);
  await expect.poll(level).toBe("2級");
});

it("the way back into the yard leaves no cells behind", async () => {
  await client.tap("PrisonFactorySandView", "btn_prison");
  await client.gone("PrisonCellView");
  await client.shows("PrisonMainView");
});
