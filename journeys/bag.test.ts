import { beforeAll, expect, it } from "vitest";
import type { PanelName } from "../src/core/registry/PanelResCfg";
import type { BagCompView } from "../src/game/bag/BagCompView";
import type { Display } from "../src/platform/display/Display";
import type { Component } from "../src/platform/kit/Component";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const KNOWLEDGE_SCROLL = 2001;
const KNOWLEDGE = 1003;
const HERO_BOOK = 2104;
/** A card, and the shred of which thirty make one card. */
const [CARD, SHRED] = [202009, 212009];
const STAMINA_PILL = 2012;
const STAMINA_GOODS = 102;
const GOLD = 1002;
const SMALL_POPUP = 2;

let client: Client;
let role: Role;
/** What the client sent, as "name values". */
const sent: string[] = [];

beforeAll(async () => {
  client = await Client.start({
    watch({ from, name, message }) {
      if (from === "client") sent.push(`${name} ${Object.values(message)}`);
    },
  });
  await client.enter();
  role = await client.role();
  await client.open("BagMainPanel");
});

const countOf = (itemId: number) => client.page.evaluate((id) => App.BagUtils.getCountById(id), itemId);

async function tapItem(itemId: number): Promise<void> {
  const index = await client.page.evaluate(
    (wanted) => App.BagUtils.getBagList().findIndex(({ id }) => id === wanted),
    itemId,
  );
  await client.tap("BagMainPanel", `bagList/${index}`);
  await client.shows("BagDetailView");
}

/** Closes a popup and waits until it lets touches through. */
async function dismiss(panel: PanelName): Promise<void> {
  await client.close(panel);
  await client.gone(panel);
}

const awardsShown = () =>
  client.page.evaluate(() => {
    const view = App.ViewMgr.getView("AwardView");
    return view?.parts.list.count ?? 0;
  });

/** The tooltip stands above all panels. */
const tooltipShows = () =>
  client.page.evaluate(() =>
    (App.LayerMgr.topLayer.parent as Display).children.some(
      (child) => "btn_get" in ((child as Component).parts ?? {}),
    ),
  );

it("opens scrolls from the bag and shows all that comes in one popup", async () => {
  const before = await countOf(KNOWLEDGE);
  await tapItem(KNOWLEDGE_SCROLL);
  await client.tap("BagDetailView", "sliderComp/btn_right");
  await client.doubleTap("BagDetailView", "btn_use");
  await client.shows("AwardView");
  expect([await countOf(KNOWLEDGE_SCROLL), await countOf(KNOWLEDGE)]).toEqual([18, before + 2000]);

  role.bag.reward([[10101, 1]]);
  await expect.poll(awardsShown).toBe(2);
  await client.tap("AwardView", "list/0");
  expect(await tooltipShows()).toBe(true);
  // The next tap closes both the tooltip and the popup.
  await client.tap("AwardView", "list/0");
  expect(await tooltipShows()).toBe(false);
  await expect.poll(awardsShown).toBe(0);
});

it("shows small rewards one after the other", async () => {
  const firstCount = () =>
    client.page.evaluate(() => {
      const view = App.ViewMgr.getView("RewardSmallPanel");
      return view?.parts.list_reward.rowAt(0)?.parts.num.text;
    });
  for (const count of [3, 4]) role.bag.reward([[KNOWLEDGE_SCROLL, count]], SMALL_POPUP);
  for (const text of ["x3", "x4"]) {
    await expect.poll(firstCount).toBe(text);
    await client.close("RewardSmallPanel");
  }
  await client.gone("RewardSmallPanel");
});

it("crafts as many as there is material for, and leads to more", async () => {
  role.bag.give([[SHRED, 31 - role.bag.count(SHRED)]]);
  const cards = role.bag.count(CARD);
  await client.tap("BagMainPanel", "btn_comp");
  await client.tap("BagMainPanel", "compView/compList/5");
  await client.tap("BagMainPanel", "compView/btn_use");
  await client.shows("AwardView");
  expect(sent).toContain(`CSItemMix ${CARD},1`);
  expect([await countOf(CARD), await countOf(SHRED)]).toEqual([cards + 1, 1]);
  await dismiss("AwardView");
  await client.tap("BagMainPanel", "compView/btn_use");
  await client.shows("BagGetAccess");
  await dismiss("BagGetAccess");
  const material = () =>
    client.page.evaluate(() => {
      const tab = App.ViewMgr.viewClzObj("BagMainPanel")?.contentPane?.getChild("compView") as BagCompView;
      return tab.parts.itemCailiao.parts.num.text;
    });
  expect(await material()).toBe("1/30");
  role.bag.give([[SHRED, 30]]);
  await expect.poll(material).toBe("31/30");
  await client.tap("BagMainPanel", "btn_items");
});

it("buys as many as the player chooses, at the price that is shown", async () => {
  await client.page.evaluate(
    ([itemId, goodsId]) => {
      const goods = { goodsId, leftBuyTime: 10 };
      App.ViewMgr.bringPanel("BagBuyView", [App.BagUtils.createDto(itemId), goods]);
    },
    [STAMINA_PILL, STAMINA_GOODS] as const,
  );
  const tap = (child: string) => client.tap("BagBuyView", child);
  // 4 × 30 is more than the player has.
  for (let i = 0; i < 3; i++) await tap("sliderComp/btn_right");
  await tap("btn_use");
  for (let i = 0; i < 2; i++) await tap("sliderComp/btn_left");
  await client.doubleTap("BagBuyView", "btn_use");
  await client.gone("BagBuyView");
  expect(client.times("CSBuyGoods")).toBe(1);
  await expect.poll(() => countOf(STAMINA_PILL)).toBe(22);
  expect(await countOf(GOLD)).toBe(40);
});

it("gives a book to the hero whom the player chooses", async () => {
  await client.page.evaluate(() => {
    const hero = { ID: 2003, makeMoney: 12_345, Config: { head: "hero_2003", guestName: "魯巧兒" } };
    App.ServantUtil.ActServantList = (job) => (job === 3 ? [hero as never] : []);
  });
  await tapItem(HERO_BOOK);
  await client.tap("BagDetailView", "btn_use");
  await client.tap("BagSelectView", "list/0/btn_use");
  await expect.poll(() => sent).toContainEqual(expect.stringMatching(/^CSUseItem \d+,1,2003$/));
  await client.gone("BagSelectView");
  await client.gone("BagDetailView");
});
