import { beforeAll, expect, it } from "vitest";
import { CMercyLv } from "../../data/tables";
import { canRise, priceOf, TEN, wayUp } from "./rules";

const ROWS = 12;

beforeAll(() => {
  for (let id = 1; id <= ROWS; id++) CMercyLv.hash.put(id, { id, times: id * 10, cost: 2 ** id } as never);
});

/** The price of the given rows, each of which costs twice as much as the one before. */
const rows = (...ids: number[]) => ids.reduce((sum, id) => sum + 2 ** id, 0);

it.each([
  ["the first of a day", 0, 1, rows(1)],
  ["the last row", 11, 1, rows(12)],
  ["more than there are rows", 40, 1, rows(12)],
  ["ten from the first on", 0, TEN, rows(1, 2, 3, 4, 5, 6, 7, 8, 9, 10)],
  ["ten across the last row", 5, TEN, rows(6, 7, 8, 9, 10, 11, 12, 12, 12, 12)],
  ["ten of the last row", 11, TEN, TEN * rows(12)],
])("%s", (_, done, times, price) => {
  expect(priceOf(done, times)).toBe(price);
});

it.each([
  [1, 0, 0, false],
  [1, 19, 0.95, false],
  [1, 20, 1, true],
  [2, 25, 0.5, false],
  [ROWS, 9999, 1, false],
])(
  "a place of level %i with %i visits is %d on its way, may rise: %s",
  (currentLevel, keyValue, way, may) => {
    const place = { currentLevel, keyValue };
    expect([wayUp(place), canRise(place)]).toEqual([way, may]);
  },
);
