import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { LangMgr } from "../../core/text/LangMgr";
import { setApp } from "../../core/trial";
import { CActivity, CChapterBasic, CSystemOpen, CTask, CText } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { ActivityCtrl } from "../activity/ActivityCtrl";
import { ActivityStatusEnum } from "../activity/ActivityStatusEnum";
import { SystemOpenCtrl } from "./SystemOpenCtrl";
import { SystemOpenMgr } from "./SystemOpenMgr";

const TIP = 1;
const ID = 500;

const texts: [number, string][] = [
  [TIP, "[0]/[1]/[2]"],
  [414003, "level [0]"],
  [414006, "task [0] [1]"],
  [408019, "confidants [0]"],
];
const hero = (dgLv: number) => ({ dgLv });
const house = { getMyHouseId: () => 4 };
const pass = { passInfo: null as object | null };
const tips = { ScaleTips: vi.fn() };

const mgr = new SystemOpenMgr();
let ctrl: SystemOpenCtrl;

function row(id: number, fields: object): void {
  const empty = { condition: "[]", condition2: "", tips: 0, window: 0, goToDec: "", systemName: `n${id}` };
  CSystemOpen.hash.put(id, { id, ...empty, ...fields } as never, true);
}

beforeEach(() => {
  CActivity.hash.put(7, { id: 7, type: 5 } as never);
  CChapterBasic.hash.put(2, { id: 2, chapter_name: "south" } as never);
  CTask.hash.put(1011, { id: 1011, title: "mill" } as never);
  for (const [id, des] of texts) CText.hash.put(id, { id, des } as never);
  ctrl = new SystemOpenCtrl();
  const activities = new ActivityCtrl();
  activities.model.put({ activityId: 7, openTime: 0, closeTime: 0 }, ActivityStatusEnum.doing);
  const controllers = { 20: ctrl, 33: activities } as Record<number, unknown>;
  pass.passInfo = { chapterId: 2, sectionId: 9, passed: 0 };
  tips.ScaleTips.mockClear();
  setApp({
    ControllerMgr: { getCtr: (id: number) => controllers[id] },
    LangMgr: new LangMgr(),
    TimerMgr: { ServerOpenDays: 3 },
    TipsMgr: tips,
    ViewMgr: { bringPanel: vi.fn() },
    roleData: { lvl: 12 },
    ServantUtil: { ActServantList: () => [hero(10), hero(25)] },
    BuildUtils: { getGuildModel: () => ({ myBankLvl: 2 }) },
    BosomUtils: { getActBosomAry: () => [{}] },
    GuildUtils: { getMyGuildLvl: () => -1 },
    MarryUtils: { getMarryPupilNum: () => 0 },
    MoveHouseUtils: house,
    PassUtil: { Model: pass },
    PupilUtils: { Model: { hasAdultPupil: true } },
    TaskUtil: { currTaskCfg: () => ({ id: 1001 }) },
  });
});

type Case = [conditions: number[][], val: boolean, msg: string | undefined, fields?: object];

it.each<Case>([
  [[], true, undefined],
  [[[1, 12]], true, undefined],
  [[[1, 13]], false, "level 13"],
  [[[1, 13]], false, "13/[1]/[2]", { tips: TIP }],
  [
    [
      [1, 10],
      [5, 3],
    ],
    false,
    "[0]/[1]/[2]",
    { tips: TIP },
  ],
  [[[2, 2, 10]], true, "2/10/[2]", { tips: TIP }],
  [[[2, 2, 11]], false, "2/11/[2]", { tips: TIP }],
  [[[2, 2, 11]], true, "2/11/[2]", { tips: TIP, condition2: "[[1,1],[2,1,25]]" }],
  [[[3, 2, 4]], true, undefined],
  [[[3, 2, 5]], false, "2/south/5", { tips: TIP }],
  [[[4, 3]], true, undefined],
  [[[4, 4, 0]], false, "4/0/[2]", { tips: TIP }],
  [[[6, 1]], false, undefined],
  [[[7, 1]], false, undefined],
  [
    [
      [8, 1],
      [9, 4],
      [10, 1],
      [11, 0],
      [12, 0],
      [14, 0],
    ],
    true,
    undefined,
  ],
  [
    [
      [10, 2],
      [1, 99],
    ],
    false,
    "confidants 2",
  ],
  [[[13, 1011]], false, "task 1011 mill", { tips: 414006 }],
  [[[13, 1011]], false, "[0]/[1]/[2]", { tips: TIP }],
  [[[15, 7]], true, undefined],
  [[[15, 8]], false, undefined],
  [[[16, 0]], false, undefined],
  [[[7], [99]], true, undefined],
])("%j: %s, %s", (conditions, val, msg, fields) => {
  row(ID, { condition: JSON.stringify(conditions), ...fields });
  expect(mgr.checkIsOpen(ID, true)).toEqual({ val, msg });
  expect(tips.ScaleTips.mock.calls).toEqual(val || msg === undefined ? [] : [[msg]]);
});

it("shows the reason only if it is asked to", () => {
  row(ID, { condition: "[[1,13]]", tips: TIP });
  expect(mgr.checkIsOpen(ID).msg).toBe("[0]/[1]/[2]");
  expect(mgr.checkIsOpen(ID, true, true).msg).toBe("13/[1]/[2]");
  expect(tips.ScaleTips).not.toHaveBeenCalled();
  expect(mgr.checkIsOpen(9999)).toEqual({ val: true });
});

it("believes the server before the table, except about activities", () => {
  row(1, { condition: "[[1,99]]" });
  row(2, { condition: "[[15,8]]" });
  ctrl.handleMsg(NetMsg.SCSysOpenId, { sysId: [1, 2] });
  expect([1, 2].map((id) => mgr.checkIsOpen(id).val)).toEqual([true, false]);
});

it("announces the first new feature that is worth it", () => {
  for (const id of [60, 25]) row(id, { window: 1, icon: "x" });
  row(61, {});
  const update = vi.spyOn(NotificationMgr, "sendNotification");
  ctrl.handleMsg(NetMsg.SCSysOpenId, { sysId: [25] });
  ctrl.handleMsg(NetMsg.SCUpdateSysOpenId, { newOpenSysId: [] });
  ctrl.handleMsg(NetMsg.SCUpdateSysOpenId, { newOpenSysId: [61, 60, 25, 777] });
  expect(ctrl.model.openSysIds).toEqual([25, 61, 60, 777]);
  expect(update).toHaveBeenCalledTimes(2);
  expect(vi.mocked(App.ViewMgr.bringPanel).mock.calls).toEqual([
    ["SystemOpenView", [expect.objectContaining({ sysId: 60, sys_name: "n60", iconUrl: "x" })]],
  ]);
});

it("tells how to get to a feature", () => {
  row(1, { goToDec: "【關卡】貿易獲得】x" });
  row(2, { goToDec: "【關卡】" });
  expect([1, 2, 9999].map((id) => mgr.getBackSuffix(id))).toEqual(["貿易獲得", "暫無", "暫無"]);
});
