import { beforeAll, expect, it } from "vitest";
import { deeds, deedsOf } from "../standin/game/deeds";
import { estateOf } from "../standin/game/Estate";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToTown } from "./town";

const [MILL, KILN, WINERY] = [1, 7, 11];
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

it("merges all buildings of a kind at once, on the page about their neighbours", async () => {
  const mills = () => estateOf(role).ofKind(MILL).length;
  const before = mills();
  expect(before).toBeGreaterThan(1);
  await client.open("BuildInfoView");
  await client.tap("BuildInfoView", "tab1");
  await client.tap("BuildInfoView", "halo/btn_onekeyUp");
  await expect.poll(mills).toBe(1);
  expect(deedsOf(role).get(deeds.merge)).toBe(before - 1);
  await client.close("BuildInfoView");
  await client.open("MainSceneBuildUI");
});

it("hires for a kind of business and raises its greatest shop", async () => {
  const estate = estateOf(role);
  const levels = () => Math.max(...estate.ofKind(MILL).map(({ level }) => level));
  const before = levels();
  await client.tap("MainSceneBuildUI", `group_build/${MILL - 1}`);
  const price = () =>
    client.page.evaluate(() => viewOf("BuildView").parts.btn_zhaomu.parts.cost.getNeedCount() ?? 0);
  await client.shows("BuildView");
  const forOne = await price();
  await client.tap("BuildView", "btn_Multiple");
  await expect.poll(price).toBeGreaterThan(9 * forOne);
  await client.tap("BuildView", "btn_zhaomu");
  await expect.poll(() => estate.work(MILL).workers).toBe(10);
  await client.doubleTap("BuildView", "btn_up");
  await expect.poll(() => client.textOf("BuildView", "txt_person")).toMatch(/^10\//);
  expect(levels()).toBe(before + 1);

  // Fewer than ten can still be hired.
  const places = estate.data(MILL).maxGuyNum ?? 0;
  estate.work(MILL).workers = places - 3;
  estate.updateIncome();
  await expect.poll(() => client.textOf("BuildView", "txt_person")).toBe(`${places - 3}/${places}`);
  await client.tap("BuildView", "btn_zhaomu");
  await expect.poll(() => client.textOf("BuildView", "txt_person")).toBe(`${places}/${places}`);
  await client.close("BuildView");
  // The list closes when something else leads the player to a building.
  await client.page.evaluate(() => App.ViewMgr.cleanAndShowScene());
  await client.gone("MainSceneBuildUI");
});

it.each([
  [WINERY, "RoleUpLvlView"],
  [KILN, "PassMainView"],
] as const)(
  "shows what opens kind %i, which the player doesn't have yet, and leads to %s",
  async (kind, screen) => {
    await client.open("MainSceneBuildUI");
    await client.page.evaluate(
      (row) => viewOf("MainSceneBuildUI").parts.group_build.scrollToItem(row),
      kind - 1,
    );
    await client.tap("MainSceneBuildUI", `group_build/${kind - 1}`);
    await client.tap("BuildCreateView", "btn_goto");
    await client.shows(screen);
  },
);
