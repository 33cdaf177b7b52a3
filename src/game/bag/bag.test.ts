import { beforeAll, expect, it, vi } from "vitest";
import { setApp } from "../../core/trial";
import { CBuildingBasic, CItem, type CShop, CSystemOpen } from "../../data/tables";
import { createDto } from "../../ui/items/records";
import { JumpUtils } from "../../ui/jump/JumpUtils";
import { mostToBuy, unitPrice } from "./prices";
import { waysTo } from "./ways";

const goods = (quota: number, price2 = "[20,40,80,160]") =>
  ({ price: "[1002,10]", price2, quota }) as unknown as CShop;

it.each([
  ["the first", goods(5), 5, 10],
  ["the second", goods(5), 4, 20],
  ["the fourth", goods(5), 2, 80],
  ["beyond the last price", goods(9), 1, 160],
  ["without later prices", goods(5, ""), 2, 10],
  ["without a limit", goods(0), -1, 10],
])("prices %s purchase", (_, row, left, price) => {
  expect(unitPrice(row, left)).toBe(price);
});

it("bounds how many can be bought", () => {
  expect([mostToBuy(3, 10, 0), mostToBuy(-1, 10, 35), mostToBuy(-1, 10, 9)]).toEqual([3, 3, 0]);
  expect(mostToBuy(-1, 0, 0)).toBeLessThan(Number.POSITIVE_INFINITY);
});

beforeAll(() => {
  CSystemOpen.hash.put(3, { id: 3, goToDec: "【商店】" } as CSystemOpen);
  CBuildingBasic.hash.put(100, { id: 100, goToDec: "【錢莊】" } as CBuildingBasic);
});

it.each([
  ['["3"]', ["【商店】"], [3, []]],
  ["[3]", ["【商店】"], [3, []]],
  ['["3|1|2", "77", "888888-77"]', ["【商店】"], [3, ["1", "2"]]],
  ['["888888-100", "3|1"]', ["【錢莊】", "【商店】"], [100]],
  ["", [], undefined],
  ["shop", [], undefined],
])("reads the ways %s", (goTo, titles, call) => {
  const jump = vi.spyOn(JumpUtils, "jumpToView").mockReturnValue(true);
  const move = vi.spyOn(JumpUtils, "moveToBuild").mockImplementation(() => {});
  setApp({ ViewMgr: { cleanAndShowScene: () => {} } });
  CItem.hash.put(1, { id: 1, goTo } as never, true);
  const ways = waysTo(createDto(1));
  expect(ways.map(({ title }) => title)).toEqual(titles);
  ways[0]?.go();
  expect([...jump.mock.calls, ...move.mock.calls][0]).toEqual(call);
  vi.restoreAllMocks();
});
