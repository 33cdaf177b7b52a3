import { afterAll, beforeAll, expect, it } from "vitest";
import { estateOf } from "../standin/game/Estate";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToTown } from "./town";

const [MILL, KILN] = [1, 7];
const PLAN = 30001;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 8, silver: 100_000 });
  role.bag.give([[PLAN, 20]]);
  for (const mill of estateOf(role).ofKind(MILL)) mill.level = 1;
  await client.enter();
  await goToTown(client);
});
afterAll(async () => {
  expect(client.errors).toEqual([]);
  await client.stop();
});

it("merges all twins of a kind at once, beside what they do for their neighbours", async () => {
  const mills = () => estateOf(role).ofKind(MILL).length;
  expect(mills()).toBeGreaterThan(1);
  await client.open("BuildInfoView");
  await client.tap("BuildInfoView", "tab1");
  await client.tap("BuildInfoView", "halo/btn_onekeyUp");
  await expect.poll(mills).toBe(1);
  await client.close("BuildInfoView");
  await client.open("MainSceneBuildUI");
});

it("hires for a kind of business and raises its greatest shop", async () => {
  const estate = estateOf(role);
  const levels = () => Math.max(...estate.ofKind(MILL).map(({ level }) => level));
  const before = levels();
  await client.tap("MainSceneBuildUI", `group_build/${MILL - 1}`);
  await client.tap("BuildView", "btn_Multiple");
  await client.tap("BuildView", "btn_zhaomu");
  await expect.poll(() => estate.work(MILL).workers).toBe(10);
  await client.doubleTap("BuildView", "btn_up");
  await expect.poll(() => client.textOf("BuildView", "txt_person")).toMatch(/^10\//);
  expect(levels()).toBe(before + 1);
  await client.close("BuildView");
});

it("tells what opens a kind that the player doesn't have, and leads there", async () => {
  await client.page.evaluate(
    (row) => viewOf("MainSceneBuildUI").parts.group_build.scrollToItem(row),
    KILN - 1,
  );
  await client.tap("MainSceneBuildUI", `group_build/${KILN - 1}`);
  await client.tap("BuildCreateView", "btn_goto");
  await client.shows("PassMainView");
});
