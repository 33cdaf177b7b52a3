import { beforeEach, expect, it, vi } from "vitest";
import { CtrlConst } from "../../core/module/CtrlConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { setApp } from "../../core/trial";
import { CTimeLimitGift } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { root } from "../../platform/kit/Root";
import { stage } from "../../platform/stage/Stage";
import { frames } from "../../platform/time/Frames";
import { useScreens } from "../../ui/widgets/trial";
import { LimitTimeGBCtrl } from "./LimitTimeGBCtrl";
import { LimitTimeGBMainView } from "./LimitTimeGBMainView";
import { LimitTimeGBUtil } from "./LimitTimeGBUtil";

const NOW = 1_000_000_000;
const clock = { serverUnixtime: NOW };
const bringPanel = vi.fn();
const closePanel = vi.fn();
const isShow = (name: string) => shown.includes(name);
let shown: string[];
let announcements: { areGoing: boolean };
let guideView: { isPointing: boolean };
let told: number;
const ctrl = new LimitTimeGBCtrl();

/** Each bag is on sale for five minutes. */
const bag = (id: number, secondsLeft: number, BuyTimes = 0) =>
  Object.assign(new proto.LimitPage(), {
    id,
    baseId: 1,
    BuyTimes,
    createTime: NOW - (300 - secondsLeft) * 1000,
  });
const bring = (show: number, ...limitPage: proto.LimitPage[]) =>
  ctrl.handleMsg(NetMsg.SCLimitPage, Object.assign(new proto.SCLimitPage(), { limitPage, show }));
const ids = () => LimitTimeGBUtil.Model.giftBagAry.map(({ id }) => id);

beforeEach(() => {
  vi.clearAllMocks();
  shown = [];
  announcements = { areGoing: false };
  guideView = { isPointing: false };
  told = 0;
  clock.serverUnixtime = NOW;
  vi.spyOn(NotificationMgr, "sendNotification").mockImplementation(() => void told++);
  CTimeLimitGift.hash.put(1, { id: 1, timeLimit: 300, triesLimit: 2 } as never);
  setApp({
    TimerMgr: clock,
    NetManager: { sendMsg() {} },
    guideView,
    ViewMgr: { bringPanel, closePanel, announcements, isShow },
    ControllerMgr: { getCtr: (id: CtrlConst) => (id === CtrlConst.LimitTimeGBCtrl ? ctrl : null) },
  });
  ctrl.model.remove(() => true);
});

it("lists the bag that ends next first, and each only once however often the server sends it", () => {
  bring(0, bag(1, 300), bag(2, 60), bag(3, 120));
  bring(0, bag(3, 120, 1));
  ctrl.handleMsg(NetMsg.SCBuyLimitPage, Object.assign(new proto.SCBuyLimitPage(), { resultCode: 1, id: 3 }));
  expect([ids(), LimitTimeGBUtil.remainMinTime()]).toEqual([[2, 3, 1], 60_000]);
  expect(LimitTimeGBUtil.Model.giftBagAry[1]?.BuyTimes).toBe(2);
});

it("forgets after a lost connection what has been sold meanwhile", () => {
  bring(0, bag(1, 300), bag(2, 60));
  Reflect.get(ctrl, "onLogin").call(ctrl);
  expect(ids()).toEqual([2, 1]);
  bring(0, bag(1, 300));
  bring(0, bag(3, 100));
  expect(ids()).toEqual([3, 1]);
});

it("drops bags that end within a second, tells so once for each, and closes the window with the last", () => {
  bring(0, bag(1, 10.5), bag(2, 100));
  told = 0;
  clock.serverUnixtime += 10_000;
  expect(ids()).toEqual([1, 2]);
  frames.advance(1000);
  expect([ids(), told, closePanel.mock.calls.length]).toEqual([[2], 1, 0]);
  clock.serverUnixtime += 200_000;
  expect([LimitTimeGBUtil.remainMinTime(), LimitTimeGBUtil.allGBIsOutDate()]).toEqual([0, true]);
  frames.advance(1000);
  expect([told, closePanel.mock.calls.length]).toEqual([2, 1]);
});

it("brings the window when the server says so, unless it shows", () => {
  bring(0, bag(1, 100));
  bring(1, bag(2, 100));
  shown = ["LimitTimeGBMainView"];
  bring(1, bag(3, 100));
  expect(bringPanel.mock.calls).toEqual([["LimitTimeGBMainView"]]);
});

it("waits until stories, guides and announcements are over, and opens once for all bags that came meanwhile", () => {
  shown = ["StoryMainView"];
  bring(1, bag(1, 100));
  bring(1, bag(2, 100));
  frames.advance(1000);
  shown = [];
  guideView.isPointing = true;
  frames.advance(1000);
  guideView.isPointing = false;
  announcements.areGoing = true;
  frames.advance(1000);
  expect(bringPanel).not.toHaveBeenCalled();
  announcements.areGoing = false;
  frames.advance(3000);
  expect(bringPanel).toHaveBeenCalledTimes(1);
});

it("a window that opens by itself sells nothing to a finger that was tapping there", async () => {
  await useScreens("LimitTimeGiftBag");
  const view = LimitTimeGBMainView.make();
  const rests = [1, undefined].map((broughtAs) => {
    stage.showFrame(2000);
    view.broughtAs = broughtAs;
    view.initData();
    stage.showFrame(900);
    return root.isDeaf(view.parts.btn_buy);
  });
  expect(rests).toEqual([true, false]);
});
