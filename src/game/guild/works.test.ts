import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { messagesTo, setApp } from "../../core/trial";
import { pass, startTrial } from "../../core/view/trial";
import { CGuest } from "../../data/tables";
import { proto } from "../../net/proto";
import { GuildCtrl } from "./GuildCtrl";
import { GuildUtils } from "./GuildUtils";

const [OWN, OTHER] = ["7", "8"];
/** Two heroes of different jobs. */
const [SCHOLAR, MERCHANT] = [2001, 2004];
const UNKNOWN_HERO = 9999;

let ctrl: GuildCtrl;
const badges = { CS_CheckModuleRedDot: vi.fn() };
const workOn = vi.fn();

beforeAll(async () => {
  await startTrial({}, []);
  const controllers = (id: number) => (id === CtrlConst.GuildCtrl ? ctrl : badges) as never;
  vi.spyOn(App.ControllerMgr, "getCtr").mockImplementation(controllers);
  for (const [id, job] of [
    [SCHOLAR, 1],
    [MERCHANT, 4],
  ] as const)
    CGuest.hash.put(id, { id, job } as never);
  NotificationMgr.addNotification("UPDATE_GUILD_JOB_ONEKEY", workOn, badges);
});
beforeEach(() => {
  vi.clearAllMocks();
  setApp({ roleData: { id: OWN } });
  ctrl = new GuildCtrl();
});

const bring = messagesTo(() => ctrl);
const seat = (dgId: number, roleId: string, plus = 250, timeStap = 0) =>
  Object.assign(new proto.DgSimpleStruct(), { dgId, simpleRole: { roleId }, plus, timeStap });
const hall = () =>
  GuildUtils.getYSTDataList().map((job) => ctrl.model.ystData.get(job)?.map(({ dgId }) => dgId));

it("heroes sit by their jobs in the order in which they came, and the player's next one replaces the last", () => {
  bring("SCGetAssmeblyHallDate", {
    dgObj: [seat(SCHOLAR, OTHER, 500, 2), seat(SCHOLAR, OWN, 1250, 1), seat(UNKNOWN_HERO, OTHER)],
  });
  const { model } = ctrl;
  expect([hall(), model.myGuestInyst, model.totalYstNum]).toEqual([[[SCHOLAR, SCHOLAR]], SCHOLAR, 3]);
  expect(GuildUtils.getTypeTille(1)).toBe("學類建筑GDP+17.5%");
  bring("SCReplaceDg", { resultCode: 2 });
  expect(model.myGuestInyst).toBe(SCHOLAR);
  bring("SCReplaceDg", { resultCode: 1, dgId1: seat(MERCHANT, OWN), dgId2: seat(SCHOLAR, OWN) });
  expect([hall(), model.myGuestInyst, model.totalYstNum]).toEqual([[[SCHOLAR], [MERCHANT]], MERCHANT, 3]);
  // A new guild has its own hall.
  bring("SCGetAssmeblyHallDate", { dgObj: [seat(SCHOLAR, OTHER)] });
  expect(model.myGuestInyst).toBe(0);
});

it("one work follows another 100 ms after the last answer, for as long as the switch is on", async () => {
  bring("SCManagement");
  await pass(200);
  expect(workOn).not.toHaveBeenCalled();
  ctrl.model.isCheckOneKey = true;
  bring("SCManagement");
  await pass(60);
  bring("SCManagement");
  await pass(60);
  expect(workOn).not.toHaveBeenCalled();
  await pass(60);
  expect(workOn).toHaveBeenCalledTimes(1);
  bring("SCManagement");
  ctrl.model.isCheckOneKey = false;
  await pass(200);
  expect(workOn).toHaveBeenCalledTimes(1);
});

it("a work's pay is told with its answer, as it was when the work was asked for", () => {
  const paid = vi.fn();
  NotificationMgr.addNotification("GUILD_JOB_PAID", paid, badges);
  bring("SCManagement", { sideHustlePay: 1 });
  bring("SCSideHustleData", { sideHustlePay: 30 });
  bring("SCManagement", { sideHustlePay: 40 });
  expect(paid.mock.calls).toEqual([[30]]);
});

it("badges are asked for once after a request that may have changed them", () => {
  bring("SCGangConstructDate");
  GuildUtils.setNeedReqRed(true);
  bring("SCReceivedGangConstructReward", { resultCode: 2, id: 150 });
  expect(badges.CS_CheckModuleRedDot).not.toHaveBeenCalled();
  bring("SCReceivedGangConstructReward", { resultCode: 1, id: 150 });
  bring("SCGangConstructDate");
  expect(badges.CS_CheckModuleRedDot).toHaveBeenCalledTimes(1);
});
