import { beforeAll, expect, it } from "vitest";
import type { LimitRewardView } from "../src/game/offers/LimitRewardView";
import type { Role } from "../standin/game/Role";
import { effortsOf } from "../standin/game/TimedRewards";
import { Client } from "./Client";

const TARGETS = "comp_content/LimitRewardView";
const [GOLD, TOKEN, HAMMER] = [1002, 1035, 3115];

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start({ shell: { userId: "77" } });
  role = await client.role();
  Object.assign(role, { level: 9, gold: 500 });
  await client.enter();
});

const command = (text: string) => role.server.command(role, text);

/** The states of the first targets that show. */
const targets = () =>
  client.page.evaluate(() => {
    const hub = App.ViewMgr.getView("LimitRewardMainView");
    const page = hub?.parts.comp_content.children[0] as LimitRewardView | undefined;
    const rows = page?.parts.list.rowsInView ?? [];
    return rows
      .slice(0, 3)
      .map(({ pages }) => pages.state.selectedPage)
      .join(" ");
  });

it("rewards what was done in a round, once however hasty the finger, and leads to the rest", async () => {
  command("efforts 4");
  await client.open("LimitRewardMainView", [2, 1]);
  await expect.poll(targets).toBe("complete complete doing");
  await client.doubleTap("LimitRewardMainView", `${TARGETS}/list/0/btn_get`);
  await client.seeGains();
  await expect.poll(targets).toBe("complete doing doing");
  expect(client.times("CSgetRewardOneTarget")).toBe(1);

  client.cutsAt = "SConeTargetResult";
  await client.tap("LimitRewardMainView", `${TARGETS}/list/0/btn_get`);
  // The server tells all anew, and the first group shows.
  await expect.poll(targets).toBe("doing doing doing");
  await client.tap("LimitRewardMainView", `${TARGETS}/list_group/1`);
  await expect.poll(targets).toBe("doing doing doing");
  await client.tap("LimitRewardMainView", `${TARGETS}/list/0/btn_go`);
  await client.gone("LimitRewardMainView");
  expect(effortsOf(role).group(2).alreadyReceivedList).toEqual([201, 202]);
  await client.shows("OrderMainView");
  await client.close("OrderMainView");
});

it("shows the next round when the current one ends", async () => {
  const timeLeft = () =>
    client.page.evaluate(() => {
      const hub = App.ViewMgr.getView("LimitRewardMainView");
      const page = hub?.parts.comp_content.children[0] as LimitRewardView | undefined;
      return page?.parts.txt_time.text;
    });
  command("endround 60");
  await client.open("LimitRewardMainView", [2]);
  await expect.poll(timeLeft).toMatch(/^進行中:00:/);
  command("addServerTime 0 0 1");
  await expect.poll(timeLeft).toMatch(/^進行中:158:/);
  await client.close("LimitRewardMainView");
});

/** The names of the bags, and the state of the one that shows. */
const bags = () =>
  client.page.evaluate(() => {
    const view = App.ViewMgr.getView("LimitTimeGBMainView");
    const names = view?.parts.list_tab.children.map((tab) => tab.title) ?? [];
    return [...names, view?.pages.c1.selectedPage].join(" ");
  });

it("sells a bag for gold until it is sold out, and one for money that the operator confirms", async () => {
  command("giftbag 6");
  await client.shows("LimitTimeGBMainView");
  await expect.poll(bags).toBe("開山禮包 初逢禮包 onSale");
  // The tabs stand out of the window, but a tap on them doesn't close it.
  await client.tap("LimitTimeGBMainView", "list_tab/1");
  await client.tap("LimitTimeGBMainView", "list_tab/0");
  const [gold, hammers] = [role.bag.count(GOLD), role.bag.count(HAMMER)];
  await client.doubleTap("LimitTimeGBMainView", "btn_buy");
  await client.seeGains();
  await client.tap("LimitTimeGBMainView", "btn_buy");
  await client.seeGains();
  await client.tap("LimitTimeGBMainView", "btn_buy");
  await client.seeGains();
  expect([role.bag.count(GOLD), role.bag.count(HAMMER)]).toEqual([gold - 3 * 90, hammers + 3 * 12]);
  await expect.poll(bags).toBe("初逢禮包 onSale");

  role.server.payments.confirmations = 2;
  await client.tap("LimitTimeGBMainView", "btn_buy");
  await client.seeGains();
  await client.gone("LimitTimeGBMainView");
  expect(client.times("CSBuyLimitPage")).toBe(3);
  // The hero of that bag has come at once.
  await client.shows("ServantGetPanel");
  await client.close("ServantGetPanel");
});

it("has an icon with the time that is left, as long as there is a bag", async () => {
  command("giftbag 13");
  await client.tap("MainDownIconView", "btn_funei");
  await client.tapIcon("限時禮包");
  await expect.poll(bags).toBe("行囊禮包 onSale");
});

it("rewards a player who earns much", async () => {
  const before = role.bag.count(TOKEN);
  command("income 20000");
  await client.open("LimitRewardMainView", [4]);
  await client.doubleTap("LimitRewardMainView", "comp_content/TenMillionPanel/list/0/btn_get");
  await expect.poll(() => role.bag.count(TOKEN) - before).toBe(1);
});
