import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { BaseController } from "../../core/module/BaseController";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { TimerMgr } from "../../core/time/TimerMgr";
import { setApp } from "../../core/trial";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { CAdorning } from "../../data/tables";
import { Component } from "../../platform/kit/Component";
import { type Message, type MsgName, NetMsg, UNANSWERED } from "../NetMsg";
import { proto } from "../proto";
import { EAttrType } from "./EAttrType";
import { RoleCtrl } from "./RoleCtrl";

let ctrl: RoleCtrl;
let log: string[];
const house = { myMansionId: 0 };
const estate = { myBankLvl: 0 };
const link = { roleInited: false };

const note =
  (name: string) =>
  (...args: unknown[]) => {
    log.push([name, ...args.filter((arg) => arg !== null)].join(" "));
  };

beforeEach(() => {
  setApp({
    NetManager: Object.assign(link, {
      finishLogin: note("finish"),
      finishReturn: note("return"),
      showNetOfflineView: note("kick"),
    }),
    ViewMgr: { bringPanel: note("open"), closePanel: note("close") },
    TipsMgr: { ErrorInfo: note("tip") },
    TimerMgr: new TimerMgr(),
    MainUtils: { showGdpAdd: note("gdp"), openOfflinePanel: note("offline") },
    BuildUtils: { getGuildModel: () => estate },
    MoveHouseUtils: { Model: house },
  });
  vi.spyOn(NotificationMgr, "sendNotification").mockImplementation((name, body) => note(name)(body ?? null));
  ctrl = new RoleCtrl();
  log = [];
});

/** Delivers a message and returns what it has caused. */
function bring<Name extends MsgName>(name: Name, fields: Partial<Message<Name>>): string[] {
  log = [];
  ctrl.handleMsg(NetMsg[name], Object.assign(new proto[name](), fields));
  return log;
}

const push = (...pairs: [key: EAttrType, value: number][]) =>
  bring("SCUpdateRoleStatu", { pairList: pairs.map(([key, value]) => ({ key, value })) });

it("fills the record, and then lets the player in", () => {
  const simpleRole = Object.assign(new proto.SimpleRoleData(), {
    roleId: "9007199254740993",
    roleLevel: 3,
    moneySpeed: 10,
  });
  const data = { simpleRole, knowledge: 200, mansionId: 4, bankLevel: 2, drawIdentityReward: 1 };
  expect(bring("SCRoleData", data)).toEqual([
    "UPDATE_ROLE_LVL",
    "UPDATE_ROLE_knowledge 200",
    "UPDATE_ROLE_MONEYSPEED",
    "UPDATE_ROLE_REPUTATION",
    "UPDATE_IDENTITY_SKIN_LIST",
    "UPDATE_FASHION_SKIN_LIST",
    "finish true",
    "open MainView",
    "ROLE_INIT_FINISH",
    "RE_CONNECT_SUCCEED",
  ]);
  expect(App.roleData).toMatchObject({ id: "9007199254740993", lvl: 3, lastRoleLv: 3, isCanAward: false });
  expect([house.myMansionId, estate.myBankLvl]).toEqual([4, 2]);

  link.roleInited = true;
  expect(bring("SCRoleData", data)).not.toContain("open MainView");
});

it("tells controllers of every login, and visible screens when they may be out of date", () => {
  vi.mocked(NotificationMgr.sendNotification).mockRestore();
  class MailCtrl extends BaseController {
    protected override onLogin(): void {
      log.push("mails");
    }
  }
  class MailPart extends BaseSimpleView {
    override askServer(): void {
      log.push(this.name);
    }
  }
  new MailCtrl();
  const shown = App.stage.root.addChild(new Component()).addChild(new MailPart());
  const left = App.stage.root.addChild(new MailPart());
  Object.assign(shown, { name: "shown" }).visible = false;
  left.removeFromParent();

  const login = (roleInited: boolean) => {
    log = [];
    link.roleInited = roleInited;
    bring("SCRoleData", { simpleRole: new proto.SimpleRoleData() });
    return log.filter((line) => !line.includes(" "));
  };
  expect(login(false)).toEqual(["mails"]);
  bring("SCHeartBeat", { sysTime: 1 });
  expect(login(true)).toEqual(["mails", "shown", "return"]);

  const evening = new Date(2026, 2, 11, 23, 59).getTime();
  // After the login, a new day begins. Later, the phone is away for a minute.
  const asked = [0, 50, 70, 80, 139, 199].map((seconds) => {
    log = [];
    bring("SCHeartBeat", { sysTime: evening + seconds * 1000 });
    return log.length;
  });
  expect([asked, ctrl.model.isCanAward]).toEqual([[0, 0, 1, 0, 0, 1], true]);
});

it("stops offering the daily reward when the server refuses it, whose day may begin later", () => {
  ctrl.model.isCanAward = true;
  expect([bring("SCGetDailyReward", { resultCode: UNANSWERED }), ctrl.model.isCanAward]).toEqual([[], true]);
  expect(bring("SCGetDailyReward", { resultCode: 0 })).toEqual(["UPDATE_ROLE_AWARD", "tip 領取失敗"]);
  expect(ctrl.model.isCanAward).toBe(false);
});

it("tells of what a push changed", () => {
  ctrl.model.moneySpeed = 100;
  expect(push([EAttrType.MONEYSPEED, 120])).toEqual([
    "gdp 20 100",
    "UPDATE_ROLE_MONEYSPEED",
    "UPDATE_ROLE_All",
  ]);
  expect(push([EAttrType.MONEYSPEED, 80])).toEqual(["UPDATE_ROLE_MONEYSPEED", "UPDATE_ROLE_All"]);
  const { SILVER, GOLD, KNOWLEDGE, LVL } = EAttrType;
  expect(
    push(
      [SILVER, 5],
      [GOLD, 7],
      [GOLD, 7],
      [KNOWLEDGE, 9],
      [KNOWLEDGE, 4],
      [LVL, 3],
      [LVL, 3],
      [77 as EAttrType, 1],
    ),
  ).toEqual([
    "UPDATE_ROLE_SILVER",
    "UPDATE_ROLE_GOLD",
    "UPDATE_ROLE_knowledge 9",
    "UPDATE_ROLE_knowledge 0",
    "UPDATE_ROLE_LVL",
    "UPDATE_ROLE_LVL",
    "UPDATE_ROLE_All",
  ]);
  expect(push()).toEqual([]);
});

it("shows missions that are newly done, but none that were done before the start", () => {
  const missions = (...states: number[]) =>
    bring("SCCastleInfo", {
      CastleMissionList: states.map((state, i) =>
        Object.assign(new proto.MissionData(), { missionId: i + 1, state }),
      ),
    });
  const done = ["SNYC_CASTLE_TASK", "open RoleTaskCompleteView"];
  expect(missions(1, 0)).toEqual(["SNYC_CASTLE_TASK"]);
  expect(missions(1, 1)).toEqual(done);
  expect(missions(1, 1)).toEqual(["SNYC_CASTLE_TASK"]);
  ctrl.model.lvl = 2;
  expect(missions(1, 0)).toEqual(done);
});

it("wears head, frame and title", () => {
  const rows = { 5: { painting: "head" }, 6: { painting: "frame" } };
  const title = { painting: "icon", painting2: "back", adorning_name: "首富" };
  for (const [id, row] of Object.entries({
    ...rows,
    7: { ...title, sub_type: 4 },
    8: { ...title, sub_type: 1 },
  })) {
    CAdorning.hash.put(id, row as never);
  }
  const { model: roleData } = ctrl;
  const image = (name: string) => `resource/assets/image/head/${name}.png`;
  roleData.selectAdorning = [5, 6, 7, 0];
  expect([roleData.currHeadRes, roleData.headKuangRes]).toEqual([image("head"), image("frame")]);
  expect(roleData.getTitleUrlAndName()).toEqual([image("icon"), image("back"), "亞洲首富"]);
  roleData.selectAdorning = [6, 5];
  expect([roleData.selectAdorning, roleData.currHeadId]).toEqual([[6, 5], 5]);
  roleData.selectAdorning = [99, 6, 8];
  expect([roleData.currHeadRes, roleData.titleName]).toEqual(["", "首富"]);
  roleData.selectAdorning = [5, 6, 0];
  expect(roleData.getTitleUrlAndName()).toEqual(["", "", ""]);
});

it("tells a kicked player why", () => {
  expect(bring("SCKickRoleOffline", { reason: 1 })).toEqual(["kick 帳號在別處登錄!", "KICK_ROLE 1"]);
  expect(bring("SCKickRoleOffline", { reason: 2 })).toEqual(["kick ", "KICK_ROLE 2"]);
});
