import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { addClasses } from "../../core/registry/classes";
import { messagesTo, setApp } from "../../core/trial";
import { pass, startTrial } from "../../core/view/trial";
import { CItem, CShop } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import type { KitPart } from "../../platform/kit/KitObject";
import { createObject } from "../../platform/kit/Packages";
import { root } from "../../platform/kit/Root";
import { stage } from "../../platform/stage/Stage";
import { BagGridItem } from "../../ui/items/BagGridItem";
import { BagUtils } from "../../ui/items/BagUtils";
import { ResCostComp } from "../../ui/widgets/ResCostComp";
import { SliderComp } from "../../ui/widgets/SliderComp";
import { useScreens } from "../../ui/widgets/trial";
import { BagBuyView } from "../bag/BagBuyView";
import { GuildUtils } from "../guild/GuildUtils";
import { ServantUtil } from "../heroes/ServantUtil";
import { inLuckyOrder } from "./luckyPeople";
import { ShopCtrl } from "./ShopCtrl";
import { ShopExchangeItem } from "./ShopExchangeItem";
import { ShopExchangeLuckPanel } from "./ShopExchangeLuckPanel";
import { ShopGiftBagItem } from "./ShopGiftBagItem";
import { ShopGiftBagPanel } from "./ShopGiftBagPanel";
import { ShopPropItem } from "./ShopPropItem";
import { ShopUtil } from "./ShopUtil";

const [GOLD, PILL, SCROLL] = [1002, 2012, 2101];
const [ribbon, popup, alert, tips] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
const sent = vi.fn((_id: number, _message: object) => true);
const open = vi.fn();
const tap = { stop() {} } as never;

let ctrl: ShopCtrl;
let owned: number;

const bring = messagesTo(() => ctrl);
const offer = (shopType: number, left: Record<number, number>, leftTime = 0) =>
  bring("SCShopData", {
    shopType,
    leftTime,
    leftBuyTime: Object.entries(left).map(([id, leftBuyTime]) => ({ goodsId: Number(id), leftBuyTime })),
  });

beforeAll(async () => {
  await startTrial({}, []);
  await useScreens("Shop", "Bag");
  addClasses({
    BagGridItem,
    ShopPropItem,
    ShopExchangeItem,
    ShopGiftBagItem,
    ShopGiftBagPanel,
    SliderComp,
    ResCostComp,
  });
  bindComponents();
  vi.spyOn(App.ControllerMgr, "getCtr").mockImplementation(() => ctrl as never);
  vi.spyOn(App.ViewMgr, "openPanel").mockImplementation(open);
  vi.spyOn(App.SoundMgr, "playEffect").mockImplementation(() => {});
  for (const id of [GOLD, PILL, SCROLL]) CItem.hash.put(id, { id, itemName: `item ${id}`, type: 1 } as never);
  const goods = `[[${PILL},2]]`;
  const price = `[${GOLD},10]`;
  for (const row of [
    { id: 1, type: 1, goods, price, price2: "[20,30]", quotaType: 1, quota: 3 },
    { id: 2, type: 1, goods, price, vipLv: 2 },
    { id: 3, type: 1, goods, price: `[${GOLD},0]`, quotaType: 2, quota: 1, vipLv: 2 },
    { id: 4, type: 5, goods, price, groupLv: 4 },
    { id: 5, type: 2, goods: `[[${PILL},1],[${SCROLL},3]]`, price },
    { id: 6, type: 11, goods, price },
    { id: 7, type: 1, goods: "[[98765,1]]", price },
  ]) {
    CShop.hash.put(row.id, { quotaType: 0, quota: 0, vipLv: 0, groupLv: 0, price2: "[]", ...row } as never);
  }
});

beforeEach(() => {
  vi.clearAllMocks();
  ctrl = new ShopCtrl();
  owned = 10;
  vi.spyOn(BagUtils, "getCountById").mockImplementation(() => owned);
  setApp({
    NetManager: { sendMsg: sent, sendOnce: sent, isAwaited: () => false },
    TipsMgr: { ribbonItem: ribbon, ScaleTips: tips },
    CommonMgr: { showAwardView: popup },
    AlertMgr: { show: alert },
    LangMgr: { format: String },
    roleData: { vip: 1, getCoinCount: () => owned },
  });
});

it("takes what was bought off the shelf, and shows all that it brought", () => {
  offer(1, { 1: 2, 2: -1 });
  offer(2, { 5: 1 });
  offer(11, { 6: 3 });
  for (const [goodsId, count] of Object.entries({ 1: 5, 2: 3, 5: 2, 6: 1 }))
    bring("SCBuyGoods", { resultCode: 1, goodsId: Number(goodsId), count });
  bring("SCBuyGoods", { resultCode: 2, goodsId: 6, count: 1 });
  expect([1, 2, 5, 6].map((id) => ctrl.model.getItemInfo(id)?.leftBuyTime)).toEqual([0, -1, 0, 2]);
  expect(ribbon.mock.calls).toEqual([
    [PILL, 10],
    [PILL, 6],
  ]);
  const gains = popup.mock.calls.map(([records]) =>
    records.map((one: { baseId: number; count: number }) => `${one.count} × ${one.baseId}`),
  );
  expect(gains).toEqual([[`2 × ${PILL}`, `6 × ${SCROLL}`], [`2 × ${PILL}`]]);
});

const show = <Item extends KitPart>(item: string) =>
  App.stage.root.addChild(createObject(`Shop/${item}`) as KitPart) as Item;

it("shows the price of the next piece, but sells to everybody who has that of the first", () => {
  const item = show<ShopPropItem>("ShopPropItem");
  const seen = [3, 2, 1, 0].map((leftBuyTime) => {
    item.itemData = { goodsId: 1, leftBuyTime };
    item.parts.btn_buy.emit("tap", tap);
    return `${item.parts.btn_buy.title} ${item.parts.txt_des.text} ${item.pages.c1.selectedPage}`;
  });
  expect(seen).toEqual([
    "10 每日限購:3 limited",
    "20 每日限購:2 limited",
    "30 每日限購:1 limited",
    "30 每日限購:0 soldOut",
  ]);
  expect(sent).toHaveBeenCalledTimes(3);
  expect([1, 2, 3, 99].map(ShopUtil.limitDes)).toEqual(["每日限購:", "", "每月限購:", ""]);
});

it.each<[string, "ShopPropItem" | "ShopExchangeItem", goodsId: number, money: number, result: string]>([
  ["with too little gold and rank, in the item shop", "ShopPropItem", 2, 9, "RechargeMainView"],
  ["with too little gold and rank, in an exchange shop", "ShopExchangeItem", 2, 9, "asks"],
  ["with too little rank", "ShopPropItem", 2, 10, "asks"],
  ["in an exchange shop, where one chooses how many", "ShopExchangeItem", 1, 10, "BagBuyView"],
  ["in an exchange shop with too little gold", "ShopExchangeItem", 1, 9, "RechargeMainView"],
  ["what is free, whoever he is", "ShopExchangeItem", 3, 0, "sent"],
])("a player buys %s", (_, name, goodsId, money, result) => {
  owned = money;
  const item = show<ShopPropItem>(name);
  item.itemData = { goodsId, leftBuyTime: 1 };
  const { btn_free, btn_buy } = item.parts;
  const target = btn_free.visible ? btn_free : name === "ShopPropItem" ? btn_buy : item;
  target.emit("tap", tap);
  const went = [...open.mock.calls.map(([panel]) => panel), ...alert.mock.calls.map(() => "asks")];
  expect([...went, ...sent.mock.calls.map(() => "sent")]).toEqual([result]);
});

it("sells nothing to a player who is still tapping away what the last purchase brought", () => {
  const item = show<ShopPropItem>("ShopPropItem");
  item.itemData = { goodsId: 1, leftBuyTime: 3 };
  const isHasty = vi.spyOn(root, "isHasty", "get").mockReturnValue(true);
  item.parts.btn_buy.emit("tap", tap);
  expect(sent).not.toHaveBeenCalled();
  // Where the player is asked first, nothing is lost.
  const asking = show<ShopExchangeItem>("ShopExchangeItem");
  asking.itemData = { goodsId: 1, leftBuyTime: 3 };
  asking.emit("tap", tap);
  expect(open).toHaveBeenCalledWith("BagBuyView", expect.anything());
  isHasty.mockRestore();
  item.parts.btn_buy.emit("tap", tap);
  expect(sent).toHaveBeenCalledTimes(1);
});

it("a finger that taps on while a purchase is on its way doesn't pay the new price before it is seen", () => {
  const item = show<ShopPropItem>("ShopPropItem");
  const isDeafAfter = (...taps: readonly boolean[]) => {
    item.itemData = { goodsId: 1, leftBuyTime: 3 };
    for (const isSent of taps) {
      sent.mockReturnValueOnce(isSent);
      item.parts.btn_buy.emit("tap", tap);
    }
    item.itemData = { goodsId: 1, leftBuyTime: 2 };
    return root.isDeaf(item.parts.btn_buy);
  };
  expect([isDeafAfter(true), isDeafAfter(true, false)]).toEqual([false, true]);
});

it("a finger that taps on where a purchase was confirmed doesn't confirm the next one", async () => {
  const question = BagBuyView.make();
  /** Asks anew, and taps the button half a second later. */
  const confirm = async () => {
    question.extraParams = [BagUtils.createDto(PILL), { goodsId: 4, leftBuyTime: 3 }];
    question.show();
    await pass(500);
    const { x, y } = question.parts.btn_use.rectToStage();
    stage.touches.begin(1, x + 20, y + 20);
    stage.touches.end(1, x + 20, y + 20);
    await pass(400);
    return sent.mock.calls.length;
  };
  expect([await confirm(), await confirm()]).toEqual([1, 1]);
  await pass(1000);
  expect(await confirm()).toBe(2);
});

it("asks for the price that holds once an earlier purchase is answered, and sells nothing before it is seen", async () => {
  setApp({ NetManager: { sendOnce: sent, isAwaited: () => true } });
  offer(1, { 1: 3 });
  const question = BagBuyView.make();
  question.extraParams = [BagUtils.createDto(PILL), { goodsId: 1, leftBuyTime: 3 }];
  question.show();
  const seen = () => `${question.parts.sliderComp.parts.title.text} ${question.parts.cost.title}`;
  expect(seen()).toMatch(/1\/3 .*\/10$/);
  question.parts.btn_use.emit("tap", tap);
  expect(sent).not.toHaveBeenCalledWith(NetMsg.CSBuyGoods, expect.anything());
  await pass(500);
  bring("SCBuyGoods", { resultCode: 1, goodsId: 1, count: 1 });
  expect(seen()).toMatch(/1\/2 .*\/20$/);
  expect(root.isDeaf(question.parts.btn_use)).toBe(true);
  question.hideImmediately();
});

it("shows nothing in place of goods that the tables don't know", () => {
  const item = show<ShopPropItem>("ShopPropItem");
  const seen = [1, 99, 7, 1].map((goodsId) => {
    item.itemData = { goodsId, leftBuyTime: 1 };
    return item.visible;
  });
  expect(seen).toEqual([true, false, false, true]);
});

it("sells goods of the guild only to players whose guild has reached the level", () => {
  const item = show<ShopExchangeItem>("ShopExchangeItem");
  const seen = [-1, 3, 4].map((level) => {
    vi.spyOn(GuildUtils, "getMyGuildLvl").mockReturnValue(level);
    item.itemData = { goodsId: 4, leftBuyTime: 2 };
    item.emit("tap", tap);
    return `${item.pages.c1.selectedPage} ${open.mock.calls.length}`;
  });
  expect(seen).toEqual(["locked 0", "locked 0", "limited 1"]);
  expect(tips).toHaveBeenCalledWith("4級公會解鎖");
});

it("renews the gift bags when their time is over, and has patience with a server that is late", async () => {
  const panel = show<ShopGiftBagPanel>("ShopGiftBag");
  const bags = { 5: 0, 1: 1, 2: 0, 3: 2 };
  offer(2, bags, App.TimerMgr.serverUnixtime + 400_000_000);
  await pass(16);
  expect(panel.parts.txt_time.text).toBe("111:06:40");
  offer(2, bags, App.TimerMgr.serverUnixtime + 90_000);
  await pass(16);
  const { list_show } = panel.parts;
  const order = list_show.children.map((row) => Reflect.get(row, "goods").goodsId);
  expect([panel.parts.txt_time.text, order, list_show.count]).toEqual(["00:01:30", [1, 3, 2, 5], 4]);
  const times = () => sent.mock.calls.length;
  expect(times()).toBe(1);
  await pass(90_000);
  await pass(16);
  expect(times()).toBe(2);
  offer(2, bags, App.TimerMgr.serverUnixtime - 1);
  await pass(16);
  await pass(4000);
  expect(times()).toBe(2);
  await pass(1100);
  expect(times()).toBe(3);
  panel.removeFromParent();
});

it("offers first the best heroes whom the player lacks, and doesn't hire the next one in haste", async () => {
  const heroes = { 21: [true, 6], 22: [false, 4], 23: [false, 5], 24: [true, 3], 25: [false, 5] };
  vi.spyOn(ServantUtil, "itemIdGetGuestId").mockImplementation((itemId) => itemId);
  vi.spyOn(ServantUtil, "getSetvantInfo").mockImplementation((id) => {
    const [isAct, quality] = heroes[id as 21];
    return { isAct, Config: { quality } } as never;
  });
  const goods = Object.keys(heroes).map((id) => ({ goodsId: Number(id), leftBuyTime: 1 }));
  for (const { goodsId: id } of goods) CShop.hash.put(id, { id, type: 9, goods: `[[${id},1]]` } as never);
  expect(inLuckyOrder(goods).map(({ goodsId }) => goodsId)).toEqual([23, 25, 22, 21, 24]);
  const panel = root.addChild(ShopExchangeLuckPanel.make());
  const drawnWith = async (ms: number) => {
    offer(9, { 22: 1, 23: 1 });
    panel.draw();
    await pass(ms);
    return root.isDeaf(panel.parts.list);
  };
  const before = await drawnWith(1000);
  heroes[23] = [true, 5];
  expect([before, await drawnWith(500)]).toEqual([false, true]);
});
