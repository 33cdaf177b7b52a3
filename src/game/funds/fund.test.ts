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
  ["the first that is reached and untouched", 30, [1, 2], [1], 2],
  ["else with the first unfinished", 20, [1, 2], [1], 1],
  ["with the first when nothing is reached", 0, [], [], 0],
  ["with the first when all is done", 40, [1, 2, 3, 4], [1, 2, 3, 4], 0],
])("begins with %s", (_, value, free, paid, first) => {
  know(value, 1, free, paid);
  expect(model.firstOpen(targets)).toBe(first);
});

it("keeps what is paid for shut until it is bought", () => {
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
