import { beforeEach, expect, it } from "vitest";
import { surround } from "../../core/trial";
import { proto } from "../../net/proto";
import { changeOf } from "./RankChangedPanel";
import { RankCtrl } from "./RankCtrl";
import { RankTypeEnum } from "./RankTypeEnum";

const { rank_wealth, rank_business, FAMOUS_TYPE2, LIMIT_GANG_EXP_RANK } = RankTypeEnum;
const OWN = "7";

let ctrl: RankCtrl;
let opened: string[];

beforeEach(() => {
  const open = { val: true };
  opened = surround({
    LayerMgr: {},
    roleData: { id: OWN },
    GuildUtils: { Model: { myGuildId: "g1" } },
    SysOpenMgr: { checkIsOpen: () => open },
  });
  ctrl = new RankCtrl();
});

const row = (type: number, rank: number, player: Partial<proto.SimpleRoleData> = {}) =>
  Object.assign(new proto.RankStruct(), {
    type,
    rank,
    simpleRoleDate: { roleId: "1", gangId: "", ...player },
  });

const boardOf = (type: number, ...rankList: proto.RankStruct[]) =>
  ctrl.model.setBoard(Object.assign(new proto.SCGetRankMessage(), { type, rankList, myRankDate: 5 }));

it("a player's place is the position in the list, or that of the player's guild on boards of guilds", () => {
  const { model } = ctrl;
  expect([model.getMyRank(rank_wealth), model.getMyValue(rank_wealth)]).toEqual([-1, undefined]);
  boardOf(
    rank_wealth,
    ...[1, 2, 2].map((rank) => row(rank_wealth, rank)),
    row(rank_wealth, 2, { roleId: OWN }),
  );
  for (const type of [LIMIT_GANG_EXP_RANK, rank_business])
    boardOf(type, row(type, 1), row(type, 2, { gangId: "g1" }));
  expect([rank_wealth, LIMIT_GANG_EXP_RANK, rank_business].map((type) => model.getMyRank(type))).toEqual([
    4, 2, 2,
  ]);

  model.setFirstPlaces([row(rank_wealth, 1)]);
  expect([rank_wealth, rank_business].map((type) => model.getRankAry(type).length)).toEqual([1, 2]);
  expect(model.getMyValue(rank_wealth)).toBe(5);
});

it.each([
  ["a guild alone", [rank_business], "open RankGangWorshipPanel"],
  ["several boards", [rank_business, rank_wealth], "open RankWorshipPanel"],
  ["a board of the market", [FAMOUS_TYPE2], "1015 x20"],
  ["nobody", [] as number[], undefined],
])("respect for %s is answered", (_, type, shown) => {
  ctrl.model.setBadges([1, 1, 0, 1]);
  const answer = {
    ...{ resultCode: 1, type, goldReward: type.map(() => 20), goldRewardPlus: type.map(() => 0) },
    worshipObj: type.map((one) => row(one, 1)),
  };
  const hear = (message: object) => {
    const entry = ctrl.messages.SCWorship as { done(message: object): void };
    entry.done(message);
  };
  hear(answer);
  expect(opened).toEqual(shown ? [shown] : []);
  expect([1, 2, 3, 4].filter((one) => ctrl.model.wordshipRedPoint(one))).toEqual(
    [1, 2, 4].filter((one) => !(type as number[]).includes(one)),
  );
});

it.each([
  [5, 3, "risen"],
  [-1, 30, "risen"],
  [4, 4, "same"],
  [3, 5, "fallen"],
  [3, -1, "gone"],
])("from place %i to %i one has %s", (lastRank, curRank, change) => {
  expect(changeOf({ type: 1, lastRank, curRank } as proto.UpdateRank)).toBe(change);
});
