import { afterAll, afterEach, beforeAll, expect, it } from "vitest";
import type { RechargeMainView } from "../src/game/recharge/RechargeMainView";
import type { RechargeRMBItem } from "../src/game/recharge/RechargeRMBItem";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start({ shell: { userId: "77" } });
  role = await client.role();
  role.gold = 0;
  await client.enter();
});
afterAll(() => client.stop());
afterEach(() => expect(client.errors).toEqual([]));

/** The player's level as a guest with the way to the next one, and whether the first pack was bought. */
const shown = () =>
  client.page.evaluate(() => {
    const { txt_vip, progressBar, list_show } = (App.ViewMgr.getView("RechargeMainView") as RechargeMainView)
      .parts;
    const pack = list_show.rowAt(0) as RechargeRMBItem;
    return `${txt_vip.text}: ${progressBar.title}, ${pack.pages.c1.selectedPage}`;
  });

const seeWhatCame = async () => {
  await client.shows("AwardView");
  await client.dismiss("AwardView", "titleLoad");
};

it("credits once what the operator confirms twice, and shows it", async () => {
  role.server.payments.confirmations = 2;
  await client.tap("MainView", "mainTop/btn_add");
  await expect.poll(shown).toBe("0: 0/1, first");
  await client.tap("RechargeMainView", "list_show/0");
  await seeWhatCame();
  await expect.poll(shown).toBe("1: 59/99, bought");
  expect(role.gold).toBe(120);
});

it("shows nothing for a refused payment, and after a lost line what was paid for meanwhile", async () => {
  const { payments } = role.server;
  payments.isRefused = true;
  const paid = () => client.page.evaluate(() => shellCalls.filter(([name]) => name === "doPay").length);
  await client.tap("RechargeMainView", "list_show/0");
  await expect.poll(paid).toBe(2);
  expect(role.gold).toBe(120);

  Object.assign(payments, { isRefused: false, delayMs: 500, confirmations: 1 });
  client.cutsAt = "SCReward";
  await client.tap("RechargeMainView", "list_show/0");
  await expect.poll(() => role.gold).toBe(180);
  await client.gone("NetReConnectTip");
  await expect.poll(shown).toBe("2: 20/500, bought");
});

it("sells without an operator, too: each tap is a purchase", async () => {
  await client.page.evaluate(() => {
    App.operator = "";
  });
  await client.doubleTap("RechargeMainView", "list_show/1");
  await seeWhatCame();
  await expect.poll(() => role.gold).toBe(180 + 3 * 300);
  expect(client.times("CSRecharge")).toBe(2);
});
