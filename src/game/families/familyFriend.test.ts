import { beforeEach, expect, it, vi } from "vitest";
import { AppConst } from "../../core/notice/AppConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { setApp } from "../../core/trial";
import { NetMsg } from "../../net/NetMsg";
import { BagUtils } from "../../ui/items/BagUtils";
import { FamilyFriendCtrl } from "./FamilyFriendCtrl";
import { FamilyFriendUtils } from "./FamilyFriendUtils";

const letter = (timeStap: number, read = 1) => ({ msg: `${timeStap}`, read, timeStap });
const family = (roleId: string, ...ls: object[]) => ({ simpleRoleDate: { roleId }, ls });
const sendOnce = vi.fn(() => true);
const checkBadge = vi.fn();

let ctrl: FamilyFriendCtrl;
const hear = (id: number, message: object) => ctrl.handleMsg(id, message);
const times = () => FamilyFriendUtils.getHistoryLetterList().map(({ timeStap }) => timeStap);

beforeEach(() => {
  ctrl = new FamilyFriendCtrl();
  setApp({
    ControllerMgr: { getCtr: () => Object.assign(ctrl, { CS_CheckModuleRedDot: checkBadge }) },
    NetManager: { sendOnce },
    TipsMgr: { ScaleTips: vi.fn() },
  });
  const fs = [family("1", letter(5), letter(9)), family("2", letter(7)), family("3"), { ls: [] }];
  hear(NetMsg.SCGetFriendList, { fs, historyMarriageObj: Array.from({ length: 60 }, () => family("8")) });
});

it("shows no more than there is room for", () => {
  expect([FamilyFriendUtils.getFFlist().length, FamilyFriendUtils.getHistorylist().length]).toEqual([3, 50]);
  hear(NetMsg.SCGetFriendList, {
    fs: Array.from({ length: 25 }, (_, i) => family(`${i}`)),
    historyMarriageObj: [],
  });
  expect(FamilyFriendUtils.getFFlist()).toHaveLength(20);
});

it("a new letter is unread until the server has marked it, where the server keeps it", () => {
  hear(NetMsg.SCSendLetterToOther, { simgame: { roleId: "1" }, ...letter(11, 0) });
  expect([times(), FamilyFriendUtils.checkHasRedPoint()]).toEqual([[5, 7, 9, 11], true]);
  expect(["1", "2"].map((id) => FamilyFriendUtils.getReadLetterIndex(id, 11))).toEqual([2, -1]);
  hear(NetMsg.SCReadLetter, { result: 2, roleId: "1", index: 2 });
  expect(FamilyFriendUtils.checkHasRedPoint()).toBe(true);
  hear(NetMsg.SCReadLetter, { result: 1, roleId: "1", index: 2 });
  expect(FamilyFriendUtils.checkHasRedPoint()).toBe(false);
});

it("a family that parts takes its letters along, whoever wanted it", () => {
  hear(NetMsg.SCDissolutionFriend, { resultCode: 2, roleId: "1" });
  expect(times()).toEqual([5, 7, 9]);
  hear(NetMsg.SCDissolutionFriend, { resultCode: 1, roleId: "1" });
  expect(times()).toEqual([7]);
  hear(NetMsg.SCDissolutionFriendOther, { roleId: "2" });
  expect([times(), FamilyFriendUtils.getFFlist().length]).toEqual([[], 1]);
});

it("what was written comes back when it wasn't sent: the server refuses, or took no paper before the line was lost", () => {
  const { drafts } = ctrl.model;
  let paper = 5;
  vi.spyOn(BagUtils, "getCountById").mockImplementation(() => paper);
  const write = (...ids: string[]) => {
    for (const id of ids) ctrl.reqCSSendLetter(id, `給${id}`);
    expect(drafts.size).toBe(0);
  };
  write("1", "2");
  hear(NetMsg.SCSendLetter, { resultCode: 2 });
  hear(NetMsg.SCSendLetter, { resultCode: 1 });
  expect([...drafts]).toEqual([["1", "給1"]]);
  drafts.clear();

  write("1", "2");
  NotificationMgr.sendNotification(AppConst.ROLE_INIT_FINISH);
  paper = 4;
  NotificationMgr.sendNotification("UPDATE_ITEM");
  expect([...drafts]).toEqual([["2", "給2"]]);
});
