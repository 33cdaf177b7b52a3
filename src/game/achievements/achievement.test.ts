import { beforeAll, expect, it } from "vitest";
import { messagesTo, surround } from "../../core/trial";
import { CAchievement } from "../../data/tables";
import { proto } from "../../net/proto";
import { RedPointCtrl } from "../../ui/badge/RedPointCtrl";
import { AchievementCtrl } from "./AchievementCtrl";
import { stateOf } from "./AchievementModel";

const [CLAIMED, DOING, REACHED] = [1, 2, 3];
const ctrl = new AchievementCtrl();
const { model } = ctrl;
const record = (aId: number, state: number) => Object.assign(new proto.AchievementStruct(), { aId, state });
const listed = (type = 1) => model.ofType(type).map((one) => `${one.row.id} ${stateOf(one)}`);

beforeAll(() => {
  for (const [id, type] of [
    [11, 1],
    [12, 1],
    [13, 1],
    [21, 2],
  ] as const) {
    CAchievement.hash.put(id, { id, type } as CAchievement, true);
  }
});

it("lists claimable achievements first, and puts the next one in the place of a claimed one", () => {
  const unknown = record(99, REACHED);
  model.fill([record(11, DOING), record(12, REACHED), record(21, CLAIMED), unknown]);
  expect([listed(), listed(2), listed(3)]).toEqual([["12 complete", "11 doing"], ["21 end"], []]);
  expect([1, 2, 3].map((type) => model.canClaim(type))).toEqual([true, false, false]);

  surround({ ControllerMgr: { getCtr: () => new RedPointCtrl() } });
  const bring = messagesTo(() => ctrl);
  bring("SCReceAchievement", { resultCode: 2, receId: 11 });
  bring("SCReceAchievement", { resultCode: 1, receId: 12, next: record(13, DOING) });
  expect(listed()).toEqual(["11 doing", "13 doing"]);
  bring("SCReceAchievement", { resultCode: 1, receId: 11 });
  expect([listed(), model.canClaim(1)]).toEqual([["13 doing", "11 end"], false]);
});
