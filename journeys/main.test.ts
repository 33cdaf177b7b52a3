import { beforeAll, expect, it } from "vitest";
import type { ViewName } from "../src/core/view/ViewMgr";
import type { MainDownIconView } from "../src/game/main/MainDownIconView";
import { HOUR_MS } from "../src/platform/time/units";
import { MainDownIconEnum, type TabRequest } from "../src/ui/jump/MainDownIconEnum";
import { EsystemType } from "../src/ui/open/EsystemType";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const { FU_NEI, STORE, FU_WAI, BAG } = MainDownIconEnum;
const INNER_ESTATE = EsystemType.Castle_97;
const ITEM_OF_CRAFTING = 2;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.paidUntil -= 2 * HOUR_MS;
  await client.enter();
});

const isShown = (panel: ViewName) =>
  client.page.evaluate((name) => App.ViewMgr.isShowAndVisible(name), panel);
const selectedTab = () =>
  client.page.evaluate(() =>
    [0, 1, 2, 3, 4, 5].find((tab) => (App.mainDownView as MainDownIconView).isConIndex(tab)),
  );
/** The columns of entries over the scene. */
const columns = () =>
  client.page.evaluate(() => {
    const { upIconList, MainLeftIcon, MainRightIcon } = App.mainView.parts;
    return [upIconList, MainLeftIcon, MainRightIcon].map(({ visible }) => visible);
  });
const announced = () =>
  client.page.evaluate(() => {
    const ribbon = App.LayerMgr.topLayer.getChild("mainMarquee") as typeof App.mainView.parts.mainMarquee;
    return ribbon.visible && ribbon.parts.maskTxt.parts.txt.text;
  });
const ask = (...requests: (TabRequest | undefined)[]) =>
  client.page.evaluate((bodies) => {
    for (const body of bodies) App.mainView.sendNotification("OPEN_MAIN_DOWN_ICON", body);
  }, requests);

it("shows once what came in while the player was away", async () => {
  await client.shows("MainOfflinePanel");
  await client.shows("MainDownIconView");
  const isOnTop = () => App.LayerMgr.viewTopLayer.children.at(-1) === viewOf("MainOfflinePanel");
  expect(await client.page.evaluate(isOnTop)).toBe(true);
  await client.tap("MainOfflinePanel", "btn_close");
  await expect.poll(() => isShown("MainOfflinePanel")).toBe(false);
  role.send("SCOfflineProfit", { offlineTime: 500, offlineMoney: 500 });
  await client.page.waitForFunction(() => App.roleData.offlineMoney === 500);
  expect(await isShown("MainOfflinePanel")).toBe(false);
});

it("starts on the estate until the inner one opens", async () => {
  expect([await selectedTab(), ...(await columns())]).toEqual([STORE, false, false, false]);
  await client.tap("MainDownIconView", "btn_funei");
  expect(await selectedTab()).toBe(STORE);
  role.send("SCUpdateSysOpenId", { newOpenSysId: [INNER_ESTATE] });
  await client.page.waitForFunction((id) => App.SysOpenMgr.checkIsOpen(id).val, INNER_ESTATE);
  await ask(FU_NEI);
  expect([await selectedTab(), await isShown("MainSceneFuNeiUI"), await isShown("MainScene")]).toEqual([
    FU_NEI,
    true,
    false,
  ]);
  expect(await columns()).toEqual([true, true, true]);
  await client.tap("MainDownIconView", "btn_build");
  await client.shows("MainScene");
  expect(await isShown("MainSceneFuNeiUI")).toBe(false);
});

it("leads to the scene of the last tab only", async () => {
  await ask([BAG, [ITEM_OF_CRAFTING]], FU_WAI);
  await client.page.waitForFunction(() => App.LoaderManager.isLoaded("Bag"));
  expect([await selectedTab(), await isShown("BagMainPanel")]).toEqual([STORE, false]);
  await client.tap("MainDownIconView", "btn_bag");
  await client.shows("BagMainPanel");
  const page = () =>
    client.page.evaluate(
      () => App.ViewMgr.viewClzObj("BagMainPanel")?.contentPane?.getController("ctr_tab")?.selectedIndex,
    );
  expect(await page()).toBe(0);
  await ask(STORE, [BAG, [ITEM_OF_CRAFTING]]);
  expect(await page()).toBe(ITEM_OF_CRAFTING);
  await ask(STORE);
  expect(await isShown("BagMainPanel")).toBe(false);
});

it("counts the income up", async () => {
  const silver = () => client.page.evaluate(() => App.roleData.silver);
  role.change({ level: 4, moneySpeed: 1000 });
  await client.page.waitForFunction(() => App.roleData.moneySpeed > 1000);
  const before = await silver();
  await expect.poll(silver).toBeGreaterThan(before + 1000);
  await ask(FU_NEI);
  await client.tap("MainView", "mainTop/btn_tip");
  await client.shows("MainSpeedTip");
  await client.tap("MainSpeedTip", "txt4");
  expect(await isShown("MainSpeedTip")).toBe(true);
  await client.tap("MainDownIconView", "btn_build");
  await expect.poll(() => isShown("MainSpeedTip")).toBe(false);
});

it("shows the last chat message, but not the market's, and announcements one after the other", async () => {
  const say = (channl: number, msg: string) =>
    role.send("SCChat", { channl, chatStruct: { msg, simpleRoleData: role.simple } });
  const heard = () =>
    client.page.evaluate(() => {
      const { chatName, chatMsg } = App.mainView.parts.mainChat.parts;
      return chatName.text + chatMsg.text;
    });
  say(0, "早");
  say(2, "收絲綢");
  for (const text of ["甲", "乙"]) role.send("SCnoticeInfo2popUp", { text, messageWeight: 1 });
  await expect.poll(announced).toBe("甲");
  await expect.poll(heard).toBe(`${role.name}:早`);
  await expect.poll(announced).toBe("乙");
});

it("an announcement takes the place of a title, waits while a story shows, and then goes on", async () => {
  const title = () =>
    client.page.evaluate(
      () => App.ViewMgr.getView("BagMainPanel")?.Btn_Title?.getController("c_news")?.selectedPage,
    );
  const textX = () =>
    client.page.evaluate(() => {
      const ribbon = App.LayerMgr.topLayer.getChild("mainMarquee") as typeof App.mainView.parts.mainMarquee;
      return ribbon.parts.maskTxt.parts.txt.x;
    });
  await ask(BAG);
  await client.shows("BagMainPanel");
  role.send("SCnoticeInfo2popUp", { text: "丙".repeat(99), messageWeight: 1 });
  await expect.poll(announced).toContain("丙");
  expect(await title()).toBe("news");
  await client.open("StoryMainView");
  expect([await announced(), await title()]).toEqual([false, "title"]);
  const reached = await textX();
  await client.close("StoryMainView");
  await expect.poll(announced).toContain("丙");
  expect(await textX()).toBeLessThanOrEqual(reached);
  await expect.poll(title).toBe("title");
});

it("a tapped head opens the card of its player, over the list", async () => {
  await client.open("TestMainPanel");
  await client.tap("TestMainPanel", "btn_tab3");
  await client.tap("TestMainPanel", "comp_people/list_players/1/btn_head");
  await client.shows("RoleHeadInfo");
  await client.tap("RoleHeadInfo", "btn_playInfo");
  await client.tap("OtherPlayerInfoView", "btn_back");
  await client.tap("RoleHeadInfo", "btn_close");
  expect([await isShown("RoleHeadInfo"), await isShown("TestMainPanel")]).toEqual([false, true]);
});
