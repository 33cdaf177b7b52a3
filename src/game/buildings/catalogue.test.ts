import { expect, it } from "vitest";
import { CBuildingBasic, CCrops } from "../../data/tables";
import { findBuildBySystemId, getFarmStep, getNeedMoney } from "./catalogue";

const WHEAT = 7;

CBuildingBasic.hash.put(1, { id: 1, recruit: 100 } as never);
CBuildingBasic.hash.put(103, { id: 103, type: 9, sys_id: 119 } as never);
CBuildingBasic.hash.put(201, { id: 201, type: 13, sys_id: 27 } as never);
[30, 70, 100].forEach((time, i) => {
  CCrops.hash.put(9 - i, { id: 9 - i, item_id: WHEAT, stage: i + 1, time } as never);
});

it.each([
  [0, 1, 100],
  [1, 1, 102],
  [0, 10, 1659],
  [99, 1, 61_791],
  // The price jumps behind each full hundred.
  [100, 1, 63_295],
  [101, 1, 91_588],
])("with %i workers, %i more cost %i", (workers, count, silver) => {
  expect(getNeedMoney(1, workers, count)).toBe(silver);
});

it.each([
  [WHEAT, 90, 1],
  [WHEAT, 70, 2],
  [WHEAT, 50, 2],
  [WHEAT, 20, 3],
  [WHEAT, 0, 3],
  [8, 20, 1],
])("crop %i with %i of 100 seconds left is in stage %i", (itemId, left, stage) => {
  expect(getFarmStep(itemId, left, 100)).toBe(stage);
});

it("finds the building that leads to a feature, the prison whatever its type", () => {
  expect([27, 119, 5].map((id) => findBuildBySystemId(id)?.id)).toEqual([201, 103, undefined]);
});
