import { beforeEach, expect, it } from "vitest";
import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { surround } from "../../core/trial";
import { CMerchants } from "../../data/tables";
import { type Message, type MsgName, NetMsg } from "../../net/NetMsg";
import { proto } from "../../net/proto";
import { RankTypeEnum } from "../ranks/RankTypeEnum";
import { MarketCtrl } from "./MarketCtrl";
import { MarketRankConst } from "./MarketRankConst";

const NOW = 2_000_000;
const [MINUTE, HOUR, DAY] = [60, 3600, 86_400];
const { FAMOUS_TYPE1, FAMOUS_TYPE5 } = RankTypeEnum;

const ctrl = new MarketCtrl();
let seen: string[];
let shown: string[];

NotificationMgr.listen(
  {
    SNYC_MAX_CONTRACT_COUNT: () => seen.push("count"),
    SYNC_PROJECT_DETAIL_DATA: () => seen.push("detail"),
    SYNC_MARKET_FIND_DATA: () => seen.push("found"),
    SYNC_MARKET_DZ: () => seen.push("like"),
  },
  {},
);

beforeEach(() => {
  CMerchants.hash.put(4, { id: 4, project_name: "絲路商隊", type: 4 } as never);
  shown = [];
  seen = surround({
    roleData: { id: "7" },
    LangMgr: { format: String },
    TimerMgr: { serverUnixTimeSec: NOW },
    ViewMgr: {
      isShow: (name: string) => shown.includes(name),
    },
  });
});

const make = <Name extends keyof typeof proto>(name: Name, fields: object) =>
  Object.assign(new (proto[name] as new () => object)(), fields) as InstanceType<(typeof proto)[Name]>;
function bring<Name extends MsgName>(name: Name, fields: Partial<Message<Name>> = {}): string[] {
  seen.length = 0;
  ctrl.handleMsg(NetMsg[name], Object.assign(new proto[name](), fields));
  return [...seen];
}
const sits = (seat: number, roleId: string) =>
  make("JoinerData", { seat, simpleRole: make("SimpleRoleData", { roleId }) });

it("of two records for a seat the first counts", () => {
  bring("SCProjectDetail", {
    ...{ projcetId: "90071992547409931", baseProjectId: 4 },
    joinerList: [sits(1, "1"), sits(2, "2"), sits(2, "7")],
  });
  const { projectDetailData: project } = ctrl.model;
  expect([project?.seatDataLen, project?.getSeatDict(2)?.simpleRole?.roleId, project?.checkIsJoin()]).toEqual(
    [2, "2", false],
  );
  expect(project?.cfg?.project_name).toBe("絲路商隊");
});

it.each([
  [-5, 1, "1分鐘前", "[lb]b]甲成功加入立項"],
  [59, 2, "1分鐘前", "[lb]b]甲加入項目"],
  [2 * MINUTE, 3, "2分鐘前", "[lb]b]甲[color=#CE3B3B]挑战[/color]乙 成功，并取代他人加入项目"],
  [HOUR - 1, 1, "59分鐘前", "[lb]b]甲成功加入立項"],
  [HOUR, 1, "1小時前", "[lb]b]甲成功加入立項"],
  [DAY - 1, 1, "23小時前", "[lb]b]甲成功加入立項"],
  [3 * DAY, 1, "昨天", "[lb]b]甲成功加入立項"],
])(
  "tells what happened %i seconds ago (kind %i), with names as they were written",
  (ago, eventType, age, event) => {
    const record = { eventType, roleName: "[b]甲", beAttRoleName: "乙", time: NOW - ago };
    bring("SCProjectDetail", { recordList: [make("ProjectRecordData", record)] });
    expect(ctrl.model.projectDetailData?.getRecordArrStr()).toEqual([[age, event]]);
  },
);

it("a project's seats open when they arrive, but not after the player has left them", () => {
  expect(bring("SCProjectDetail", { projcetId: "5" })).toEqual(["open MarketDetailView", "detail"]);
  ctrl.leaveDetail("5");
  expect(bring("SCProjectDetail", { projcetId: "5" })).toEqual([]);
  ctrl.CS_ProjectDetail("5");
  expect(bring("SCProjectDetail", { projcetId: "5" })).toEqual(["open MarketDetailView", "detail"]);
});

it("a challenge leads to a duel; a free seat is taken without one", () => {
  const rival = make("SimpleRoleData", {});
  shown = ["MarketDetailView"];
  bring("SCProjectDetail", { projcetId: "5" });
  expect([
    bring("SCChallenge", { resultCode: 1, simpleRole: rival }),
    bring("SCChallenge", { resultCode: 2, simpleRole: rival }),
    bring("SCChallenge", { resultCode: 1 }),
    bring("SCChallenge", { resultCode: 2 }),
  ]).toEqual([
    ["open MarketBattleView"],
    ["open MarketBattleView"],
    ["CSProjectDetail 5"],
    ["CSProjectDetail 5"],
  ]);
});

it("a player who has already lost the seat that he just won may take another one", () => {
  ctrl.model.projectIdList = ["5", "6"];
  bring("SCProjectDetail", { projcetId: "5", joinerList: [sits(1, "1"), sits(2, "7")] });
  expect(ctrl.model.projectIdList).toEqual(["5", "6"]);
  bring("SCProjectDetail", { projcetId: "5", joinerList: [sits(1, "1"), sits(2, "2")] });
  expect(ctrl.model.projectIdList).toEqual(["6"]);
});

it("news waits until the market is open, the latest of each kind", () => {
  bring("SCDefeatTip", { time: 1 });
  bring("SCDefeatTip", { time: 2 });
  expect(bring("SCProjectFinish")).toEqual([]);
  expect([ctrl.model.SCDefeatTip?.time, !!ctrl.model.SCProjectFinish]).toEqual([2, true]);
  shown = ["MarketMainView"];
  expect([...bring("SCDefeatTip"), ...bring("SCProjectFinish")]).toEqual([
    ...["open MarketProjectFail", "CSProjectList"],
    ...["open MarketProjectWin", "CSProjectList"],
  ]);
});

it("only an accepted contract counts", () => {
  bring("SCMaxContractCount", { curCount: 0, maxCount: 2 });
  expect(bring("SCContractProject", { resutlCode: 2, curCount: 1 })).toEqual([]);
  expect(bring("SCContractProject", { resutlCode: 1, curCount: 1 })).toEqual([
    "open MarketContractSucceed 0,",
    "count",
  ]);
  expect(ctrl.model.contractCntData?.curCount).toBe(1);
});

it("a like counts for the board that it was for", () => {
  bring("SCFamousRank", { type: FAMOUS_TYPE1, likeState: 1 });
  bring("SClikeLastWeekResult", { resultCode: 1, projectType: FAMOUS_TYPE5 });
  expect([ctrl.model.famousrank?.likeState, seen]).toEqual([1, ["like"]]);
  expect(bring("SClikeLastWeekResult", { resultCode: 2, projectType: FAMOUS_TYPE1 })).toEqual([]);
  bring("SClikeLastWeekResult", { resultCode: 1, projectType: FAMOUS_TYPE1 });
  expect(ctrl.model.famousrank?.likeState).toBe(-1);
  expect(MarketRankConst.idDict[FAMOUS_TYPE5]).toBe(5);
});

it("a search that finds nothing says so and leaves its list empty", () => {
  expect(bring("SCSearch", { resultCode: 2 })).toEqual(["found", "419027"]);
  expect(ctrl.model.searchData?.projectList).toEqual([]);
});
