import { expect, it } from "vitest";
import { formatThousand, overLength, overLength2, percentDesc, thousandForm } from "./numbers";

it.each([
  [null, "", ""],
  [12.5, "12.5", "12.5"],
  [9999.5, "9999.5", "9999"],
  [12_345, "12K", "12.34K"],
  [999_999, "999K", "999.9K"],
  [1_234_567, "1234K", "1.234M"],
  [9_999_999, "9999K", "9.999M"],
  [1e7, "10M", "10M"],
  [1e10, "10B", "10B"],
  [1.5e13, "15T", "15T"],
])("%s is short %j, or %j while it counts", (n, short, counting) => {
  expect(overLength(n)).toBe(short);
  expect(overLength2(n).join("")).toBe(counting);
});

it("writes rates", () => {
  const rates = [1, 10, 50, 100, 1205, 1250, 12_345];
  expect(rates.map(percentDesc)).toEqual(["0.01%", "0.1%", "0.5%", "1%", "12.05%", "12.5%", "123.45%"]);
  expect(thousandForm(1234)).toBe(12.34);
  expect(formatThousand(15_000)).toBe(1.5);
});
