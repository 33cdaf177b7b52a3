import { beforeAll, expect, it } from "vitest";
import { numbersIn } from "../src/data/lists";
import { CIdentityTask } from "../src/data/tables";
import { estateOf } from "../standin/game/Estate";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { follow, type Hint, nextHint } from "./finger";
import { goToTown } from "./town";

/** Missions that ask for an income. */
const [FIRST_MISSION, RICHER] = [11, 31];
/** This kind earns the most. */
const BEST_SHOP = 10;
const HOUR = 3600;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  const estate = estateOf(role);
  for (const shop of estate.ofKind(BEST_SHOP)) shop.endBuildTime = estate.seconds + HOUR;
  await client.enter();
  await client.page.evaluate(() => Object.assign(App.NetManager.times, { pauses: [0, 0, 0] }));
});

/** The two flags once they hang, the missions, and whether the day's reward waits. */
const way = () =>
  client.page.evaluate(() => {
    const { parts } = viewOf("RoleUpLvlView");
    const { comp_now, comp_next, list, btn_box } = parts;
    return [
      ...[comp_now, comp_next].map((flag) => (flag.y > 0 ? flag.parts.txt_title.text : "")),
      ...[0, 1].map((index) => list.rowAt(index)?.pages.state.selectedPage),
      btn_box.visible ? "full" : "empty",
    ].join(" ");
  });

it("doesn't ask for a grade before its missions are done, and leads to them", async () => {
  await client.tap("MainView", "MainBuildIcon/btn_chengbao");
  await client.shows("RoleUpLvlView");
  await expect.poll(way).toBe("布衣 行販 doing done empty");
  await client.tap("RoleUpLvlView", "btn_up");
  await client.tap("RoleUpLvlView", "list/0/btn_go");
  await client.gone("RoleUpLvlView");
  // A hand points at the shop that earns most, even if it is still being built: then the first tap completes it.
  for (const isBuilt of [false, true]) {
    await client.page.waitForFunction((wanted) => App.guideView?.build?.building === !wanted, isBuilt);
    await expect.poll(async () => (await nextHint(client))?.why).toBe("step 1004");
    await client.settled();
    for (const shop of estateOf(role).ofKind(BEST_SHOP)) shop.endBuildTime = 0;
    await follow(client, (await nextHint(client)) as Hint);
  }
  await client.shows("BuildInfoView");
  await client.close("BuildInfoView");
  expect(client.times("CSUpgradeLevel")).toBe(0);
});

it("rises once, however hasty the player is, and tells what has become better", async () => {
  const [income = 0] = numbersIn(CIdentityTask.take(FIRST_MISSION)?.param);
  role.change({ moneySpeed: income });
  await client.tap("MainView", "MainBuildIcon/btn_chengbao");
  await expect.poll(way).toBe("布衣 行販 done done empty");
  const before = role.gold;
  await client.doubleTap("RoleUpLvlView", "btn_up");
  await client.shows("RoleUpLvlSucceedView2");
  expect([role.level, role.gold - before, client.times("CSUpgradeLevel")]).toEqual([2, 100, 1]);
  await client.gone("RoleUpLvlView");
});

it("pays a day's reward once, even if the connection is lost, and the next day's to a player who stays overnight", async () => {
  await client.close("RoleUpLvlSucceedView2");
  await client.tap("MainView", "MainBuildIcon/btn_chengbao");
  await expect.poll(way).toBe("行販 坐商 doing doing full");
  const before = role.gold;
  client.cutsAt = "SCGetDailyReward";
  await client.tap("RoleUpLvlView", "btn_box");
  await expect.poll(way).toBe("行販 坐商 doing doing empty");
  expect([role.gold - before, client.times("CSGetDailyReward")]).toEqual([15, 1]);
  role.server.command(role, "addServerTime 1 0 0");
  // Pays the income of that day, as the server does for players who are online.
  role.earn();
  await expect.poll(way).toBe("行販 坐商 doing doing full");
  await client.tap("RoleUpLvlView", "btn_box");
  await client.seeGains();
});

it("leads from a mission to the heroes who have to be trained, and shows further grades after a swipe", async () => {
  const [income = 0] = numbersIn(CIdentityTask.take(RICHER)?.param);
  Object.assign(role, { level: 3, moneySpeed: income });
  role.session?.drop();
  await expect.poll(way).toBe("坐商 掌櫃 doing doing empty");
  await client.tap("RoleUpLvlView", "list/1/btn_go");
  await client.shows("ServantMainView");
  await goToTown(client);
  await client.tap("MainView", "MainBuildIcon/btn_chengbao");
  await client.tap("RoleUpLvlView", "btn_preview");
  await client.drag("RoleUpLvlView", "list_preview", -400, 0);
  await expect.poll(way).toBe("掌櫃 東家 doing doing empty");
});
