import { describe, expect, it, vi } from "vitest";
import { Util } from "./Util";

describe("format", () => {
  it.each([
    ["第[0]位元老", [3], "第3位元老"],
    ["[0] and [0]", ["$&"], "$& and $&"],
    ["[0][1]", ["[1]", "x"], "xx"],
    ["[0][1]", [1], "1[1]"],
    ["[0]", null, "[0]"],
  ])("fills %s with %j", (text, args, filled) => {
    expect(Util.format(text, args)).toBe(filled);
  });
});

it("measures names, ideographs double", () => {
  expect(Util.checkTextLen("商人a")).toBe(5);
  expect([5, 4, 3].map((max) => Util.getMaxText("商人a", max))).toEqual(["商人a", "商人", "商"]);
  expect(Util.getMaxText("a😀", 2)).toBe("a");
  expect(["商人_A1", "商 人", "商人!"].map(Util.checkSpecialStr)).toEqual([false, true, true]);
});

it("reads the lists of tables", () => {
  expect(Util.JsonAryNum('["7",8]')).toEqual([7, 8]);
  expect(Util.JsonAryNum('[["1",2],[3,4]]')).toEqual([
    [1, 2],
    [3, 4],
  ]);
  expect(["[]", "", "{}", "5"].map((text) => Util.JsonAryNum(text))).toEqual([[], [], [], []]);
  expect(Util.strAryToNumAry("1,,2")).toEqual([1, 0, 2]);
  expect(Util.strAryToNumAry("")).toEqual([]);
});

it("sorts by several properties, downwards unless told", () => {
  const list = [
    [1, 1],
    [2, 9],
    [2, 3],
  ].map(([quality, id]) => ({ quality, id }));
  const ids = (orders?: number[]) => Util.sortOnArr(list, ["quality", "id"], orders).map((item) => item.id);
  expect(ids([0, 1])).toEqual([3, 9, 1]);
  expect(ids()).toEqual([9, 3, 1]);
});

it("compares lists and draws numbers", () => {
  expect(Util.getArrDifference([1, 2, 2], [2, 3])).toEqual([1, 3]);
  expect([Util.getRandomInt(5, 5), Util.getRandomInt(6, 5)]).toEqual([5, 6]);
  const random = vi.spyOn(Math, "random").mockReturnValue(0.95);
  expect(Util.getRandomInt(1, 3)).toBe(3);
  random.mockRestore();
});
