import { beforeEach, expect, it } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { messagesTo, surround } from "../../core/trial";
import { CFactory, CPrisonAchievement, CPrisonBuild, CPrisoner, CPublic } from "../../data/tables";
import { proto } from "../../net/proto";
import { PrisonCtrl } from "./PrisonCtrl";
import { inCellOrder } from "./PrisonModel";

const NOW = 10_000;
const [PERIOD, ADDITION, LIMIT] = [60, 120, 500];

let ctrl: PrisonCtrl;
let seen: string[];

NotificationMgr.listen(
  {
    PRISON_HOSTAGE_UPDATE: () => seen.push("hostages"),
    UPDATE_SCRETURNPERSUADE: ([cell, option]) => seen.push(`${cell?.pow?.sp} ${option}`),
    UPDATE_DECORATION2: (id) => seen.push(`built ${id}`),
  },
  {},
);

beforeEach(() => {
  for (const id of [1, 2, 3, 4]) CPrisonAchievement.hash.put(id, { id } as never);
  for (const [id, value] of [
    [10002, PERIOD],
    [10001, 10007],
  ])
    CPublic.hash.put(id as number, { id, value: String(value) } as never);
  CFactory.hash.put(11, { id: 11, factory_id: 1, lv: 1, addition: ADDITION, limit: LIMIT } as never);
  CFactory.hash.put(12, { id: 12, factory_id: 1, lv: 2, addition: 2 * ADDITION, limit: LIMIT } as never);
  seen = surround({
    LayerMgr: {},
    TimerMgr: { serverUnixTimeSec: NOW, serverUnixtime: NOW * 1000 },
  });
  ctrl = new PrisonCtrl();
  ctrl.model.initData();
});

const bring = messagesTo(() => ctrl);
const captive = (prisonerOfWarId: string, more: Partial<proto.PowStruct> = {}) =>
  Object.assign(new proto.PowStruct(), { prisonerOfWarId, configId: 1, ...more });
const factory = (more: Partial<proto.FactoryStruct>) =>
  Object.assign(new proto.FactoryStruct(), { type: 1, level: 1, lastDrawTime: NOW, ...more });

it.each([
  // seconds, penalty, level: yield, whether it may be taken, whether it is full, seconds into the period, yield at its
  // beginning
  [300, 0, 1, [500, true, true, 0, 500]],
  [250, 0, 1, [500, true, true, 10, 500]],
  [150, 0, 1, [300, true, false, 30, 240]],
  [60, 0, 1, [120, false, false, 0, 120]],
  [61, 0, 1, [122, true, false, 1, 120]],
  [120, 2500, 1, [180, true, false, 0, 180]],
  [6000, 10_000, 1, [0, false, false, 0, 0]],
  [-50, 0, 1, [0, false, false, 0, 0]],
  [90, 0, 2, [360, true, false, 30, 240]],
])("a factory yields after %i s with a penalty of %i at level %i", (seconds, deBuff, level, expected) => {
  const { model } = ctrl;
  expect([model.getCurrMoney(1), model.isCangetMoney(1), model.isFullMoney(1)]).toEqual([0, false, false]);
  bring("SCreturnFactoryInfo", {
    factoryInfoList: [factory({ level, deBuff, lastDrawTime: NOW - seconds })],
  });
  ctrl.model.initData();
  expect([
    model.getCurrMoney(1),
    model.isCangetMoney(1),
    model.isFullMoney(1),
    model.getlastTime(1),
    model.getPeriodMoney(1),
  ]).toEqual(expected);
});

it("what a factory yields is taken once the server says so", () => {
  bring("SCreturnProduct", { type: 1, lastDrawTime: NOW, productCount: 5 });
  bring("SCreturnFactoryInfo", { factoryInfoList: [factory({ lastDrawTime: NOW - 300 })] });
  bring("SCreturnProduct", { type: 1, lastDrawTime: 0, productCount: 5 });
  expect([ctrl.model.getCurrMoney(1), seen]).toEqual([500, []]);
  bring("SCreturnProduct", { type: 1, lastDrawTime: NOW, productCount: 500 });
  expect([ctrl.model.getCurrMoney(1), seen]).toEqual([0, ["10007 x500"]]);
});

it("a captive who was persuaded holds out or surrenders, and the cells are asked for again", () => {
  const cells = [captive("1", { sp: 90 }), undefined].map((pow, cellId) =>
    Object.assign(new proto.CellStruct(), { cellId, pow }),
  );
  bring("SCreturnPrisonInfo", { cellList: cells });
  expect([ctrl.model.powCount, ctrl.model.cellCount]).toEqual([1, 2]);
  const answer = (operateCode: number, id = "1", messageResult = 1) => {
    seen.length = 0;
    const prisonerOfWar = captive(id, { sp: 70 });
    bring("SCreturnPersuade", { messageResult, operateCode, option: 3, prisonerOfWar });
    return [...seen];
  };
  const count = "CSgetPersuadeInfo";
  expect([answer(-1), answer(-1, "9"), answer(-2), answer(1, "1", 2), answer(1)]).toEqual([
    [count, "70 3"],
    [count, "undefined 3"],
    [count],
    ["CSgetPrisonInfo"],
    [count, "open PrisonPersuadeSussView 3", "CSgetPrisonInfo"],
  ]);
});

it("people who are taken together stand on one notice, until the server's list replaces it", () => {
  const taken = (id: string, hostageTime: number) =>
    captive(id, { originalOwnerId: "7", hostageTime, masterRoleName: "ann" });
  bring("SCreceiveHostageRequest", { powList: [taken("1", 5), taken("2", 5), taken("3", 6)] });
  const notices = () => [...ctrl.model.hostageNoticeData.values()].map((one) => one.hostageData.length);
  expect([notices(), seen]).toEqual([
    [2, 1],
    ["CSgetAllHostage", "CSgetFactoryInfo", "hostages"],
  ]);
  const record = Object.assign(new proto.HostageNoticeStruct(), {
    recordId: "40",
    allHostage: [taken("1", 5)],
  });
  bring("SCreturnAllHostage", { reHostage: [record], allHostage: [captive("8")] });
  bring("SCreturnOperateHostage", { resultCode: 1, operate: 1, recordId: ["40", "41"] });
  bring("SCreturnReceiveRansom", { resultCode: 1, powId: ["8"] });
  expect([notices(), ctrl.model.hostageNoticeData.get("40")?.status]).toEqual([[1], 1]);
  expect(ctrl.model.hostageData[0]?.ransomState).toBe(-1);
  seen.length = 0;
  bring("SCreturnOperateHostage", { resultCode: 2 });
  expect(seen).toEqual(["hostages"]);
});

it("a captive who isn't redeemed in time is lost, and only notices that the server has listed can be paid", () => {
  CPublic.hash.put(176, { id: 176, value: "100" } as never);
  const notice = (recordId: string, time: number, powState = 0) =>
    Object.assign(new proto.HostageNoticeStruct(), { recordId, time, powState });
  const hostages = [NOW - 99, NOW - 100, 0].map((hostageTime, i) => captive(`${i}`, { hostageTime }));
  bring("SCreturnAllHostage", {
    allHostage: hostages,
    reHostage: [notice("1", NOW - 99), notice("2", NOW - 100), notice("3", NOW - 500, 1)],
  });
  ctrl.model.addNoticeData([captive("9", { originalOwnerId: "7", hostageTime: NOW })]);
  ctrl.model.expireRansoms();
  expect(hostages.map(({ hostageState }) => hostageState)).toEqual([0, -2, 0]);
  expect([...ctrl.model.hostageNoticeData.values()].map(({ status }) => status)).toEqual([0, -2, 1, 0]);
  expect(ctrl.model.openNotices.map(({ recordId }) => recordId)).toEqual(["1"]);
});

it("a decoration counts once, and each may raise the prison", () => {
  for (const resultCode of [1, 1, 2]) bring("SCreturnBuildingDecoration", { resultCode, decorationId: 11 });
  expect([ctrl.model.decorationIds, seen]).toEqual([
    [11],
    ["built 11", "CSprisonUpgrade", "built 11", "CSprisonUpgrade"],
  ]);
});

it("the prison rises even if the connection broke right after the last piece of its level", () => {
  for (const [id, lv] of [
    [11, 1],
    [12, 1],
    [13, 2],
  ])
    CPrisonBuild.hash.put(id as number, { id, lv } as never);
  bring("SCreturnFinishedDecorationIds", { decorationIds: [11], prisonLevel: 1 });
  expect(seen).toEqual([]);
  bring("SCreturnFinishedDecorationIds", { decorationIds: [11, 12], prisonLevel: 1 });
  expect(seen).toEqual(["CSprisonUpgrade"]);
  seen.length = 0;
  bring("SCreturnFinishedDecorationIds", { decorationIds: [11, 12, 13], prisonLevel: 2 });
  expect(seen, "there is nothing above the highest level").toEqual([]);
});

it("asks for the cells after a new level, and for the factories after workers were sent", () => {
  bring("SCreturnPrisonUpgrade", { resultCode: 1, prisonLevel: 2 });
  bring("SCreturnSendWorker", { resultCode: 1, powIdList: ["5"] });
  expect(seen).toEqual(["CSgetPrisonInfo", "CSgetFactoryInfo", "close PrisonWorkerListView"]);
});

it("a claimed achievement gives way to the next one, the last stays", () => {
  const stage = (id: number, curValue: number, typeState = 0) =>
    Object.assign(new proto.PrisonSuccessStruct(), { id, curValue, maxValue: 10, typeState });
  const states = () => ctrl.model.achivementData.map(({ status }) => status);
  bring("SCreturnSuccessInfo", { successList: [stage(1, 10), stage(2, 3), stage(3, 10, 1)] });
  expect(states()).toEqual([0, 1, 2]);
  bring("SCreturnReceiveSuccess", { resultCode: 1, id: 1, nextSuccess: stage(4, 10) });
  expect(states()).toEqual([1, 2, 0]);
  bring("SCreturnReceiveSuccess", { resultCode: 1, id: 4 });
  expect(states()).toEqual([1, 2, 2]);
});

it.each([
  // left, seconds since one began to come back: left now, seconds to the next
  [0, 50, 0, 50],
  [0, 250, 2, 50],
  [1, 199, 2, 1],
  [2, 100, 3, 0],
  [0, 9000, 3, 0],
  [5, 100, 5, 0],
])("%i persuasions, %i seconds later", (persuadCount, seconds, count, next) => {
  CPublic.hash.put(170, { id: 170, value: "3;100" } as never);
  Object.assign(ctrl.model, { persuadCount, persuadeTime: NOW - seconds });
  expect([ctrl.model.regainPersuasions(), ctrl.model.persuadCount]).toEqual([next, count]);
});

it("shows the best captives first, of equals who came first, and empty cells last", () => {
  for (const [id, quality] of [
    [1, 1],
    [2, 4],
  ])
    CPrisoner.hash.put(id as number, { id, quality } as never);
  const pows = [
    undefined,
    captive("late", { hostageTime: 9 }),
    captive("early"),
    captive("best", { configId: 2 }),
  ];
  ctrl.model.setPrisonData(pows.map((pow, i) => Object.assign(new proto.CellStruct(), { cellId: i, pow })));
  const order = inCellOrder(ctrl.model.cellData).map(({ pow }) => pow?.prisonerOfWarId);
  expect(order).toEqual(["best", "early", "late", undefined]);
});
