import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { CActivityGift, CFirstGift, CRechargeGoods } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { EsystemType } from "../../ui/open/EsystemType";
import { firstDue } from "./DayGiftPanel";
import { dayEnd } from "./dayLeft";
import { LimitChargeUtil } from "./LimitChargeUtil";
import { LimitRechargeCtrl } from "./LimitRechargeCtrl";
import { inRowOrder } from "./offerRows";

const told: string[] = [];
const sendOnce = vi.fn();
let ctrl: LimitRechargeCtrl;

beforeEach(() => {
  vi.restoreAllMocks();
  told.length = 0;
  sendOnce.mockReset();
  vi.spyOn(NotificationMgr, "sendNotification").mockImplementation((name) => void told.push(name));
  App.provide({
    NetManager: { getInstance: () => ({ sendOnce }) as never },
    ControllerMgr: {
      getInstance: () => ({ getCtr: (id: CtrlConst) => id === CtrlConst.LimitRechargeCtrl && ctrl }) as never,
    },
  });
  ctrl = new LimitRechargeCtrl();
  CRechargeGoods.hash.put(10, { id: 10, USD: "0" } as never);
  CRechargeGoods.hash.put(11, { id: 11, USD: "0.99" } as never);
  CFirstGift.hash.put(1, { id: 1, type: 1 } as never);
  for (const [id, type, rechargeGood] of [
    [101, 3, 10],
    [102, 3, 11],
    [201, 4, 0],
  ])
    CActivityGift.hash.put(id as number, { id, type, rechargeGood } as never);
});

const record = (activityGroupId: number, ...targets: [targetId: number, status: number][]) => ({
  activityGroupId,
  keyFlagValue: 0,
  limitedTimeReChargeIds: targets.map(([targetId, status]) => ({ targetId, status, remainingPurchases: 1 })),
});
const hear = (
  name: "SCLimRechargeResult" | "SClimRechargeOneTargetResult" | "SCfirstChargeStatus",
  fields: object,
) => ctrl.handleMsg(NetMsg[name], Object.assign(new proto[name](), fields));

it("keeps the kinds that a reply doesn't mention", () => {
  const { model } = ctrl;
  hear("SCLimRechargeResult", { resultList: [record(1, [1, 2]), record(4, [201, 2])] });
  hear("SCLimRechargeResult", { resultList: [record(4, [201, 1]), record(6)] });
  expect(model.limitAry.map(({ activityGroupId }) => activityGroupId)).toEqual([1, 4, 6]);
  expect([1, 201, 102].map((id) => model.getOnlyInfoById(id)?.status)).toEqual([2, 1, undefined]);
  expect([model.firstGiftRedPoint(), model.everyDayRechargeRedPoint()]).toEqual([false, true]);
});

it("changes nothing when a claim is refused", () => {
  hear("SCLimRechargeResult", { resultList: [record(4, [201, 1])] });
  hear("SClimRechargeOneTargetResult", { result: 2, resultListOfOne: record(4, [201, 4]) });
  expect([told.length, ctrl.model.getOnlyInfoById(201)?.status]).toEqual([1, 1]);
  hear("SClimRechargeOneTargetResult", { result: 1, resultListOfOne: record(4, [201, 4]) });
  hear("SClimRechargeOneTargetResult", { result: 1, resultListOfOne: record(5) });
  expect([told.length, ctrl.model.getOnlyInfoById(201)?.status, ctrl.model.limitAry.length]).toEqual([
    3, 4, 1,
  ]);
});

it("lists what can be claimed first, what was claimed last, and each by its id", () => {
  const ladder = [201, 202, 203, 204].map((id) => ({ id, type: 4 }) as never);
  for (const row of ladder) CActivityGift.hash.put((row as CActivityGift).id, row);
  hear("SCLimRechargeResult", { resultList: [record(4, [201, 4], [202, 2], [203, 1], [204, 2])] });
  expect(inRowOrder(LimitChargeUtil.getGiftBagByType(4)).map(({ id }) => id)).toEqual([203, 202, 204, 201]);
});

it.each([
  [[4, 1, 3], 1],
  [[4, 3, 2], 1],
  [[4, 4, 4], 0],
  [[undefined, undefined, undefined], 0],
])("of gifts in the states %o number %i shows first", (states, day) => {
  expect(firstDue(states)).toBe(day);
});

it.each([
  [[23, 59, 30], 30],
  [[0, 0, 0], 86_400],
])("at %o a day has %i seconds left", ([hours, minutes, seconds], left) => {
  const now = new Date(2026, 4, 3, hours, minutes, seconds).getTime();
  expect((dayEnd(now) - now) / 1000).toBe(left);
});

it.each([
  [101, 1, true],
  [101, 2, true],
  [101, 4, false],
  [102, 1, false],
])("bag %i in state %i shows a badge: %s", (id, status, isOn) => {
  hear("SCLimRechargeResult", { resultList: [record(3, [id, status])] });
  expect(ctrl.model.preferntialGiftRedPoint()).toBe(isOn);
});

it("claims a row of either table, and nothing else, and asks whether the badge stays on", () => {
  const check = vi.spyOn(RedPointUtil, "handleReqPointUpdate").mockReturnValue();
  for (const id of [1, 201, 999]) ctrl.CS_getLimRechargeOneTarget(id);
  expect(sendOnce.mock.calls.map(([, fields]) => fields)).toEqual([
    { singleTargetId: 1, activityGroupId: 1 },
    { singleTargetId: 201, activityGroupId: 4 },
  ]);
  expect(check.mock.calls).toEqual([[EsystemType.Limit_Recharge], [EsystemType.Limit_Recharge]]);
});

it.each([
  [1, 0, true],
  [0, 1, true],
  [0, 0, false],
  [2, 0, false],
])(
  "with the status %i of the first gifts and %i activities, offers are there: %s",
  (closeStatus, running, isOpen) => {
    vi.spyOn(ActivityUtils, "getSameTypeActList").mockReturnValue(Array(running).fill({}));
    hear("SCfirstChargeStatus", { closeStatus });
    expect(ctrl.model.totalOpenFlag()).toBe(isOpen);
  },
);
