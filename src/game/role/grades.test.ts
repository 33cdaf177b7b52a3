import { beforeAll, expect, it } from "vitest";
import { CBuildingBasic, CChapterBasic, CIdentityTask, CMansion, CTaskCondition } from "../../data/tables";
import { proto } from "../../net/proto";
import { inMissionOrder, missionOf } from "./castleMissions";

const mission = (missionId: number, state = 2, curValue = 0) =>
  Object.assign(new proto.MissionData(), { missionId, state, curValue });

beforeAll(() => {
  const conditions = {
    103: "[0]達到[1]級",
    105: "通關[0]「[1]」",
    109: "遷入[0]",
    110: "收益[0]",
    132: "[0]第[1]層",
  };
  for (const [id, dec] of Object.entries(conditions))
    CTaskCondition.hash.put(id, { dec } as CTaskCondition, true);
  const params = { 103: "[2,3]", 105: "[3,5]", 109: "[4]", 110: "[64000000]", 132: "[4,6]", 999: "[1]" };
  for (const [id, param] of Object.entries(params)) {
    CIdentityTask.hash.put(id, { condition: Number(id), param, doIt: "0" } as never, true);
  }
  CBuildingBasic.hash.put(2, { build_nanme: "繡坊" } as CBuildingBasic, true);
  CChapterBasic.hash.put(3, { chapter_name: "雲水渡" } as CChapterBasic, true);
  CMansion.hash.put(4, { house_name: "望海山莊" } as CMansion, true);
});

it.each([
  [103, "繡坊達到3級", 3],
  [105, "通關3「雲水渡-5」", 1],
  [109, "遷入望海山莊", 1],
  [110, "收益64M", 64_000_000],
  [132, "望海山莊第6層", 1],
])("tells what mission %i asks for", (id, text, goal) => {
  expect(missionOf(mission(id))).toMatchObject({ text, goal });
});

it("has nothing to tell of a mission that the tables don't know", () => {
  expect([missionOf(mission(1)), missionOf(mission(999))]).toEqual([null, null]);
});

it("puts what is left to do first", () => {
  const order = inMissionOrder([mission(3), mission(2, 1), mission(1)]).map(({ missionId }) => missionId);
  expect(order).toEqual([1, 3, 2]);
});
