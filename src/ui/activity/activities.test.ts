import { beforeEach, expect, it, vi } from "vitest";
import { CtrlConst } from "../../core/module/CtrlConst";
import { setApp } from "../../core/trial";
import { CActivity } from "../../data/tables";
import { LimitRankCtrl } from "../../game/races/LimitRankCtrl";
import { LimitRankUtil } from "../../game/races/LimitRankUtil";
import { NetMsg } from "../../net/NetMsg";
import { frames } from "../../platform/time/Frames";
import { EsystemType } from "../open/EsystemType";
import { ActivityCtrl } from "./ActivityCtrl";
import { ActivityUtils } from "./ActivityUtils";

const BOSS = 301;
const RACE = 501;
const LATE_RACE = 502;
const GIFTS = 401;
const UNKNOWN = 9;

let ctrl: ActivityCtrl;
let log: string[];

const note = (text: string) => (name: string, body?: unknown) => {
  log.push([text, name, body && JSON.stringify(body)].filter(Boolean).join(" "));
};

beforeEach(() => {
  for (const [id, type, entrance] of [
    [BOSS, 3, 3],
    [GIFTS, 5, 4],
    [RACE, 16, 5],
    [LATE_RACE, 16, 5],
  ]) {
    CActivity.hash.put(id, { id, type, entrance } as never);
  }
  ctrl = new ActivityCtrl();
  const ctrls: { [Id in CtrlConst]?: object } = {
    [CtrlConst.ActivityCtrl]: ctrl,
    [CtrlConst.LimitRankCtrl]: new LimitRankCtrl(),
  };
  setApp({
    LimitRankUtil,
    ControllerMgr: {
      getCtr: (id: CtrlConst) => ctrls[id] ?? { CS_CheckModuleRedDot: note("check") },
    },
    NetManager: { sendMsg: (id: number, message: object) => note("send")(`${id}`, message) },
    SoundMgr: { playEffect: note("play") },
  });
  vi.spyOn(console, "warn").mockImplementation(() => {});
  vi.spyOn(ctrl, "sendNotification").mockImplementation(note("tell"));
  log = [];
});

const activity = (activityId: number, openTime = 1) => ({ activityId, openTime, closeTime: 2 });

function bring(name: keyof typeof NetMsg, message: object): string[] {
  log = [];
  ctrl.handleMsg(NetMsg[name], message);
  return log;
}

const ids = (list: { activityId: number }[]) => list.map(({ activityId }) => activityId);

it("follows an activity from its announcement to its end", () => {
  expect(bring("SCPreviewActivity", { activity: activity(GIFTS) })).toEqual([
    "tell UPDATE_ACT_LIST",
    "tell ACT_Preview_Update [401]",
  ]);
  expect([ActivityUtils.actIsAdvance(GIFTS), ActivityUtils.actIsOpen(GIFTS)]).toEqual([true, false]);
  bring("SCOpenActivity", { activity: activity(GIFTS, 5) });
  expect(log).toEqual(["tell UPDATE_ACT_LIST", "tell ACT_Start_Update [401]"]);
  expect(ActivityUtils.getAllActList()).toHaveLength(1);
  expect(ActivityUtils.getActData(GIFTS)).toMatchObject({ openTime: 5, actIsOpen: true });
  expect(bring("SCCloseActivity", { activityId: GIFTS })).toEqual([
    "tell UPDATE_ACT_LIST",
    "tell ACT_End_Update [401]",
  ]);
  expect(ActivityUtils.getAllActList()).toEqual([]);
});

it("lists what runs, with a fanfare for a race", () => {
  bring("SCOpenActivity", { activity: activity(BOSS) });
  bring("SCActivityList", { ActivityList: [LATE_RACE, UNKNOWN, RACE, GIFTS].map((id) => activity(id)) });
  expect(log).toEqual(["tell UPDATE_ACT_LIST"]);
  frames.advance(500);
  expect(log).toContain("play chongbanghuodong");
  expect(ids(ActivityUtils.getAllActList())).toEqual([LATE_RACE, UNKNOWN, RACE, GIFTS]);
  expect(ids(ActivityUtils.getAllActList(5))).toEqual([LATE_RACE, RACE]);
  expect(ids(ActivityUtils.getSameTypeActList(16))).toEqual([RACE, LATE_RACE]);
  expect([ActivityUtils.actIsOpen(UNKNOWN), ActivityUtils.getActType(UNKNOWN)]).toEqual([true, undefined]);
  expect(bring("SCOpenActivity", { activity: activity(BOSS) })).toContain("play chongbanghuodong");
});

it.each([
  [BOSS, [`check ${EsystemType.Hunting}`]],
  [RACE, [`send ${NetMsg.CSActivityStateInCalc} {"aId":[501,502]}`, `check ${EsystemType.Rank_activity}`]],
  [GIFTS, []],
  [UNKNOWN, []],
])("asks for badges of rewards when activity %i ends", (activityId, then) => {
  expect(bring("SCCloseActivity", { activityId }).slice(2)).toEqual(then);
});
