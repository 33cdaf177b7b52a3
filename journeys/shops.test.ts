import { beforeAll, expect, it } from "vitest";
import type { ShopExchagenView } from "../src/game/shops/ShopExchagenView";
import type { ShopPropItem } from "../src/game/shops/ShopPropItem";
import type { Component } from "../src/platform/kit/Component";
import type { List } from "../src/platform/kit/list/List";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const [GOLD, SCROLL] = [1002, 2101];
const [WAR_COIN, WAR_SHOP, ELIXIR] = [1017, 4, 2202];
const [SENATE_COIN, SKIN] = [1025, 8101];
const LUCKY_COIN = 3001;
/** Places in the list of exchange shops. */
const [GUILDS, FEASTS] = [2, 3];
const BAGS = "comp_stack/ShopGiftBagPanel/list_show";
const GOODS = "comp_stack/ShopPropPanel/list_show";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.level = 12;
  role.gold = 1000;
  await client.enter();
});

/** The price of each row of goods in view, how many are left, and the state. */
const goodsOf = (panel: "ShopMain" | "ShopExchagenView") =>
  client.page.evaluate((name) => {
    const view = viewOf(name);
    const page = "list" in view.parts ? null : (view.parts.comp_stack.children[0] as Component);
    const list = page ? (page.getChild("list_show") as List) : (view as ShopExchagenView).parts.list;
    return (list.rowsInView as ShopPropItem[]).map(
      ({ parts, pages }) => `${parts.btn_buy.title} ${parts.txt_des.text} ${pages.c1.selectedPage}`,
    );
  }, panel);

it("gives the free bag of the day once, and puts it behind the others", async () => {
  const { knowledge } = role;
  await client.tap("MainDownIconView", "btn_funei");
  await client.tapIcon("商店");
  await expect.poll(() => goodsOf("ShopMain")).toContain("0 每日限購:1 limited");
  await client.doubleTap("ShopMain", `${BAGS}/0/btn_free`);
  await client.seeGains();
  expect([client.times("CSBuyGoods"), role.knowledge - knowledge]).toEqual([1, 200]);
  expect((await goodsOf("ShopMain"))[0]).not.toMatch(/^0/);
});

it("shows after a lost connection what was bought, and that it was paid for once", async () => {
  const before = role.bag.count(SCROLL);
  await client.tap("ShopMain", "list_tab/0");
  await expect.poll(async () => (await goodsOf("ShopMain"))[0]).toBe("80 每日限購:10 limited");
  client.cutsAt = "SCBuyGoods";
  await client.tap("ShopMain", `${GOODS}/0/btn_buy`);
  await expect.poll(async () => (await goodsOf("ShopMain"))[0]).toBe("80 每日限購:9 limited");
  await client.gone("NetReConnectTip");
  expect([role.bag.count(SCROLL) - before, role.bag.count(GOLD)]).toEqual([1, 920]);
  await client.tap("ShopMain", "btn_back");
  await client.gone("ShopMain");
});

it("sells as many as the player chooses for what a war has brought", async () => {
  const before = role.bag.count(ELIXIR);
  role.bag.give([[WAR_COIN, 100]]);
  await client.open("ShopExchagenView", [WAR_SHOP]);
  await expect.poll(async () => (await goodsOf("ShopExchagenView"))[1]).toBe("40 每日限購:10 limited");
  await client.tap("ShopExchagenView", "list/8");
  await expect.poll(() => client.textOf("BagBuyView", "txt_name")).toMatch(/ x50$/);
  await client.close("BagBuyView");
  await client.tap("ShopExchagenView", "list/1");
  await client.tap("BagBuyView", "sliderComp/btn_right");
  await client.doubleTap("BagBuyView", "btn_use");
  // On a busy machine the second tap comes late, and asks about the goods beneath.
  await client.close("BagBuyView");
  await expect.poll(async () => (await goodsOf("ShopExchagenView"))[1]).toBe("40 每日限購:8 limited");
  expect([role.bag.count(ELIXIR) - before, role.bag.count(WAR_COIN)]).toEqual([2, 20]);

  await client.tap("ShopExchagenView", "list_tab/2");
  await expect.poll(() => goodsOf("ShopExchagenView")).toContain("50 2級公會解鎖 locked");
});

it("leads from the list of all shops to another one, but not to the guild's without a guild", async () => {
  const chosen = () => client.page.evaluate(() => viewOf("ShopDoExchangeView").parts.list.selectedIndex);
  await client.tap("ShopExchagenView", "btn_all");
  await client.doubleTap("ShopDoExchangeView", `list/${FEASTS}`);
  await client.gone("ShopDoExchangeView");
  await client.tap("ShopExchagenView", "btn_all");
  expect(await chosen()).toBe(FEASTS);
  await client.tap("ShopDoExchangeView", `list/${GUILDS}`);
  await expect.poll(chosen).toBe(FEASTS);
  await client.close("ShopDoExchangeView");
  await client.close("ShopExchagenView");
});

it("gives a skin for the senate's coins, once however hasty the finger, and none without enough coins", async () => {
  role.bag.give([[SENATE_COIN, 150]]);
  const before = role.bag.count(SKIN);
  await client.open("SenateShopView");
  await client.tap("SenateShopView", "list/0");
  await client.doubleTap("SenateExchangeSkinView", "btn_exchange");
  await client.seeGains();
  const limit = () => client.page.evaluate(() => viewOf("SenateExchangeSkinView").parts.txt_limitNum.text);
  expect(await limit()).toBe("4");
  const asked = client.times("CSBuyGoods");
  await client.tap("SenateExchangeSkinView", "btn_exchange");
  await client.frames(5);
  expect(client.times("CSBuyGoods")).toBe(asked);
  expect([role.bag.count(SKIN) - before, role.bag.count(SENATE_COIN)]).toEqual([1, 50]);
});

it("has a new day's goods, also for a player who has stayed overnight", async () => {
  await client.close("SenateExchangeSkinView");
  await client.close("SenateShopView");
  await client.open("ShopExchagenView", [WAR_SHOP]);
  await expect.poll(async () => (await goodsOf("ShopExchagenView"))[1]).toBe("40 每日限購:8 limited");
  role.server.command(role, "addServerTime 1 0 0");
  await expect.poll(async () => (await goodsOf("ShopExchagenView"))[1]).toBe("40 每日限購:10 limited");
  await client.close("ShopExchagenView");
  // The new day has elected a senator, too.
  await client.shows("SenateNewTiltleView");
  await client.close("SenateNewTiltleView");
});

it("hires a hero for lucky coins, once however hasty the finger", async () => {
  role.bag.give([[LUCKY_COIN, 1300 - role.bag.count(LUCKY_COIN)]]);
  await client.open("ShopExchangeLuckPanel");
  await client.tap("ShopExchangeLuckPanel", "list/0/comp_item");
  await client.shows("ServantIntroPanel");
  await client.tap("ServantIntroPanel", "btn_back");
  await client.gone("ServantIntroPanel");
  await client.doubleTap("ShopExchangeLuckPanel", "list/0/btn_buy");
  await expect.poll(() => role.bag.count(LUCKY_COIN)).toBe(100);
  await client.shows("ServantGetPanel");
  // Heroes who are here already come last.
  const lastOne = () =>
    client.page.evaluate(() => {
      const { list } = viewOf("ShopExchangeLuckPanel").parts;
      list.scrollToItem(list.count - 1);
      return list.rowsInView.at(-1)?.pages.who.selectedPage;
    });
  await expect.poll(lastOne).toBe("here");
});

it("hires nobody else before a new confidant is announced, however long that takes to load", async () => {
  await client.close("ServantGetPanel");
  role.bag.give([[LUCKY_COIN, 2000]]);
  let release = () => {};
  const released = new Promise<void>((go) => {
    release = go;
  });
  await client.page.route("**/ui/BosomFriend*", (route) => released.then(() => route.continue()));
  await client.tap("ShopExchangeLuckPanel", "btn_bosom");
  const asked = client.times("CSBuyGoods");
  const hired = () => client.times("CSBuyGoods") - asked;
  // Other panels may come meanwhile, even if they never arrive.
  await client.page.route("**/*KingBulletin*", () => {});
  await client.call("KingBulletinMainView");
  await client.tap("ShopExchangeLuckPanel", "list/0/btn_buy");
  await client.page.waitForFunction(() => App.ViewMgr.isComing("BosomGetPanel"));
  await client.tap("ShopExchangeLuckPanel", "list/0/btn_buy");
  await client.frames(5);
  expect(hired()).toBe(1);
  release();
  await client.shows("BosomGetPanel");
});
