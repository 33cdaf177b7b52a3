import { beforeAll, beforeEach, expect, it, vi } from "vitest";
import { bindComponents } from "../../boot/bindings";
import { App } from "../../core/App";
import { addClasses } from "../../core/registry/classes";
import { surround } from "../../core/trial";
import { startTrial } from "../../core/view/trial";
import { settings } from "../../data/settings";
import { CPublic } from "../../data/tables";
import { proto } from "../../net/proto";
import { RoleUtils } from "../../net/role/RoleUtils";
import { createObject } from "../../platform/kit/Packages";
import { PersonHeadItem } from "../../ui/widgets/PersonHeadItem";
import { useScreens } from "../../ui/widgets/trial";
import { BusinessWarData } from "./BusinessWarData";
import { BusinessWargonggaoItem } from "./BusinessWargonggaoItem";
import { BusinessWarReportItem1 } from "./BusinessWarReportItem1";
import { BusinessWarReportItem2 } from "./BusinessWarReportItem2";
import { challengeWorth } from "./challenges";

const NOW = 1_000_000;
const DAY = 86_400;
const model = { curRepotWinInfo: null as object | null };
const own = { id: "1" };
let sent: string[];

const rival = Object.assign(new proto.SimpleRoleData(), { roleId: "7", name: "[b]甲", roleLevel: 99 });
const make = <Row>(item: string) => createObject(`ui://BusinessWar/${item}`) as Row;

beforeAll(async () => {
  await startTrial({}, []);
  await useScreens("BusinessWar");
  addClasses({ BusinessWarReportItem1, BusinessWarReportItem2, BusinessWargonggaoItem, PersonHeadItem });
  bindComponents();
  vi.spyOn(RoleUtils, "getHeadUrl").mockReturnValue("");
  vi.spyOn(App.TimerMgr, "serverUnixTimeSec", "get").mockReturnValue(NOW);
  vi.spyOn(App.ControllerMgr, "getCtr").mockReturnValue({
    model,
    CS_ComBattle: (type: number) => sent.push(`challenge ${type}`),
  } as never);
  sent = surround({
    roleData: own,
    LangMgr: { format: (id: number, words: unknown[]) => `${id} ${words.join(" ")}` },
  });
});
beforeEach(() => {
  sent.length = 0;
});

it.each([
  [
    { time: NOW - 3 * DAY, type: 1, killNum: 2 },
    ["3天前", true, "416011 挑釁 [color=#CE3B3B]2[/color]"],
    rival,
  ],
  [{ time: NOW - 3 * DAY - 1, type: 4 }, ["3天前", false, "416012 反擊 [color=#CE3B3B]0[/color]"], own],
  [{ time: 0, type: 2 }, ["在線", false, "416012 [color=#CE3B3B]挑戰[/color] [color=#CE3B3B]0[/color]"], own],
])("an attack is told, and shown again for three days: %j", (fields, told, winner) => {
  const row = make<BusinessWarReportItem1>("ReportItem");
  const report = { reportId: "r", simpleRole: rival, ...fields };
  row.setData(Object.assign(new proto.ComBattleReportData(), report));
  const { txt_time, btn_replay, txt_des, group_score } = row.parts;
  expect([txt_time.text, btn_replay.visible, txt_des.text]).toEqual(told);
  expect(group_score.visible).toBe(false);
  row.addEvent();
  btn_replay.emit("tap", {} as never);
  // Another replay has to wait, since the end names the winner from the report that was tapped last.
  App.NetManager.isAwaited = () => true;
  btn_replay.emit("tap", {} as never);
  App.NetManager.isAwaited = () => false;
  expect([sent, model.curRepotWinInfo]).toEqual([["CSComFightReport r"], winner]);
});

it.each([
  [99, "99"],
  [100, "..."],
])("an enemy who was paid back %i times is paid back again", (fightBackTime, told) => {
  const row = make<BusinessWarReportItem2>("ReportItem2");
  const record = Object.assign(new proto.ComBattleReportRoundupData(), { simpleRole: rival, fightBackTime });
  row.setData(record);
  expect([row.parts.txt_score.text, row.parts.txt_returns.text]).toEqual(["0", told]);
  row.addEvent();
  row.parts.btn_battle.emit("tap", {} as never);
  expect([sent, BusinessWarData.currBattlePlayerId]).toEqual([["CSComBattle 3,7"], "7"]);
});

it("the town tells of attacks, with names as their players wrote them", () => {
  const row = make<BusinessWargonggaoItem>("gonggaoItem");
  const notice = { simpleRole: rival, type: 2, defRoleName: "[b]乙", defeatNum: 4 };
  row.setData(Object.assign(new proto.ChallengeSimpleRoleData(), notice));
  const { txt_des, txt_count, btn_battle } = row.parts;
  const plain = (field: { text: string }) => field.text.replace(/\[\/?color[^\]]*\]/g, "");
  expect([plain(txt_des).startsWith("征伐 "), plain(txt_des).includes("[b]"), plain(txt_count)]).toEqual([
    true,
    false,
    "擊敗 4名英雄!",
  ]);
  row.addEvent();
  btn_battle.emit("tap", {} as never);
  expect(sent).toEqual(["challenge 2"]);
  row.setData(Object.assign(new proto.ChallengeSimpleRoleData(), { simpleRole: { ...rival, roleId: "1" } }));
  expect(btn_battle.visible).toBe(false);
});

it("a better letter brings more points and more spoils", () => {
  CPublic.hash.put(114, { id: 114, value: "0,0,1,2,2,3" } as never, true);
  expect([settings.challengeSteps.length, ...[3002, 3007, 3008].map(challengeWorth)]).toEqual([
    6,
    { spoils: 1, factor: 1 },
    { spoils: 2, factor: 2 },
    { spoils: 3, factor: 3 },
  ]);
});
