import { beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { TimerMgr } from "../../core/time/TimerMgr";
import { NetMsg, UNANSWERED } from "../../net/NetMsg";
import { CreateRoleCtrl } from "./CreateRoleCtrl";
import { nameRefusal } from "./nameRefusal";

const NetManager = {
  roleInited: false,
  sendMsg: vi.fn(),
  showNetOfflineView: vi.fn(),
  finishLogin: vi.fn(),
  login: vi.fn(),
};
const ViewMgr = { bringPanel: vi.fn(), closePanel: vi.fn() };
const managers = { NetManager, ViewMgr, TimerMgr: new TimerMgr(), TipsMgr: { ScaleTips: vi.fn() } };
App.provide(
  Object.fromEntries(
    Object.entries(managers).map(([name, manager]) => [name, { getInstance: () => manager }]),
  ),
);
const ctrl = new CreateRoleCtrl();

beforeEach(() => {
  vi.clearAllMocks();
});

it("tells why a login was refused, or lets the player create a role", () => {
  const login = (message: object) =>
    ctrl.handleMsg(NetMsg.SCLogin, { resultCode: 2, forbiddenTime: 0, ...message });

  login({ forbiddenTime: new Date(2025, 2, 5, 8, 5, 9).getTime() });
  expect(NetManager.showNetOfflineView).toHaveBeenCalledWith(
    "該帳號已被封,解封時間為：2025年3月5日8時5分9秒",
  );
  expect(ViewMgr.bringPanel).not.toHaveBeenCalled();

  login({});
  expect(ViewMgr.bringPanel).toHaveBeenCalledWith("CreateRoleMainView");

  NetManager.roleInited = true;
  login({});
  expect(NetManager.showNetOfflineView).toHaveBeenLastCalledWith();
  expect(ViewMgr.bringPanel).toHaveBeenCalledOnce();
});

it("logs in when the connection opens and when a role was made, but never without an account", () => {
  App.accountId = "";
  NotificationMgr.sendNotification("REQ_ROLE_LOGIN");
  expect(NetManager.sendMsg).not.toHaveBeenCalled();
  App.accountId = "mei";
  NotificationMgr.sendNotification("REQ_ROLE_LOGIN");
  ctrl.handleMsg(NetMsg.SCCreateRole, { resultCode: 1 });
  ctrl.handleMsg(NetMsg.SCCreateRole, { resultCode: 2 });
  const login = { userName: "mei", platform: 1, clientVersion: "1.0.0", serverId: 1, deviceId: "123" };
  expect(NetManager.sendMsg.mock.calls).toEqual([[NetMsg.CSLogin, expect.objectContaining(login)]]);
  expect(NetManager.login).toHaveBeenCalledOnce();
  ctrl.handleMsg(NetMsg.SCCreateRole, { resultCode: UNANSWERED });
  expect(managers.TipsMgr.ScaleTips.mock.calls).toEqual([["創角失敗"]]);
});

it.each([
  ["一二三四五六七八", ""],
  ["一二三四五六七八九", "名字過長"],
  ["a b", "名字含有特殊字符"],
  ["", "請輸入名字"],
])("says of the name %j: %j", (name, refusal) => {
  expect(nameRefusal(name)).toBe(refusal);
});
