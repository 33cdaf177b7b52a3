import { beforeAll, expect, it } from "vitest";
import type { PanelName } from "../src/core/registry/PanelResCfg";
import { huntOf } from "../standin/game/Hunting";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const HUNT = "HuntBattlePanel";
const LONG_MS = 30_000;
/** How long each file takes on a slow connection. */
const LATE_MS = 1500;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12 });
  role.server.command(role, "addheroes");
  role.server.command(role, "hunt 30");
  await client.enter();
});

/** Taps beside a popup until it closes: it ignores the first taps, so that it is seen. */
async function tapBeside(popup: PanelName): Promise<void> {
  while ((await client.showing()).includes(popup)) {
    await client.page.mouse.click(375, 40);
    await client.frames(5);
  }
}

it("a battle stays until its spoils have been seen, however late they come", async () => {
  role.server.command(role, "beast 5");
  await client.open("WorldBossMainView");
  await client.tap("WorldBossMainView", "btn_state");
  await client.tap("HuntScenePanel", "btn_scane_1");
  await client.shows(HUNT);
  await client.page.route("**/*", async (route) => {
    await new Promise((resolve) => setTimeout(resolve, LATE_MS));
    await route.continue();
  });
  huntOf(role).hitPoints = 1;
  await client.tap(HUNT, "btn_battle");
  await client.shows("AwardView");
  await client.page.unrouteAll({ behavior: "wait" });
  expect(await client.showing()).toContain(HUNT);
  await client.dismiss("AwardView", "titleLoad");
  await client.dismiss("HuntBoxEffectPanel", "opened");
  await client.shows("HuntBoxRewardPanel");
  await tapBeside("HuntBoxRewardPanel");
  await client.gone(HUNT);
  await client.open("HuntBoxPanel");
  await client.doubleTap("HuntBoxPanel", "list_show/0/btn_box");
  await client.shows("HuntBoxRewardPanel");
  await tapBeside("HuntBoxRewardPanel");
  for (const panel of ["HuntBoxPanel", "HuntScenePanel", "WorldBossMainView"] as const)
    await client.close(panel);
});

it(
  "in auto mode one beast follows the other, until the country is cleared and its box has been seen",
  async () => {
    role.server.command(role, "beast 4");
    const hunt = huntOf(role);
    const weaken = setInterval(() => {
      hunt.hitPoints = Math.min(hunt.hitPoints, 1);
    }, 20);
    await client.open("WorldBossMainView");
    await client.tap("WorldBossMainView", "btn_state");
    await client.tap("HuntScenePanel", "btn_scane_1");
    // Auto mode goes on after a lost answer.
    client.cutsAt = "SCActtackBoss";
    await client.tap(HUNT, "btn_auto");
    await expect.poll(() => hunt.target.id, { timeout: LONG_MS }).toBe(6);
    clearInterval(weaken);
    await client.shows("AwardView");
    await client.dismiss("AwardView", "titleLoad");
    await client.shows("HuntBoxEffectPanel");
    await client.dismiss("HuntBoxEffectPanel", "opened");
    await client.shows("HuntBoxRewardPanel");
    await tapBeside("HuntBoxRewardPanel");
    await client.gone(HUNT);
    await client.tap("HuntScenePanel", "btn_scane_2");
    await client.shows(HUNT);
  },
  2 * LONG_MS,
);

it("a country that was cleared while the connection was lost opens the next one", async () => {
  role.server.command(role, "beast 10");
  huntOf(role).hitPoints = 1;
  client.cutsAt = "SCActtackBoss";
  await client.tap(HUNT, "btn_battle");
  await client.gone(HUNT);
  await client.tap("HuntScenePanel", "btn_scane_3");
  await client.shows(HUNT);
});
