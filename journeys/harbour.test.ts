import { beforeAll, expect, it } from "vitest";
import { CtrlConst } from "../src/core/module/CtrlConst";
import type { MainScene } from "../src/estate/MainScene";
import { ordersOf, tellState } from "../standin/game/harbour";
import type { Role } from "../standin/game/Role";
import { Client } from "./Client";
import { goToTown } from "./town";

const BERTH = 110;
const FIELD = 2001;
/** A role of this level has two berths. */
const LEVEL = 9;
const [SAILING, SETTLED] = [1, 3];
/** The group of `CGuide` that leads to the first goods. */
const GOODS_GUIDE = 4;

let client: Client;
let role: Role;

beforeAll(async () => {
  client = await Client.start();
  role = await client.role();
  role.level = LEVEL;
  await client.enter();
  await goToTown(client);
});

const order = () => ordersOf(role).find(({ shipId }) => shipId === BERTH);
const page = () =>
  client.page.evaluate(() => {
    const { pages } = viewOf("OrderMainView");
    return `${pages.c2.selectedPage} ${pages.c3.selectedPage}`;
  });

const hasBadge = () =>
  client.page.evaluate(([ctrl, module]) => App.ControllerMgr.getCtr(ctrl).model.getRedPointFlag(module), [
    CtrlConst.RedPointCtrl,
    BERTH,
  ] as const);

it("exchanges an order once, however hasty the finger", async () => {
  await client.tap("MainView", "MainBuildIcon/btn_maoyi");
  await client.doubleTap("OrderMainView", "btn_update");
  await expect.poll(() => order()?.updateCount).toBe(2);
  await client.frames(20);
  expect(client.times("CSUpdateOrder")).toBe(1);
});

it("leads to where goods come from, behind the harbour", async () => {
  // Fields are worked on the map itself, so the orders stay.
  const row = order()?.orderMissionList.findIndex(({ reqItem }) => reqItem > 5100);
  await client.tap("OrderMainView", `list_show/0/comp_goods/item_normal/list_show/${row}/btn_go`);
  const field = await client.page.waitForFunction((kind) => {
    const scene = App.LayerMgr.mainScene as MainScene;
    const found = scene.isSeen && scene.findBuildById(kind)?.toStage(0, 20);
    return found && found.x > 0 && found.x < 750 && found.y > 150 && found.y < 780;
  }, FIELD);
  expect(await field.jsonValue()).toBe(true);
  await client.tap("OrderMainView", "btn_page_1");
  await client.tap("OrderMainView", "btn_page_0");
  await client.page.waitForFunction(() => !App.LayerMgr.mainScene?.isSeen);
});

it("is guided to goods that are missing, not to those aboard", async () => {
  const [first] = order()?.orderMissionList ?? [];
  if (first) role.bag.give([[first.reqItem, first.maxValue]]);
  client.standins.game.answer(role.session as never, "CSGetProItem", { id: 0 });
  await client.page.evaluate((group) => App.GuideCommonMgr.activateGuideID(group), GOODS_GUIDE);
  await client.page.waitForFunction(() => App.guideView?.isPointing);
  await client.page.evaluate(() => App.GuideCommonMgr.cleanGuide());
});

it("sends a ship that is loaded, though the connection breaks before the answer, and opens what she brings", async () => {
  await client.tap("OrderMainView", "btn_trade");
  await client.frames(5);
  expect(client.times("CSTrade")).toBe(0);

  const goods = order()?.orderMissionList ?? [];
  // The first goods are aboard already.
  role.bag.give(goods.slice(1).map(({ reqItem, maxValue }) => [reqItem, maxValue]));
  client.standins.game.answer(role.session as never, "CSGetProItem", { id: 0 });
  await client.page.waitForFunction(() => !viewOf("OrderMainView").parts.btn_trade.grayed);
  // There is no badge yet, for no ship is back.
  expect(await hasBadge()).toBe(false);
  client.cutsAt = "SCTrade";
  await client.tap("OrderMainView", "btn_trade");
  await expect.poll(page).toBe("sailing collecting");
  expect(order()?.state).toBe(SAILING);
  expect(goods.map(({ reqItem }) => role.bag.count(reqItem))).toEqual(goods.map(() => 0));

  // The voyage is over.
  const { silver } = role;
  Object.assign(order() ?? {}, { endTime: 1 });
  role.send("SCShipOrderList", { shipOrderList: ordersOf(role) });
  await expect.poll(page).toBe("order back");
  Object.assign(order() ?? {}, { state: 2 });
  tellState(role);
  await expect.poll(hasBadge).toBe(true);
  await client.doubleTap("OrderMainView", "btn_get");
  // Another ship is unloaded meanwhile.
  role.send("SCGetReward", {
    resultCode: 1,
    ship: ordersOf(role)[1],
    rewardArray: [{ baseId: 5010, count: 1 }],
  });
  for (const _ship of [1, 2]) {
    await client.tap("AwardView", "titleLoad");
    await client.tap("OrderColorEggPanel", "loader_egg");
    await client.tap("AwardView", "titleLoad");
  }
  await client.gone("OrderColorEggPanel");
  expect([order()?.state, await page(), client.times("CSGetReward")]).toEqual([SETTLED, "order settled", 1]);
  expect(role.silver).toBeGreaterThan(silver);
  await client.tap("OrderMainView", "btn_back");
  await client.gone("OrderMainView");
  expect(await hasBadge()).toBe(false);
  // The countdown to the end of the day is gone, though another ship still waits for goods.
  await client.page.waitForFunction(() => App.mainView?.parts.MainBuildIcon.parts.btn_maoyi.title === "貿易");
  // The town shows again, with its troublemakers.
  await client.page.waitForFunction(() => {
    const { isSeen, estate } = App.LayerMgr.mainScene as MainScene;
    return isSeen && estate.itemDisplayQueue.some(({ itemId }) => itemId.startsWith("joy_"));
  });
});
