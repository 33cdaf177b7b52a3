import { beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { addClasses } from "../../core/registry/classes";
import { setApp } from "../../core/trial";
import { CVip } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { root } from "../../platform/kit/Root";
import { stage } from "../../platform/stage/Stage";
import { RedPointUtil } from "../../ui/badge/RedPointUtil";
import { BagUtils } from "../../ui/items/BagUtils";
import { ResCostComp } from "../../ui/widgets/ResCostComp";
import { useScreens } from "../../ui/widgets/trial";
import { RechargeAndVipCtrl } from "./RechargeAndVipCtrl";
import { RechargeMainView } from "./RechargeMainView";
import { RechargeRMBItem } from "./RechargeRMBItem";

const told: string[] = [];
const sendMsg = vi.fn();
const askBadges = vi.fn();
let ctrl: RechargeAndVipCtrl;

beforeEach(() => {
  vi.restoreAllMocks();
  told.length = 0;
  vi.spyOn(NotificationMgr, "sendNotification").mockImplementation((name) => void told.push(name));
  vi.spyOn(RedPointUtil, "Ctrl", "get").mockReturnValue({ CS_RedDotList: askBadges } as never);
  App.provide({ NetManager: { getInstance: () => ({ sendMsg }) as never } });
  ctrl = new RechargeAndVipCtrl();
  for (const [id, condition] of [
    [2, 100],
    [1, 10],
    [3, 600],
  ] as const)
    CVip.hash.put(id, { id, condition } as never);
});

const hear = <Name extends "SCRecharge" | "SCRechargeGoodsIdList">(name: Name, fields: object) =>
  ctrl.handleMsg(NetMsg[name], Object.assign(new proto[name](), fields));

it.each([
  [0, { level: 0, missing: 10, value: 0, max: 10 }],
  [10, { level: 1, missing: 90, value: 0, max: 90 }],
  [599, { level: 2, missing: 1, value: 499, max: 500 }],
  [9000, { level: 3, missing: null, value: 500, max: 500 }],
])("with an experience of %s the VIP progress is %o", (experience, progress) => {
  vi.spyOn(BagUtils, "getCountById").mockReturnValue(experience);
  expect(ctrl.model.progress).toEqual(progress);
});

it("tells of each purchase, and of goods that are bought for the first time", () => {
  hear("SCRecharge", { resultCode: 2, shopId: 4 });
  expect(told).toEqual([]);
  hear("SCRecharge", { resultCode: 1, shopId: 4 });
  hear("SCRecharge", { resultCode: 1, shopId: 4 });
  expect(told).toEqual(["Recharge_Recharge_Id_Update", "Recharge_Update_Info", "Recharge_Update_Info"]);
  expect([ctrl.model.rechargeIdAry, askBadges.mock.calls]).toEqual([[4], [[[39]], [[39]]]]);
});

it("asks for the bought goods until they have come, and again after the next login", () => {
  const ask = () => ctrl.CS_RechargeGoodsIdList();
  expect([ask(), ask()]).toEqual([false, false]);
  hear("SCRechargeGoodsIdList", { goodsIdList: [1] });
  expect(ask()).toBe(true);
  vi.mocked(NotificationMgr.sendNotification).mockRestore();
  NotificationMgr.sendNotification("ROLE_INIT_FINISH");
  expect(ask()).toBe(false);
  expect(sendMsg).toHaveBeenCalledTimes(3);
});

it("sells nothing to a player who is still tapping the button that led here", async () => {
  await useScreens("Recharge");
  addClasses({ ResCostComp, RechargeRMBItem });
  bindComponents();
  setApp({ ControllerMgr: { getCtr: () => ctrl } });
  const view = RechargeMainView.make();
  view.initData();
  stage.showFrame(900);
  expect(root.isDeaf(view.parts.list_show)).toBe(true);
});
