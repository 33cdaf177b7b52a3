import { expect, it } from "vitest";
import { pairUp } from "./TwinMerge";

const at = (x: number) => ({ x, y: 0 });

it.each([
  [[10], [[0, 10]], undefined],
  [[20, 10], [[0, 10]], 20],
  [
    [30, 10, 20],
    [
      [0, 20],
      [10, 30],
    ],
    undefined,
  ],
  [
    [10, 20, 30, 40],
    [
      [0, 20],
      [10, 30],
    ],
    40,
  ],
])("pairs a building with twins at %j", (twins, pairs, leftOver) => {
  const found = pairUp(at(0), twins.map(at));
  expect([found.pairs.map((pair) => pair.map(({ x }) => x)), found.leftOver?.x]).toEqual([pairs, leftOver]);
});
