import { expect, it } from "vitest";
import { DateUtils } from "./DateUtils";

const day = 86_400;

it.each([
  [1, 0, "00:00:00"],
  [1, 360_000, "100:00:00"],
  [3, 3725, "02:05"],
  [4, -5, "剛剛"],
  [4, 59, "剛剛"],
  [4, 60, "1分鐘前"],
  [4, 3600, "1小時前"],
  [4, day, "24小時前"],
  [4, 25 * 3600, "1天前"],
  [5, 0, ""],
  [5, day + 5 * 3600, "1天05小時"],
  [5, 2 * day, "2天"],
  [5, 3725, "1小時02分"],
  [5, 65, "1分05秒"],
  [5, 60, "1分"],
  [5, 5, "05秒"],
  [6, 5, ""],
])("format %i of %i seconds is %j", (type, seconds, text) => {
  expect(DateUtils.getFormatBySecond(seconds, type)).toBe(text);
});

it("writes days, and dates in the time zone of the device", () => {
  expect(DateUtils.getFormatBySecond9(day + 3661)).toBe("01:01:01:01");
  expect([day + 3661, 3661].map(DateUtils.getFormatBySecond_10)).toEqual(["01:01:01", "01:01:01"]);

  const ms = new Date(2024, 2, 5, 8, 4, 9).getTime();
  expect(DateUtils.getFormatBySecond(ms, 2)).toBe("2024-3-5 08:04:09");
  expect(DateUtils.getFormatBySecond6(ms, "/")).toBe("2024/3/5");
  expect(DateUtils.getFormatBySecond(ms / 1000, 7)).toBe("3-5 08:04:09");
  expect(DateUtils.getFormatBySecond(ms, 8)).toBe("3月5日 08:04");
});
