import { beforeEach, expect, it } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { messagesTo, surround } from "../../core/trial";
import { CPublic } from "../../data/tables";
import type { MsgName } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { BattleTypeEnum } from "../battle/BattleTypeEnum";
import { BusinessWarCtrl } from "./BusinessWarCtrl";
import { BusinessWarData } from "./BusinessWarData";
import { BusinessWarTaxData } from "./BusinessWarTaxData";

const NOW = 500_000;

const ctrl = new BusinessWarCtrl();
let seen: string[];
let isHome: boolean;
let appointment: { isClosing: boolean } | null;
let isDuel: boolean;

NotificationMgr.listen(
  {
    UPDATE_SCCOMBATTLEGUESTSTATE: () => seen.push("heroes"),
    SYNC_BUSSINESS_WAR_QB_INSPIRE: () => seen.push("inspired"),
  },
  {},
);

beforeEach(() => {
  isHome = isDuel = false;
  appointment = null;
  CPublic.hash.put(10001, { id: 10001, value: "10007" } as never);
  seen = surround({
    LayerMgr: {},
    TimerMgr: { serverUnixtime: NOW },
    LangMgr: { format: String },
    ViewMgr: {
      checkIsCanOpen: () => true,
      isShow: () => isDuel,
      getView: () => appointment as never,
      isShowAndVisible: () => isHome,
    },
  });
  BusinessWarData.cleanData();
  BusinessWarData.currBattlePlayerId = "77";
});

const bring = messagesTo(() => ctrl);
const hero = (guestId: number) => Object.assign(new proto.BattleGuestData(), { guestId });

it("is entered by asking for the heroes; the answer opens its main screen", () => {
  BusinessWarData.reqEnter();
  expect(BusinessWarData.menKeData).toBeNull();
  bring("SCComBattleGuestState", { type: 1, batleGuestData: [hero(2001)] });
  expect([...(BusinessWarData.menKeData as never as Map<number, object>).keys()]).toEqual([2001]);
  expect(seen).toEqual(["CSComBattle 1,", "CSTaxOffice", "open BusinessWarMainView", "heroes"]);

  // Heroes that an appointment asks for don't open the war's main screen, which would cover it.
  isHome = true;
  seen.length = 0;
  bring("SCComBattleGuestState", { type: 1 });
  expect(seen).toEqual(["heroes"]);

  // The main screen doesn't cover a duel that has come before it, either.
  [isHome, isDuel] = [false, true];
  bring("SCComBattleGuestState", { type: 1 });
  expect(seen).toEqual(["heroes", "heroes"]);
});

it.each<[name: MsgName, fields: object, happens: string[]]>([
  ["SCComBattleGuestState", { type: 2 }, ["open BusinessWarChallenge 77,2", "heroes"]],
  ["SCComBattleGuestState", { type: 3 }, ["open BusinessWarChallenge 77,3", "heroes"]],
  ["SCComBattleGuestState", { type: 5 }, ["open BusinessWarWantedAppoint 5", "heroes"]],
  ["SCComBattleGuestState", { type: 6 }, ["open BusinessWarMainView", "heroes"]],
  ["SCComMatch", { type: 6 }, ["open BusinessWarWantedNewPreWar"]],
  [
    "SCComMatch",
    { type: 1 },
    [
      "close BusinessWarWantedDetails",
      "close BusinessWarWantedView",
      "close BusinessWarMainView",
      "close BusinessWarPreWar",
      "open BusinessWarPreWar",
    ],
  ],
  [
    "SCComFight",
    { conWin: 1 },
    [
      "close BusinessWarWantedDetails",
      "close BusinessWarWantedView",
      "close BusinessWarMainView",
      "close BusinessWarPreWar",
      "open BusinessBattlePanel",
    ],
  ],
  ["SCChase", { resultCode: 1, type: 4 }, ["open BusinessWarWantedAppoint 5"]],
  ["SCChase", { resultCode: 1, type: 5 }, ["CSComBattle 5,", "open BusinessWarWantedAppoint 5"]],
  ["SCChase", { resultCode: 2, type: 5 }, []],
  ["SCPublishWanted", { resultCode: 1 }, ["CSGetWantedList", "416010", "close BusinessWarWantedRank"]],
  ["SCInspireTeam", { resultCode: 2, teamId: 1, select: 1 }, ["inspired"]],
  ["SCQuickFight", { resultList: [{}] }, ["open BusinessWarQuickBattleResult"]],
  ["SCQuickFight", {}, ["416013"]],
])("%s %j", (name, fields, happens) => {
  bring(name, fields);
  expect(seen).toEqual(happens);
});

it.each<[type: BattleTypeEnum, isRepeat: boolean, conWin: number, opens: string[]]>([
  [BattleTypeEnum.shang_zhan, true, 0, ["open BattleEndView"]],
  [BattleTypeEnum.shang_zhan, false, 2, ["open BusinessWarResultView"]],
  [BattleTypeEnum.shang_zhan, false, 0, ["open ComFailureDialog 417001,417002,1,8"]],
  [BattleTypeEnum.qiao_qian, false, 2, []],
])("a battle of kind %i ends: repeated %s, won in a row %i", (type, isRepeat, conWin, opens) => {
  ctrl.model.battleResultData = Object.assign(new proto.SCComFight(), { conWin });
  NotificationMgr.sendNotification("BATTLE_END", [type, isRepeat]);
  expect(seen).toEqual(opens);
});

it("the answer leaves an open choice of heroes alone, since somebody may be picked already", () => {
  bring("SCChase", { resultCode: 1, type: 5 });
  appointment = { isClosing: false };
  bring("SCComBattleGuestState", { type: 5 });
  expect(seen).toEqual(["CSComBattle 5,", "open BusinessWarWantedAppoint 5", "heroes"]);
});

it("a fight that is told twice is one", () => {
  bring("SCComFight", { conWin: 1 });
  isDuel = true;
  seen.length = 0;
  bring("SCComFight", { conWin: 0 });
  expect([ctrl.model.battleResultData?.conWin, seen]).toEqual([1, []]);
});

it("inspires teams one by one", () => {
  const { quickBattleData } = ctrl.model;
  const team = (teamId: number, ...ids: number[]) =>
    Object.assign(new proto.BattleGuestTeam(), { teamId, battleGuestList: ids.map(hero) });
  bring("SCGetGuestTeamList", { teamId: [1, 2, 3], teamList: [team(1, 2001), team(2, 2004, 2005)] });
  expect([quickBattleData.teamHeroIdDict.get(2), BusinessWarData.menKeData?.size]).toEqual([[2004, 2005], 3]);
  bring("SCInspireTeam", { resultCode: 1, teamId: 2, select: 0, totalCost: 20 });
  bring("SCInspireTeam", { resultCode: 1, teamId: 3, select: 1, totalCost: 30 });
  expect([quickBattleData.inspireIdArr, quickBattleData.totalCost]).toEqual([[1, 3], 30]);
});

it("taxes count from now at the latest", () => {
  bring("SCDrawSilver", { lastDrawTime: NOW + 1000, getSilverCount: 8 });
  expect([BusinessWarTaxData.lastDrawTime, seen]).toEqual([NOW, ["10007 x8"]]);
});
