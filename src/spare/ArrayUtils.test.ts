import { expect, it } from "vitest";
import { ArrayUtils } from "./ArrayUtils";

it("sortOn sorts by elements or a field, and leaves equal keys where the partition puts them", () => {
  expect(ArrayUtils.sortOn([3, 1, 2])).toEqual([1, 2, 3]);
  expect(ArrayUtils.sortOn([3, 1, 2], null, ArrayUtils.DESCENDING)).toEqual([3, 2, 1]);
  const near = [2, 1, 2, 1, 3].map((dis, i) => ({ dis, i }));
  expect(ArrayUtils.sortOn(near, "dis").map(({ i }) => i)).toEqual([1, 3, 0, 2, 4]);
});

it("sortOnOptions compares whole numbers field by field, and capital letters as letters", () => {
  const { NUMERIC, DESCENDING } = ArrayUtils;
  const list = [
    { lv: 2.3, y: "4", grade: "B" },
    { lv: 2.7, y: "12", grade: "A" },
    { lv: 30, y: "1", grade: "C" },
  ];
  const order = (...args: [(keyof (typeof list)[0])[], (16 | 18)[]]) =>
    ArrayUtils.sortOnOptions([...list], ...args)
      .map(({ grade }) => grade)
      .join("");
  expect(order(["lv", "y"], [DESCENDING, DESCENDING])).toBe("CAB");
  expect(order(["lv", "y"], [NUMERIC])).toBe("BAC");
  expect(order(["grade"], [NUMERIC])).toBe("ABC");
});

it("random keeps every element", () => {
  const list = [1, 2, 3, 4, 5];
  ArrayUtils.random(list);
  expect([...list].sort()).toEqual([1, 2, 3, 4, 5]);
});
