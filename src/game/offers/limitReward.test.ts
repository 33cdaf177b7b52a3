import { beforeEach, expect, it, vi } from "vitest";
import { CtrlConst } from "../../core/module/CtrlConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { setApp } from "../../core/trial";
import { CActivityLimit, type CHomePage } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { EsystemType } from "../../ui/open/EsystemType";
import { LimitRewardCtrl } from "./LimitRewardCtrl";
import { isOffered } from "./offers";

const told: string[] = [];
const ErrorInfo = vi.fn();
let ctrl: LimitRewardCtrl;

const record = (activityGroupId: number, keyFlagValue: number, ...alreadyReceivedList: number[]) => ({
  ...{ activityGroupId, keyFlagValue, alreadyReceivedList },
});
const hear = <Name extends "SCrewardModuleResult" | "SConeTargetResult">(name: Name, fields: object) =>
  ctrl.handleMsg(NetMsg[name], Object.assign(new proto[name](), fields));

beforeEach(() => {
  told.length = 0;
  vi.spyOn(NotificationMgr, "sendNotification").mockImplementation((name) => void told.push(name));
  setApp({ TipsMgr: { ErrorInfo } });
  for (const [id, group, parameter] of [
    [31, 3, 10],
    [32, 3, 20],
    [33, 3, 30],
    [71, 7, 1],
  ] as const)
    CActivityLimit.hash.put(id, { id, group, parameter } as never);
  ctrl = new LimitRewardCtrl();
});

it("lists groups by their ids, and in each what can be claimed first", () => {
  hear("SCrewardModuleResult", { resultList: [record(7, 0), record(3, 20, 31), record(9, 5)] });
  const { model } = ctrl;
  expect(model.groups.map(({ id }) => id)).toEqual([31, 71]);
  expect(model.targetsIn(3).map((target) => `${target.id} ${model.stateOf(target)}`)).toEqual([
    "32 complete",
    "33 doing",
    "31 end",
  ]);
});

it("changes nothing when a claim is refused", () => {
  hear("SCrewardModuleResult", { resultList: [record(3, 20, 31)] });
  hear("SConeTargetResult", { result: 2 });
  expect([ctrl.model.targetsIn(3)[0]?.id, ErrorInfo.mock.calls]).toEqual([32, [["領取失敗"]]]);
  hear("SConeTargetResult", { result: 1, resultListOfOne: record(3, 20, 31, 32) });
  expect(ctrl.model.targetsIn(3)[0]?.id).toBe(33);
  expect(told).toEqual(["UPDATE_LIMIT_AWARD_ALL_STATUS", "UPDATE_LIMIT_AWARD_LIST_DETAILS"]);
});

const { Limit_Recharge, Ten_Million, Secret_Volume } = EsystemType;

interface Feature {
  isOpen?: boolean;
  show?: number;
  hasOffers?: boolean;
  isOver?: boolean;
}

it.each<[how: string, id: EsystemType, Feature, isThere: boolean]>([
  ["open", Secret_Volume, {}, true],
  ["closed", Secret_Volume, { isOpen: false }, false],
  ["closed, but always shown", Secret_Volume, { isOpen: false, show: 1 }, true],
  ["open, but never shown", Secret_Volume, { show: 2 }, false],
  ["without an offer", Limit_Recharge, { hasOffers: false }, false],
  ["with an offer", Limit_Recharge, { hasOffers: true }, true],
  ["running while its feature is closed", Ten_Million, { isOpen: false, isOver: false }, true],
  ["over while its feature is open", Ten_Million, { isOver: true }, false],
])(
  "shows a tab or not: %s",
  (_, id, { isOpen = true, show = 0, hasOffers = false, isOver = true }, isThere) => {
    const models: Partial<Record<CtrlConst, object>> = {
      [CtrlConst.LimitRechargeCtrl]: { totalOpenFlag: () => hasOffers },
      [CtrlConst.RecruitWealthCtrl]: { closeTenMillionFlag: isOver },
    };
    setApp({
      SysOpenMgr: { checkIsOpen: () => ({ val: isOpen }) },
      ControllerMgr: { getCtr: (ctrlId: CtrlConst) => ({ model: models[ctrlId] }) },
    });
    expect(isOffered({ id, show } as CHomePage)).toBe(isThere);
  },
);
