import { beforeAll, expect, it } from "vitest";
import { shareOf } from "../standin/game/GuildShare";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const BUILD_A_GUILD = 1045;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: 12, gold: 2000, silver: 500_000 });
  for (const order of ["guild", `taskto ${BUILD_A_GUILD}`]) role.server.command(role, order);
  await client.enter();
});

/** The strikes of the second kind of construction: which are still free. */
const strikes = () =>
  client.page.evaluate(() => {
    const view = viewOf("GuildBuildView");
    const row = view.parts.list.rowAt(1);
    if (!row) return [];
    const { mark_1, mark_2, mark_3 } = row.parts;
    return [mark_1, mark_2, mark_3].map(({ pages }) => pages.c1.selectedPage);
  });
const taskIsDone = () => client.page.evaluate(() => App.TaskUtil.getServMainTaskData()?.curValue === 1);

it("a task leads to the guild's yard, and building there fulfils it", async () => {
  await client.tap("MainView", "mainTask/com_task1");
  await client.tap("GuildMainView", "btn_build");
  expect(await taskIsDone()).toBe(false);
  await client.doubleTap("GuildBuildView", "list/1/btn_build");
  await expect.poll(strikes).toEqual(["free", "free", "used"]);
  expect(client.times("CSConstructGang")).toBe(1);
  await expect.poll(taskIsDone).toBe(true);

  client.cutsAt = "SCGangConstructDate";
  await client.tap("GuildBuildView", "list/1/btn_build");
  await expect.poll(strikes).toEqual(["free", "used", "used"]);
});

it("a chest opens once for each member when all have built enough", async () => {
  await client.tap("GuildBuildView", "list/2/btn_build");
  await client.tap("GuildBuildView", "list/3/btn_build");
  await client.page.waitForFunction(() => {
    const view = viewOf("GuildBuildView");
    return view.parts.comp_boxes.parts.btnBox0.pages.state.selectedPage === "ready";
  });
  await client.doubleTap("GuildBuildView", "comp_boxes/btnBox0");
  await client.tap("AwardView", "titleLoad");
  await client.gone("AwardView");
  expect([client.times("CSReceivedGangConstructReward"), [...shareOf(role).claimed]]).toEqual([1, [150]]);
  await client.tap("GuildBuildView", "btn_back");
});

it("the side business goes on by itself while there is energy", async () => {
  const energy = () =>
    client.page.evaluate(() => {
      const { txt_spirit, txt_time } = viewOf("GuildJobView").parts;
      return txt_time.visible ? "tired" : txt_spirit.text;
    });
  shareOf(role).energy = 4;
  await client.tap("GuildMainView", "frame/scene_guild/pane/comp_yard/btn_fuye");
  await expect.poll(energy).toBe("4/60");
  client.cutsAt = "SCManagement";
  await client.tap("GuildJobView", "btn_work");
  await expect.poll(energy).toBe("3/60");

  await client.tap("GuildJobView", "btn_onekey");
  expect(client.times("CSManagement")).toBe(1);
  const { silver } = role;
  await client.tap("GuildJobView", "btn_work");
  await expect.poll(energy).toBe("tired");
  expect([client.times("CSManagement"), role.silver > silver]).toEqual([4, true]);
  await client.tap("GuildJobView", "btn_back");
});

it("a hero takes a seat in the hall, and leaves it to another one", async () => {
  const seated = () => client.page.evaluate(() => App.GuildUtils.Model.myGuestInyst);
  await client.tap("GuildMainView", "frame/scene_guild/pane/comp_yard/btn_yishiting");
  for (const [card, hero] of [
    [1, 2004],
    [0, 2001],
  ]) {
    await client.tap("GuildYishitingView", "btn_appoint");
    await client.tap("GuildAppointView", `list/${card}`);
    await client.doubleTap("GuildAppointView", "btn_appoint");
    await client.gone("GuildAppointView");
    await expect.poll(seated).toBe(hero);
  }
  expect(client.times("CSReplaceDg")).toBe(2);
});
