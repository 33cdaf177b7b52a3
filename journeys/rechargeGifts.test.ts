import { beforeAll, expect, it } from "vitest";
import { CtrlConst } from "../src/core/module/CtrlConst";
import type { DayGiftPanel } from "../src/game/rechargeGifts/DayGiftPanel";
import type { LimitChargeMainView } from "../src/game/rechargeGifts/LimitChargeMainView";
import type { PreferentialGiftBagPanel } from "../src/game/rechargeGifts/PreferentialGiftBagPanel";
import type { Button } from "../src/platform/kit/Button";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const HUB = "LimitRewardMainView";
const PAGE = "comp_content/LimitChargeMainView";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.gold = 0;
  role.level = 12;
  await client.enter();
});

const tapTab = (index: number) => client.tap(HUB, `${PAGE}/comp_list/list_title/${index}`);

/** The chosen day, its state and its condition. */
const gift = () =>
  client.page.evaluate(() => {
    const hub = viewOf("LimitRewardMainView");
    const [page] = hub.parts.comp_content.children as LimitChargeMainView[];
    const [panel] = (page?.parts.comp_empty.children ?? []) as DayGiftPanel[];
    if (!panel) return "";
    const { btn_day_0, btn_day_1, btn_day_2, txt_condition } = panel.parts;
    const day = [btn_day_0, btn_day_1, btn_day_2].findIndex((button: Button) => button.selected);
    return `${day} ${panel.pages.c2.selectedPage} ${/\d+\/\d+/.exec(txt_condition.text)}`;
  });

it("leads a player who has bought nothing to the bank, and gives a hero for the first purchase", async () => {
  await client.open(HUB);
  await expect.poll(gift).toBe("0 open 0/60");
  await client.tap(HUB, `${PAGE}/comp_empty/FirstChargeGiftBagPanel/btn_get`);
  await client.tap(HUB, `${PAGE}/comp_empty/FirstChargeGiftBagPanel/btn_recharge`);
  await client.tap("RechargeMainView", "list_show/0");
  await client.seeGains();
  await client.tap("RechargeMainView", "btn_back");
  await expect.poll(gift).toBe("0 open 60/60");
  expect(client.times("CSgetLimRechargeOneTarget")).toBe(0);

  await client.doubleTap(HUB, `${PAGE}/comp_empty/FirstChargeGiftBagPanel/btn_get`);
  await client.seeGains();
  await client.shows("ServantGetPanel");
  await client.dismiss("ServantGetPanel", "comp_name");
  expect([await gift(), client.times("CSgetLimRechargeOneTarget")]).toEqual(["0 had 60/60", 1]);
});

it("gives the reward for the day's purchases once", async () => {
  const before = client.times("CSgetLimRechargeOneTarget");
  await tapTab(3);
  await client.doubleTap(HUB, `${PAGE}/comp_empty/RechargeEveryDayPanel/list/0/btn_get`);
  await client.seeGains();
  expect(client.times("CSgetLimRechargeOneTarget") - before).toBe(1);
});

/** What can be done with the first bags, and how often they can still be bought today. */
const bags = () =>
  client.page.evaluate(() => {
    const hub = viewOf("LimitRewardMainView");
    const [page] = hub.parts.comp_content.children as LimitChargeMainView[];
    const panel = page?.parts.comp_empty.children.find(({ visible }) => visible) as PreferentialGiftBagPanel;
    const { list } = panel.parts;
    return [0, 1, 4].map((index) => {
      const row = list.rowAt(index);
      if (!row) return "";
      const { parts, pages } = row;
      return `${parts.txt_title.text} ${pages.c1.selectedPage} ${/\d/.exec(parts.txt_limit.text)}`;
    });
  });

it("sells bags as often as the day allows, and gives the free one once, even when the connection breaks", async () => {
  await tapTab(2);
  const list = `${PAGE}/comp_empty/PreferentialGiftBagPanel/list`;
  await expect.poll(bags).toEqual(["每日福利 claim 1", "行商禮包 buy 3", "東家禮包 buy 2"]);
  client.cutsAt = "SClimRechargeOneTargetResult";
  await client.tap(HUB, `${list}/0/btn_get`);
  await expect.poll(bags).toEqual(["行商禮包 buy 3", "掌櫃禮包 buy 2", "每日福利 had 0"]);

  // Nothing can be bought in the same place for a second after the connection broke.
  await client.page.waitForTimeout(1000);
  await client.tap(HUB, `${list}/0/btn_buy`);
  await client.seeGains();
  await expect.poll(bags).toEqual(["行商禮包 buy 2", "掌櫃禮包 buy 2", "每日福利 had 0"]);
});

const isOpen = () =>
  client.page.evaluate(
    (ctrl) => App.ControllerMgr.getCtr(ctrl).model.limitIsOpen,
    CtrlConst.LimitRechargeCtrl as const,
  );

it("stays on its tab until the next time, and sells nothing once the offer is over", async () => {
  await client.tap(HUB, "btn_back");
  await client.gone(HUB);
  await client.open(HUB);
  await expect.poll(bags).toContain("行商禮包 buy 2");
  role.send("SCCloseActivity", { activityId: 402 });
  await expect.poll(isOpen).toBe(false);
  await client.tap(HUB, `${PAGE}/comp_empty/PreferentialGiftBagPanel/list/0/btn_buy`);
  await client.frames(5);
  expect(client.times("CSrecharge2Module")).toBe(1);
});
