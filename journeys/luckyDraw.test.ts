import { beforeAll, expect, it } from "vitest";
import type { Root } from "../src/platform/kit/Root";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";

const TICKET = 3004;
const VIEW = "LuckyLootMainView";

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.level = 12;
  role.bag.give([[TICKET, 30 - role.bag.count(TICKET)]]);
  await client.enter();
});

const state = () =>
  client.page.evaluate(() => {
    const { group_btn, bar_lucky } = viewOf("LuckyLootMainView").parts;
    return { canDraw: group_btn.visible, luck: Number(bar_lucky.title) };
  });

it("asks the server only after the animation, once however hasty the finger", async () => {
  await client.tap("MainDownIconView", "btn_funei");
  await client.shows("MainSceneFuNeiUI");
  await client.tapIcon("幸運奪寶");
  await client.doubleTap(VIEW, "btn_one");
  expect([client.times("CSdoLottery"), (await state()).canDraw]).toEqual([0, false]);
  await client.shows("AwardView");
  expect([client.times("CSdoLottery"), role.bag.count(TICKET)]).toEqual([1, 29]);
  await client.dismiss("AwardView", "titleLoad");
  expect(await state()).toEqual({ canDraw: true, luck: 2 });
});

it("spends nothing when the player leaves before the end", async () => {
  await client.tap(VIEW, "btn_ten");
  await client.tap(VIEW, "btn_back");
  await client.gone(VIEW);
  await client.open(VIEW);
  await expect.poll(state).toEqual({ canDraw: true, luck: 2 });
  expect([client.times("CSdoLottery"), role.bag.count(TICKET)]).toEqual([1, 29]);
});

it("can be used again after the connection was lost with an answer", async () => {
  await client.tap(VIEW, "btn_ten");
  client.cutsAt = "SCresultOfLottery";
  await client.tap(VIEW, "btn_sel");
  await expect.poll(state).toEqual({ canDraw: true, luck: 22 });
  await client.gone("NetReConnectTip");
  expect([client.times("CSdoLottery"), role.bag.count(TICKET)]).toEqual([2, 20]);
});

it("brings the hero when the luck is full", async () => {
  role.server.command(role, "luck 100");
  await client.tap(VIEW, "btn_one");
  await client.seeGains();
  await client.shows("ServantGetPanel");
  expect((await state()).luck).toBe(0);
});

it("takes no second tap between the answer and the prizes", async () => {
  const isDeaf = await client.page.evaluate(() => {
    const view = viewOf("LuckyLootMainView");
    view.sendNotification("LuckyLoot_Result_Update", [0, []]);
    const root = App.LayerMgr.topLayer.parent as Root;
    return [view.parts.btn_one, view.parts.btn_ten].every((button) => root.isDeaf(button));
  });
  expect(isDeaf).toBe(true);
});
