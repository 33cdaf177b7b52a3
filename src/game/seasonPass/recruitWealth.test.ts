import { beforeEach, expect, it, vi } from "vitest";
import { CImperialSecret } from "../../data/tables";
import { proto } from "../../net/proto";
import { BagUtils } from "../../ui/items/BagUtils";
import { levelAt, type PassLevel, partAt, progressAt } from "./passLevels";
import { RecruitWealthModel } from "./RecruitWealthModel";
import { shownTargets } from "./tenMillion";

const PERIOD = 7;
const [COIN, BOOK] = [1032, 2101];

const row = (level: number, exp: number): PassLevel =>
  ({
    id: 700 + level,
    stage: PERIOD,
    level,
    exp,
    reward: `[[${COIN},10]]`,
    high_reward: `[[${BOOK},1],[${BOOK},2]]`,
  }) as unknown as PassLevel;
const rows = [row(0, 0), row(1, 100), row(2, 150), row(3, 200)];

it.each([
  [0, 1, [0, 100]],
  [99, 1, [99, 100]],
  [100, 2, [0, 150]],
  [250, 3, [0, 200]],
  [9000, 3, [8750, 200]],
])("%d points are level %d", (points, level, progress) => {
  expect([levelAt(rows, points), progressAt(rows, points)]).toEqual([level, progress]);
});

it("separates what points bring at once from what has yet to be earned", () => {
  const levels = (points: number) => partAt(rows, points).map((part) => part.map(({ level }) => level));
  expect([levels(250), levels(249)]).toEqual([
    [[0, 1, 2], [3]],
    [
      [0, 1],
      [2, 3],
    ],
  ]);
});

let model: RecruitWealthModel;
beforeEach(() => {
  for (const one of rows) CImperialSecret.hash.put(one.id, one as CImperialSecret);
  vi.spyOn(BagUtils, "getCountById").mockReturnValue(100);
  model = new RecruitWealthModel();
  model.fill(Object.assign(new proto.SCSecretVolumeData(), { cur_priod: PERIOD }));
});

const states = (level: number) =>
  model.gainsOf(rows[level] as PassLevel).map((slot) => `${slot?.state}${slot?.isLocked ? " locked" : ""}`);

it("tells of each gain of a level whether it can be claimed; two of the same item go together", () => {
  expect(states(2)).toEqual(["ready", "ready locked", "ready locked"]);
  expect(states(3)).toEqual(["waits", "waits locked", "waits locked"]);
  model.isBuyOrder = true;
  expect(states(2)).toEqual(["ready", "ready", "ready"]);
  model.addClaim({ resultCode: 1, id: 702, level: 2, receivedIndex: BOOK });
  expect(states(2)).toEqual(["ready", "had", "had"]);
  model.addClaim({ resultCode: 1, id: 702, level: 1, receivedIndex: COIN });
  expect([states(2)[0], states(1)[0]]).toEqual(["had", "ready"]);
});

it("lists targets that can be claimed first, each group by what it asks for", () => {
  const task = (missionId: number, state: number, drawAward: number, maxValue: number) =>
    Object.assign(new proto.MissionData(), { missionId, state, drawAward, maxValue });
  const tasks = [
    task(1, 1, 1, 10),
    task(2, 2, 2, 500),
    task(3, 1, 2, 90),
    task(4, 1, 2, 50),
    task(5, 3, 2, 1),
  ];
  expect(shownTargets(tasks).map(({ missionId }) => missionId)).toEqual([4, 3, 2, 1]);
});
