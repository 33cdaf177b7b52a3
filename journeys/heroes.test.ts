import { beforeAll, expect, it } from "vitest";
import type { TextField } from "../src/platform/text/TextField";
import { heroesOf } from "../standin/game/Heroes";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const SCHOLAR = 2001;
const NEW_HERO = 2012;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  await client.enter();
  role = await client.role();
  await client.page.evaluate(() => {
    App.SysOpenMgr.checkIsOpen = () => ({ val: true });
  });
});

const list = () =>
  client.page.evaluate(() => {
    const { txt_count, list_hero } = viewOf("ServantMainView").parts;
    return [txt_count.text.replace(/\[.*?\]/g, ""), list_hero.count];
  });

it("lists heroes by job behind the tab of the bar, which stays", async () => {
  await client.tap("MainDownIconView", "btn_hero");
  await client.shows("ServantMainView");
  const [count, rows] = await list();
  expect(count).toBe("英雄數量：2");
  await client.tap("ServantMainView", "btn_scholar");
  const [scholars, fewer] = await list();
  expect(scholars).toBe("英雄數量：1");
  expect(fewer).toBeLessThan(rows as number);
  await client.tap("ServantMainView", "btn_all");
  await client.tap("ServantMainView", "btn_back");
  await client.gone("ServantMainView");
  await client.tap("MainDownIconView", "btn_hero");
  await client.shows("ServantMainView");
});

it("shows the guide the first hero in his place, also after the player has scrolled him away", async () => {
  const places = await client.page.evaluate(() => {
    const view = viewOf("ServantMainView");
    const place = () => view.getHeroItemByIndex(0)?.rectToStage().y;
    const first = place();
    view.parts.list_hero.scrollPane.scrollTo(0, 200);
    return [first, place()];
  });
  expect(places[1]).toBe(places[0]);
});

it("introduces missing heroes one after the other, and announces a new one", async () => {
  await client.tap("ServantMainView", "list_hero/2/list/0");
  await client.shows("ServantIntroPanel");
  const name = () =>
    client.page.evaluate(
      () => (App.ViewMgr.getView("ServantIntroPanel") as unknown as { title: TextField }).title.text,
    );
  const first = await name();
  await client.tap("ServantIntroPanel", "btn_right");
  expect(await name()).not.toBe(first);
  await client.drag("ServantIntroPanel", "comp_swipe", 60, 0);
  expect(await name()).toBe(first);
  await client.tap("ServantIntroPanel", "list/0/list/0");

  heroesOf(role).grant(NEW_HERO);
  await client.shows("ServantGetPanel");
  await client.dismiss("ServantGetPanel", "comp_name");
  await client.tap("ServantIntroPanel", "btn_back");
  await client.shows("ServantMainView");
  expect((await list())[0]).toBe("英雄數量：3");
});

it("gives a book to the hero whom the player chooses, once, and counts the power up", async () => {
  const hero = heroesOf(role).find(SCHOLAR);
  const { makeMoney: before = 0, addMmInItem = 0 } = hero ?? {};
  await client.tap("ServantMainView", "btn_item");
  await client.tap("ServantUseItemPanel", "list/1/btn_use");
  await client.doubleTap("BagSelectView", "list/0/btn_use");
  await client.shows("ServantPowerChangedTips");
  expect(client.times("CSUseItem")).toBe(1);
  expect((hero?.makeMoney ?? 0) - before).toBe((hero?.addMmInItem ?? 0) - addMmInItem);
  expect(hero?.makeMoney).toBeGreaterThan(before);
  await client.gone("ServantPowerChangedTips");
});
