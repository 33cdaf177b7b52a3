import { beforeEach, expect, it, vi } from "vitest";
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
let isOnItsWay = false;

let ctrl: FamilyFriendCtrl;
const hear = (id: number, message: object) => ctrl.handleMsg(id, message);
const times = () => FamilyFriendUtils.getHistoryLetterList().map(({ timeStap }) => timeStap);

beforeEach(() => {
  ctrl = new FamilyFriendCtrl();
  setApp({
    ControllerMgr: { getCtr: () => Object.assign(ctrl, { CS_CheckModuleRedDot: checkBadge }) },
    NetManager: { sendOnce, isAwaited: () => isOnItsWay },
    TipsMgr: { ScaleTips: vi.fn() },
  });
  const fs = [family("1", letter(5), letter(9)), family("2", letter(7)), family("3"), { ls: [] }];
  hear(NetMsg.SCGetFriendList, { fs, historyMarriageObj: Array.from({ length: 60 }, () => family("8")) });
});

it("shows no more families than there is room for", () => {
  expect([FamilyFriendUtils.getFFlist().length, FamilyFriendUtils.getHistorylist().length]).toEqual([3, 50]);
  hear(NetMsg.SCGetFriendList, {
    fs: Array.from({ length: 25 }, (_, i) => family(`${i}`)),
    historyMarriageObj: [],
  });
  expect(FamilyFriendUtils.getFFlist()).toHaveLength(20);
});

it("a new letter is unread until the server has marked it, and is named by its place in the server's list", () => {
  hear(NetMsg.SCSendLetterToOther, { simgame: { roleId: "1" }, ...letter(11, 0) });
  expect([times(), FamilyFriendUtils.checkHasRedPoint()]).toEqual([[5, 7, 9, 11], true]);
  expect(["1", "2"].map((id) => FamilyFriendUtils.getReadLetterIndex(id, 11))).toEqual([2, -1]);
  hear(NetMsg.SCReadLetter, { result: 2, roleId: "1", index: 2 });
  expect(FamilyFriendUtils.checkHasRedPoint()).toBe(true);
  hear(NetMsg.SCReadLetter, { result: 1, roleId: "1", index: 2 });
  expect(FamilyFriendUtils.checkHasRedPoint()).toBe(false);
});

it("a family that parts takes its letters along, whichever side has ended the link", () => {
  hear(NetMsg.SCDissolutionFriend, { resultCode: 2, roleId: "1" });
  expect(times()).toEqual([5, 7, 9]);
  hear(NetMsg.SCDissolutionFriend, { resultCode: 1, roleId: "1" });
  expect(times()).toEqual([7]);
  hear(NetMsg.SCDissolutionFriendOther, { roleId: "2" });
  expect([times(), FamilyFriendUtils.getFFlist().length]).toEqual([[], 1]);
});

it("a letter comes back if it wasn't sent: the server refuses, keeps silent, or took no paper before the connection was lost", () => {
  const { drafts } = ctrl.model;
  let paper = 5;
  vi.spyOn(BagUtils, "getCountById").mockImplementation(() => paper);
  const write = (id: string, msg: string) => ctrl.reqCSSendLetter(id, msg);
  write("1", "first");
  // Letters that are written meanwhile, whether kept, blank or sent, don't replace the one that comes back.
  ctrl.model.keepDraft("1", "second");
  ctrl.model.keepDraft("1", "    ");
  hear(NetMsg.SCSendLetter, { resultCode: 2 });
  write("1", "third");
  hear(NetMsg.SCSendLetter, { resultCode: 1 });
  expect([...drafts]).toEqual([["1", ["second", "first"]]]);
  drafts.clear();

  write("1", "unheard");
  write("2", "refused");
  hear(NetMsg.SCSendLetter, { resultCode: 2 });
  expect([...drafts]).toEqual([
    ["1", ["unheard"]],
    ["2", ["refused"]],
  ]);
  drafts.clear();

  for (const left of [4, 4]) {
    write("1", `with ${paper}`);
    paper = left;
    NotificationMgr.sendNotification("LINE_RESTORED");
  }
  expect([...drafts]).toEqual([["1", ["with 4"]]]);

  // A tip wouldn't tell which of two letters was refused.
  isOnItsWay = true;
  expect(write("3", "too early")).toBe(false);
});
