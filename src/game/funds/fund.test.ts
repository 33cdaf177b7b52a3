import { beforeEach, expect, it } from "vitest";
import type { CFund } from "../../data/tables";
import { proto } from "../../net/proto";
import { FundModel } from "./FundModel";
import { FundUtils } from "./FundUtils";

const target = (id: number) =>
  ({ id, param: id * 10, high_reward: `[[3004,${id}],[1002,100]]` }) as unknown as CFund;
const targets = [1, 2, 3, 4].map(target);

let model: FundModel;
beforeEach(() => {
  model = new FundModel();
});

const know = (keyValue: number, unlock: number, free: number[], paid: number[]) =>
  model.put(
    Object.assign(new proto.fundModuleStruct(), {
      subModuleId: 84,
      keyValue,
      unlock,
      alreadyReceivedFreeList: free,
      alreadyReceivedAdvancedList: paid,
    }),
  );
const states = () => targets.map((one) => model.stateOf(one));

it("tells of each target what is left to claim", () => {
  expect(states()).toEqual(["unknown", "unknown", "unknown", "unknown"]);
  know(30, 1, [1, 2], [1]);
  expect(states()).toEqual(["done", "half", "claimable", "unreached"]);
});

it.each([
  ["the first target that is reached and unclaimed", 30, [1, 2], [1], 2],
  ["the first unfinished one if all that are reached were claimed from", 20, [1, 2], [1], 1],
  ["the first target when nothing is reached", 0, [], [], 0],
  ["the first target when all is done", 40, [1, 2, 3, 4], [1, 2, 3, 4], 0],
])("begins with %s", (_, value, free, paid, first) => {
  know(value, 1, free, paid);
  expect(model.firstOpen(targets)).toBe(first);
});

it("keeps the paid gains locked until the fund is bought", () => {
  know(10, -1, [1], []);
  expect(model.gainStates(target(1))).toEqual(["had", "waits"]);
  know(10, 1, [1], []);
  expect(model.gainStates(target(1))).toEqual(["had", "ready"]);
});

it("sums up what buyers get, by item", () => {
  expect(FundUtils.totalOf(targets)).toEqual([
    [1002, 400],
    [3004, 10],
  ]);
});
