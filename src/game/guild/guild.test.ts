import { beforeEach, expect, it } from "vitest";
import { CtrlConst } from "../../core/module/CtrlConst";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { messagesTo, surround } from "../../core/trial";
import { settings } from "../../data/settings";
import { CPartyGrade, CPartypower } from "../../data/tables";
import { proto } from "../../net/proto";
import { GuildCtrl } from "./GuildCtrl";
import { GuildReq } from "./GuildReq";
import { GuildUtils } from "./GuildUtils";
import { GuildVo } from "./GuildVo";
import { EGuildAppointment, EGuildApprovalType, EGuildPowerType } from "./guildConsts";

const [OWN, OTHER] = ["10001", "10002"];
const { REVIEW, APPOINT, KICK } = EGuildPowerType;

let ctrl: GuildCtrl;
const badges = { CS_CheckModuleRedDot() {} };
let seen: string[];
/** The changes of the guild that the server hasn't answered yet. */
let coming: object[] = [];

beforeEach(() => {
  seen = surround({
    NetManager: { awaited: () => coming },
    roleData: { id: "7" },
    ControllerMgr: { getCtr: (id: number) => (id === CtrlConst.GuildCtrl ? ctrl : badges) },
    SysOpenMgr: { checkIsOpen: () => ({ val: false }) },
    AlertMgr: { show2: (text: string) => seen.push(text) },
    MainUtils: { onceLifted: (then: () => void) => then() },
  });
  ctrl = new GuildCtrl();
});

const bring = messagesTo(() => ctrl);
const guild = (fields: Partial<proto.Gang> = {}) =>
  Object.assign(new proto.Gang(), { gId: OWN, gName: "old", notice: "hello", gLv: 3, auto: 1 }, fields);
const member = (roleId: string, primission: number) =>
  Object.assign(new proto.GangMemberStruct(), { primission, simpleRoleData: { roleId } });

it("a guild is lost by being expelled, also while the player was away, and its panels close", () => {
  bring("SCGangMessage", { gang: guild() });
  bring("SCGangMessage");
  expect([ctrl.model.myGuildId, GuildUtils.getMyGuildLvl()]).toEqual([OWN, 3]);
  NotificationMgr.sendNotification("ROLE_INIT_FINISH");
  bring("SCGangMessage");
  expect([ctrl.model.myGuildId, GuildUtils.getMyGuildLvl()]).toEqual(["", -1]);
  bring("SCGangMessage", { gang: guild() });
  seen.length = 0;
  bring("SCExitGang", { resultCode: 2 });
  expect([ctrl.model.myGuildId, seen]).toEqual([OWN, []]);
  bring("SCClearGangMessage");
  expect(ctrl.model.myGuildId).toBe("");
  expect(seen).toEqual(
    expect.arrayContaining(["close GuildMainView", "close GuildMemberView", "您被踢出公會，請重新加入"]),
  );
});

it("a change keeps all that it doesn't name, also what was changed just before", () => {
  ctrl.change({ name: "nobody's" });
  bring("SCGangMessage", { gang: guild() });
  ctrl.change({ name: "new" });
  const renamed = { name: "new", notice: "hello", auto: 1 };
  coming = [renamed];
  ctrl.change({ name: "old", notice: "welcome" });
  coming = [];
  const known = () => ctrl.model.myGuildInfo?.serviceData;
  bring("SCUpdateGangMessage", { resultCode: 1 }, renamed);
  expect(known()).toMatchObject({ gName: "new", notice: "hello" });
  bring("SCUpdateGangMessage", { resultCode: 1 }, { ...renamed, notice: "welcome" });
  ctrl.change({ auto: 0, notice: "" });
  bring("SCUpdateGangMessage", { resultCode: 2 }, { ...renamed, auto: 0 });
  // An answer that comes twice.
  bring("SCUpdateGangMessage", { resultCode: 1 });
  const changes = seen.filter((line) => line.startsWith("CSUpdateGangMessage"));
  expect(changes).toEqual([
    "CSUpdateGangMessage 0,new,hello,,,,1",
    "CSUpdateGangMessage 0,new,welcome,,,,1",
    "CSUpdateGangMessage 0,new,welcome,,,,0",
  ]);
  expect(known()).toMatchObject({ gName: "new", auto: 1 });
});

it("members stand in the order of their positions; only the own guild's are counted", () => {
  bring("SCGangMessage", { gang: guild() });
  bring("SCGangMemberList", {
    gangId: OWN,
    gmStructList: [member("1", 4), member("2", 2), member("7", 3), member("4", 1)],
  });
  bring("SCGangMemberList", { gangId: OTHER, gmStructList: [member("5", 2), member("6", 2)] });
  const order = GuildUtils.getMemberList(OWN).map((one) => one.simpleRoleData?.roleId);
  expect([order, ctrl.model.myGuildFHZNum, ctrl.model.myGuildJYNum]).toEqual([["4", "2", "7", "1"], 1, 1]);
  expect(GuildUtils.getMyMemberInfo(OWN)?.primission).toBe(3);
});

it("an application counts once; joining just any guild opens its yard", () => {
  bring("SCGangList", { gList: [guild({ gId: OTHER }), guild()], gangId: [OTHER] });
  bring("SCJoinInGang", { resultCode: 1, type: 1, gangId: OTHER });
  bring("SCJoinInGang", { resultCode: 2, type: 2, gangId: "3" });
  expect([ctrl.model.yishenqingIds, seen]).toEqual([[OTHER], ["CSGangMessage"]]);
  bring("SCJoinInGang", { resultCode: 1, type: 2, gangId: OWN });
  expect([GuildUtils.checkIsApply(OWN), seen]).toEqual([
    true,
    ["CSGangMessage", "close GuildNoGuildView", "open GuildMainView"],
  ]);
  expect([GuildUtils.getGuildById(OWN)?.rank, GuildUtils.getGuildById("1000")]).toEqual([2, undefined]);
});

it("members and applicants are asked for after each change, since no answer names them", () => {
  GuildReq.reqCSApprovalJoinInApplication(EGuildApprovalType.GUILD_AGREE, "5");
  bring("SCApprovalJoinInApplication", { resultCode: 1 });
  bring("SCAppointment", { resultCode: 1 });
  bring("SCKickMember", { resultCode: 2 });
  bring("SCKickMember", { resultCode: 1 });
  expect(seen.filter((line) => line.startsWith("CS"))).toEqual([
    ...["CSApprovalJoinInApplication 1,5", "CSApprovalList"],
    ...["CSGangMessage", "CSGangMessage", "CSGangMessage"],
  ]);
});

it("the tables tell what a position may do, how many members a guild holds, and how long a player waits after leaving one", () => {
  CPartypower.hash.put(2, { id: 2, review: 1, appoint: "[3,4]", kick: "[]" } as never);
  const powers = [REVIEW, APPOINT, KICK].map((power) => GuildUtils.checkPower(2, power));
  expect(powers).toEqual([
    [true, []],
    [true, ["3", "4"]],
    [false, []],
  ]);
  CPartyGrade.hash.put(3, { id: 3, member: 20, exp: 100 } as never);
  const takes = [guild({ gNumber: 19 }), guild({ gNumber: 20 }), guild({ gLv: 99 })];
  expect(takes.map((one) => new GuildVo(one).canApply())).toEqual([true, false, false]);
  Object.defineProperty(settings, "rejoinSeconds", { value: [0, 60, 600] });
  expect([-1, 0, 1, 9].map(GuildUtils.getCdTime)).toEqual([0, 0, 60, 600]);
});

it.each([
  ["the president gives every position that is free", 1, "[2,3,4]", [], [1, 2, 3, 4]],
  ["there is one vice president, and three are elites", 1, "[2,3,4]", [2, 3, 3, 3], [1, 4]],
  ["others give what the table lets them", 2, "[3,4]", [3], [3, 4]],
  ["members give nothing", 4, "[]", [], []],
])("%s", (_, own, appoint, others, given) => {
  CPartypower.hash.put(own, { id: own, appoint } as never, true);
  const list = [own, ...others].map((position, i) => member(i ? `${100 + i}` : "7", position));
  bring("SCGangMessage", { gang: guild() });
  bring("SCGangMemberList", { gangId: OWN, gmStructList: list });
  const { HUIZHANG, FUHUIZHANG, JINGYING, CHENGYUAN } = EGuildAppointment;
  expect([HUIZHANG, FUHUIZHANG, JINGYING, CHENGYUAN].filter(GuildUtils.canGive)).toEqual(given);
});
