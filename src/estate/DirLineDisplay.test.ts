import { expect, it } from "vitest";
import { arrowsBetween } from "./DirLineDisplay";

it.each([
  ["one arrow in the middle of a short line", 199, 1, { x: 99.5, y: 0 }],
  ["a long line", 300, 11, { x: 300, y: 0 }],
  ["a shorter one with wider gaps", 240, 9, { x: 240, y: 0 }],
])("draws %s", (_, length, count, first) => {
  const arrows = arrowsBetween({ x: 0, y: 0 }, { x: length, y: 0 });
  expect(arrows).toHaveLength(count);
  expect(arrows[0]).toEqual(first);
});
