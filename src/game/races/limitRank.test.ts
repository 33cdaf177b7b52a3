import { beforeEach, expect, it } from "vitest";
import { CtrlConst } from "../../core/module/CtrlConst";
import { setApp } from "../../core/trial";
import { CActivity, type CTopReward } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { ActivityCtrl } from "../../ui/activity/ActivityCtrl";
import { LimitRankCtrl } from "./LimitRankCtrl";
import { groupsNow } from "./LimitRankMainView";
import { rankingDes } from "./LimitRankSelfRewrdItem";
import { LimitRankUtil } from "./LimitRankUtil";

const [GDP, GUILDS, GOLD] = [506, 507, 502];
const NOW = 1_000_000;

let ctrl: LimitRankCtrl;
let activities: ActivityCtrl;

beforeEach(() => {
  for (const [id, type] of [
    [GOLD, 17],
    [GDP, 21],
    [GUILDS, 22],
  ] as const)
    CActivity.hash.put(id, { id, type, entrance: 5 } as never);
  ctrl = new LimitRankCtrl();
  activities = new ActivityCtrl();
  const ctrls: { [Id in CtrlConst]?: object } = {
    [CtrlConst.ActivityCtrl]: activities,
    [CtrlConst.LimitRankCtrl]: ctrl,
  };
  setApp({
    ControllerMgr: { getCtr: (id: CtrlConst) => ctrls[id] },
    TimerMgr: { serverUnixtime: NOW },
  });
});

const settle = (...aIds: number[]) =>
  ctrl.handleMsg(NetMsg.SCActivityStateInCalc, {
    data_array: aIds.map((aId) => ({ aId, isInCalcState: 1, CalcStateEndTime: NOW + 3_599_999 })),
  });
const put = (activityId: number, status: number) =>
  activities.model.put({ activityId, openTime: 0, closeTime: NOW + 90_061_000 }, status);
const listed = () =>
  groupsNow().map(({ isRunning, races }) => [isRunning, ...races.map(({ activityId }) => activityId)]);

it("a race is listed once: while it runs, or else while its rewards can be claimed", () => {
  expect(listed()).toEqual([]);
  put(GUILDS, 1);
  expect([LimitRankUtil.isHaveLimitRank(), listed()]).toEqual([true, []]);
  put(GUILDS, 2);
  put(GDP, 2);
  settle(GUILDS, GOLD);
  expect(listed()).toEqual([
    [true, GDP, GUILDS],
    [false, GOLD],
  ]);
  expect([GDP, GOLD].map((id) => LimitRankUtil.stateDes(id))).toEqual(["進行中:25:01:01", "領獎中:00:59:59"]);
  settle();
  expect([listed(), LimitRankUtil.judgeIsHaveSettlement()]).toEqual([[[true, GDP, GUILDS]], false]);
  expect(LimitRankUtil.stateDes(GOLD)).toBe("領獎中:00:00:00");
});

it("the player's own reward and that of the region are claimed separately", () => {
  const claimed = () => [false, true].map((ofRegion) => ctrl.model.getRewardState(GDP, ofRegion));
  const hear = (resultCode: number, regionServer: number) =>
    ctrl.handleMsg(NetMsg.SCReceivedReward, { resultCode, aId: GDP, regionServer });
  hear(2, 0);
  expect(claimed()).toEqual([false, false]);
  hear(1, 1);
  expect(claimed()).toEqual([false, true]);
  hear(1, 0);
  expect([claimed(), ctrl.model.stateAry.length]).toEqual([[true, true], 1]);
});

it.each([
  [
    [1, 2, 3, 10, 50, -1],
    ["第1名", "第2名", "第3名", "第4-10名", "第11-50名", "參與獎"],
  ],
  [
    [10, -1],
    ["第1-10名", "參與獎"],
  ],
])("bands that end at %j", (ends, titles) => {
  const bands = ends.map((level_1) => ({ level_1 }) as CTopReward);
  expect(bands.map((band, i) => rankingDes(band, bands[i - 1]))).toEqual(titles);
});
