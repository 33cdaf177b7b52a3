import { beforeAll, expect, it } from "vitest";
import { confidantsOf } from "../standin/game/Confidants";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const TEN_FROM = 8;
const [LIN, SU] = [3001, 3002];
const [TUNE, INK, RAINCOAT, PURSE] = [2005, 2006, 80101, 10001];
const HOME = "BosomFosterPanel";
const WARDROBE = "BosomSkinPanel";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.change({ level: TEN_FROM - role.level });
  for (const id of [LIN, SU]) confidantsOf(role).meet(id);
  await client.enter();
  await client.open("BosomMain");
  await client.tap("BosomMain", "list_show/0/list_item/0");
  await client.shows(HOME);
});

const lin = () => confidantsOf(role).find(LIN) ?? expect.fail("she is gone");
const home = () =>
  client.page.evaluate(() => {
    const { txt_friendship, txt_charm, frame } = viewOf("BosomFosterPanel").parts;
    return [frame.parts.Btn_Title.title, txt_friendship.text, txt_charm.text];
  });
const worth = () => [`${lin().fovar}`, `${lin().charm}`];

it("gives once for a double tap, ten at a time as far as there are ten, and leads to where there is more", async () => {
  role.bag.give([[TUNE, 4 - role.bag.count(TUNE)]]);
  await client.tap(HOME, "list_gift/2");
  await client.doubleTap(HOME, "btn_give");
  await expect.poll(home).toEqual(["林婉清", "25", "10"]);
  expect([client.times("CSGiveGift"), role.bag.count(TUNE)]).toEqual([1, 3]);
  await client.tap(HOME, "check_ten");
  await client.tap(HOME, "btn_give");
  await expect.poll(home).toEqual(["林婉清", "40", "10"]);
  await client.tap(HOME, "btn_give");
  await client.shows("BagGetAccess");
  await client.close("BagGetAccess");
  expect(client.times("CSGiveGift")).toBe(2);
});

it("a purse that is opened in her room isn't given away", async () => {
  const purses = role.bag.count(PURSE);
  await client.page.evaluate(() => App.BagUtils.openAddGoldView());
  await client.tap("BagDetailView", "btn_use");
  await expect.poll(() => role.bag.count(PURSE)).toBe(purses - 1);
  await client.shows("AwardView");
  await client.close("AwardView");
});

it("shows the next confidant by their own numbers, and what the server has after a lost connection", async () => {
  await client.tap(HOME, "btn_right");
  await expect.poll(home).toEqual(["蘇雲袖", "20", "10"]);
  await client.drag(HOME, "comp_swipe", 80, 0);
  await expect.poll(home).toEqual(["林婉清", "40", "10"]);
  await client.tap(HOME, "list_gift/3");
  client.standins.game.dropAll();
  lin().charm += 5;
  await expect.poll(home).toEqual(["林婉清", ...worth()]);
  await client.tap(HOME, "btn_give");
  await expect.poll(home).toEqual(["林婉清", "40", "25"]);
  expect(role.bag.count(INK)).toBe(10);
});

it("tries clothes on, unlocks and wears them", async () => {
  await client.tap(HOME, "btn_skin");
  await client.tap(WARDROBE, "list_skin/1");
  await client.doubleTap(WARDROBE, "btn_buy");
  await expect.poll(() => lin().fashionArray).toEqual([RAINCOAT]);
  await client.tap(WARDROBE, "btn_clothing");
  const state = () =>
    client.page.evaluate(() => {
      const { pages, parts } = viewOf("BosomSkinPanel");
      return [
        pages.c1.selectedPage,
        parts.txt_lv.text,
        parts.txt_friendship.text,
        parts.btn_clothing.visible,
      ];
    });
  await expect.poll(state).toEqual(["worn", "+1", "+20", false]);
  await client.tap(WARDROBE, "btn_back");
  await client.gone(WARDROBE);
  await expect.poll(home).toEqual(["林婉清", ...worth()]);
});

it("shows a neighbour's confidants, and ignores news of another player's", async () => {
  const [host, other] = client.standins.game.neighbours as [Role, Role];
  await client.close(HOME);
  await client.open("BosomFriendVisitView", [host.id]);
  const count = () => client.page.evaluate(() => viewOf("BosomFriendVisitView").parts.txt_count.text);
  const known = `貴族數量：${confidantsOf(host).list.length}`;
  await expect.poll(count).toBe(known);
  role.send("SCBeautyList", { resultCode: 1, roleId: other.id, blist: [] });
  await client.tap("BosomFriendVisitView", "list_show/0/list_item/0");
  expect([await count(), await client.showing()]).toEqual([known, expect.not.arrayContaining([HOME])]);
  await client.tap("BosomFriendVisitView", "btn_back");
  await client.gone("BosomFriendVisitView");
  expect(await client.page.evaluate(() => App.BosomUtils.Model.isVisitMode)).toBe(false);
});
