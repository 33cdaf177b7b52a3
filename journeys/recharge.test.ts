import { beforeAll, expect, it } from "vitest";
import type { Display } from "../src/platform/display/Display";
import type { Button } from "../src/platform/kit/Button";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start({ shell: { userId: "77" } });
  role = await client.role();
  role.gold = 0;
  role.level = 12;
  await client.enter();
});

/** The player's level as a guest with the way to the next one, and whether the first pack was bought. */
const shown = () =>
  client.page.evaluate(() => {
    const { txt_vip, progressBar, list_show } = viewOf("RechargeMainView").parts;
    const pack = list_show.rowAt(0);
    return `${txt_vip.text}: ${progressBar.title}, ${pack?.pages.c1.selectedPage}`;
  });

it("credits once what the operator confirms twice, and shows it", async () => {
  role.server.payments.confirmations = 2;
  await client.tap("MainView", "mainTop/btn_add");
  await expect.poll(shown).toBe("0: 0/60, first");
  // Rewards that have nothing to do with the purchase may show over this screen, too.
  role.bag.reward([[2001, 1]]);
  await client.seeGains();
  await client.tap("RechargeMainView", "list_show/0");
  await client.seeGains();
  await expect.poll(shown).toBe("1: 0/240, bought");
  expect(role.gold).toBe(120);
});

it("shows nothing for a refused payment, and after a lost connection what was paid for meanwhile", async () => {
  const { payments } = role.server;
  payments.isRefused = true;
  const refused = client.page.waitForResponse("**/recharge/Pay");
  await client.tap("RechargeMainView", "list_show/0");
  await refused;
  expect(role.gold).toBe(120);

  Object.assign(payments, { isRefused: false, delayMs: 500, confirmations: 1 });
  client.cutsAt = "SCReward";
  await client.tap("RechargeMainView", "list_show/0");
  await expect.poll(() => role.gold).toBe(180);
  await client.gone("NetReConnectTip");
  await expect.poll(shown).toBe("1: 60/240, bought");
});

it("sells without an operator, too: each tap is a purchase", async () => {
  await client.page.evaluate(() => {
    App.operator = "";
  });
  await client.doubleTap("RechargeMainView", "list_show/1");
  await client.seeGains();
  await expect.poll(() => role.gold).toBe(180 + 3 * 300);
  expect(client.times("CSRecharge")).toBe(2);
});

/** The chosen medal, what can be done with its level, and how many levels wait for that. */
const level = () =>
  client.page.evaluate(() => {
    const { parts, pages } = viewOf("VipMainView");
    const { comp_list } = parts.comp_garland.parts;
    const medals = (comp_list.children as Button<{ redPoint: Display }>[]).filter(({ title }) => title);
    const chosen = medals.find(({ selected }) => selected);
    const waiting = medals.filter((medal) => medal.parts.redPoint.visible);
    return `${chosen?.title} ${pages.c2.selectedPage}, ${waiting.length} wait`;
  });

it("gives a guest what each level brings, once however hasty the finger", async () => {
  await client.tap("RechargeMainView", "btn_back");
  await client.gone("RechargeMainView");
  await client.tap("MainDownIconView", "btn_funei");
  await client.tapIcon("貴賓");
  await expect.poll(level).toBe("Vip1 open, 2 wait");
  await client.doubleTap("VipMainView", "btn_get");
  await client.seeGains();
  await client.shows("ServantGetPanel");
  await client.dismiss("ServantGetPanel", "comp_name");
  expect(await level()).toBe("Vip1 had, 1 wait");
  expect(client.times("CSgetVipReward")).toBe(1);

  await client.drag("VipMainView", "btn_slide/comp_hero/btn_hero", -120, 0);
  await expect.poll(level).toBe("Vip2 open, 1 wait");
  client.cutsAt = "SCgetVipRewardResult";
  await client.tap("VipMainView", "btn_get");
  await expect.poll(level).toBe("Vip2 had, 0 wait");
});
