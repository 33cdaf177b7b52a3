import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { TweenUtils } from "../../core/effects/TweenUtils";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { keepLog, setApp } from "../../core/trial";
import { CBuildingBasic, CItem, CItemMix } from "../../data/tables";
import { type Message, type MsgName, NetMsg } from "../../net/NetMsg";
import { KitObject } from "../../platform/kit/KitObject";
import { stage } from "../../platform/stage/Stage";
import { BagCtrl } from "./BagCtrl";
import { BagUtils } from "./BagUtils";

const SILVER = 1001;
const TEA = 5;
const SCROLL = 6;
const WHEAT = 7;
const BOOK = 8;

const { log, note, took } = keepLog();

const ctrl = new BagCtrl();

beforeEach(() => {
  took();
  const rows = [
    { id: SILVER, type: 5, subType: 1 },
    { id: 1033, type: 5, subType: 1 },
    { id: TEA, itemName: "茶", bagShow: 1 },
    { id: SCROLL, itemName: "卷軸", bagShow: 1 },
    { id: WHEAT, bagId: 3, type: 5, subType: 1 },
    { id: BOOK },
  ];
  for (const row of rows) CItem.hash.put(row.id, row as Partial<CItem> as CItem);
  CItemMix.hash.put(1, { id: 1, target: BOOK, chip: TEA, amount: 3, mixBag: 1 } as CItemMix);
  CBuildingBasic.hash.put(1, { id: 1, build_nanme: "酒樓" } as CBuildingBasic);
  setApp({
    roleData: { getCoinCount: (id: number) => (id === SILVER ? 900 : 0) },
    ViewMgr: {
      isShow: () => false,
      isShowAndVisible: () => false,
      openPanel: note("open"),
      bringPanel: note("open"),
    },
    CommonMgr: { showAwardView: note("award") },
    TipsMgr: { ribbonItem: note("ribbon"), ErrorInfo: note("toast"), ScaleTips: note("tip") },
    MainUtils: {},
  });
  bring("SCGetItemList", {});
  took();
});

function bring<Name extends MsgName>(name: Name, fields: Partial<Message<Name>>): void {
  const empty = { itemList: [], addList: [], delList: [], updateList: [], reward: [], rewardArray: [] };
  ctrl.handleMsg(NetMsg[name], { ...empty, ...fields });
}

const stack = (baseId: number, objId: number, count: number) => ({ baseId, objId, count });

it("counts items, currencies and warehouse goods where each is kept", () => {
  bring("SCGetItemList", {
    itemList: [stack(TEA, 1, 4), stack(TEA, 2, 6), stack(WHEAT, 3, 50), stack(99, 4, 1)],
  });
  const ids = [SILVER, 1033, TEA, SCROLL, WHEAT, 99];
  expect(ids.map(BagUtils.getCountById)).toEqual([900, 0, 10, 0, 50, 0]);
  expect(BagUtils.getBagDataByBaseId(SCROLL)).toMatchObject({ objId: 0, _serviceVo: { count: 0 } });
  BagUtils.openBagDetail(SCROLL);
  BagUtils.openBagDetail(TEA);
  expect(took()).toEqual(['tip "卷軸不足"', expect.stringMatching(/^open "BagDetailView"/)]);
});

it("follows the messages of the server, also when they repeat themselves", () => {
  const spy = vi.spyOn(NotificationMgr, "sendNotification").mockImplementation(note("tell") as never);
  const step = (canCraft: boolean) => ['tell "UPDATE_ITEM"', `tell "BAG_UPDATE_REDPOINT" ${canCraft}`];
  bring("SCAddItem", { addList: [stack(TEA, 1, 4), stack(WHEAT, 3, 50)] });
  expect(took()).toEqual(step(true));
  bring("SCAddItem", { addList: [stack(TEA, 1, 5), stack(WHEAT, 3, 60)] });
  expect([TEA, WHEAT].map(BagUtils.getCountById)).toEqual([5, 60]);
  took();
  bring("SCUpdateItem", { updateList: [stack(TEA, 1, 2), stack(WHEAT, 3, 20), stack(SCROLL, 9, 1)] });
  expect([TEA, WHEAT, SCROLL].map(BagUtils.getCountById)).toEqual([2, 20, 0]);
  expect(took()).toEqual(step(false));
  bring("SCDelItem", { delList: [stack(0, 1, 0), stack(0, 3, 0), stack(0, 77, 0)] });
  expect([TEA, WHEAT].map(BagUtils.getCountById)).toEqual([0, 0]);
  took();
  bring("SCAddItem", {});
  expect(took()).toEqual([]);
  spy.mockRestore();
});

it("items of which there are more than before fly to the bag's button, if that is there", () => {
  const flown: number[] = [];
  vi.spyOn(TweenUtils, "itemTween").mockImplementation((id) => {
    flown.push(id);
    return null;
  });
  bring("SCAddItem", { addList: [stack(TEA, 1, 3)] });
  stage.showFrame(17);
  expect(flown).toEqual([]);

  Object.assign(App.MainUtils, { bagBtn: new KitObject() });
  bring("SCAddItem", { addList: [stack(BOOK, 2, 1), stack(SCROLL, 3, 1)] });
  bring("SCUpdateItem", { updateList: [stack(TEA, 1, 5)] });
  bring("SCUpdateItem", { updateList: [stack(TEA, 1, 4)] });
  stage.showFrame(17);
  expect(flown).toEqual([SCROLL]);
  stage.showFrame(101);
  expect(flown).toEqual([SCROLL, TEA]);
  stage.showFrame(101);
  expect(flown).toHaveLength(2);
});

it.each<[type: number, winType: number, seen: string[]]>([
  [1, 1, ["ribbon 1 2", "ribbon 9 3"]],
  [1, 2, ['open "RewardSmallPanel" [[{"baseId":1,"count":2},{"baseId":9,"count":3}]]']],
  [1, 0, [award(1, 0, 0)]],
  [2, 0, ['toast "酒樓人口+2"', 'tell "ADDGUY"', 'toast ""']],
  [3, 0, []],
  [4, 0, [award(4, 1, 9)]],
  [6, 0, ['tell "UPDATE_GET_TASK_AWARD"']],
  [7, 0, [award(2, 1, 9)]],
])("shows a reward of type %d in style %d", (type, winType, seen) => {
  const spy = vi
    .spyOn(NotificationMgr, "sendNotification")
    .mockImplementation(((name: string) => note("tell")(name)) as never);
  bring("SCReward", {
    type,
    winType,
    reward: [
      { baseId: 1, count: 2 },
      { baseId: 9, count: 3 },
    ],
  });
  stage.showFrame(490);
  const early = log.length;
  stage.showFrame(20);
  expect(took()).toEqual(seen);
  expect(early).toBe(type === 2 ? 2 : seen.length);
  spy.mockRestore();
});

function award(type: number, ...[first, second]: [number, number]): string {
  const records = [
    { type, baseId: 1, count: 2, cId: first },
    { type, baseId: 9, count: 3, cId: second },
  ];
  return `award ${JSON.stringify(records)} false`;
}

it("an item can't be used again before its answer, even in another number, but others can", () => {
  const awaited: { objId: number; count: number; targetId: number }[] = [];
  const used: unknown[] = [];
  const sendOnce = (_: number, use: (typeof awaited)[number]) => {
    awaited.push(use);
    return used.push([use.objId, use.count]);
  };
  setApp({ NetManager: { awaited: () => awaited, sendOnce } });
  BagUtils.userItem(TEA, 1);
  BagUtils.userItem(TEA, 2);
  BagUtils.userItem(SCROLL, 1);
  awaited.shift();
  BagUtils.userItem(TEA, 2);
  expect(used).toEqual([
    [TEA, 1],
    [SCROLL, 1],
    [TEA, 2],
  ]);
});
