import { dateText, dateTimeText, dayTimeText, dayTimeWords } from "../core/text/dates";
import { agoText, clockText, daysText, minutesText, splitDuration, twoDigits } from "../core/text/durations";

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86_400;

const formats: Record<number, (value: number) => string> = {
  1: (seconds) => DateUtils.getFormatBySecond1(seconds),
  2: (ms) => DateUtils.getFormatBySecond2(ms),
  3: (seconds) => DateUtils.getFormatBySecond3(seconds),
  4: (seconds) => DateUtils.getFormatBySecond4(seconds),
  5: (seconds) => DateUtils.getFormatBySecond5(seconds),
  7: (seconds) => DateUtils.getFormatBySecond7(seconds * 1000),
  8: (ms) => DateUtils.getFormatBySecond8(ms),
};

/** The formats under their numbers; `durations.ts` and `dates.ts` have them under plain names. */
export class DateUtils {
  /** By the number of the format: 1, 3, 4, 5 and 7 take seconds, 2 and 8 milliseconds. */
  static getFormatBySecond(value: number, type = 1): string {
    return formats[type]?.(value) ?? "";
  }

  // --- durations ---

  /** 01:02:05, with all hours. */
  static getFormatBySecond1(seconds: number): string {
    return clockText(seconds);
  }

  /** 02:05, without the hours. */
  static getFormatBySecond3(seconds: number): string {
    return minutesText(seconds);
  }

  /** How long ago: 剛剛, 5分鐘前, 3小時前, 2天前. Exactly a day is still 24小時前. */
  static getFormatBySecond4(seconds: number): string {
    return agoText(seconds);
  }

  /** The two largest parts in words: 1天05小時, 1小時02分, 1分05秒, 05秒. A part of zero is left out. */
  static getFormatBySecond5(duration: number): string {
    if (duration <= 0) return "";
    const [hours, minutes, seconds] = splitDuration(duration, "hours", "minutes", "seconds");
    const next = (part: string | undefined, unit: string) => (part === "00" ? "" : `${part}${unit}`);
    if (duration >= DAY) return `${Math.floor(duration / DAY)}天${next(hours, "小時")}`;
    if (duration >= HOUR) return `${Math.floor(duration / HOUR)}小時${next(minutes, "分")}`;
    if (duration >= MINUTE) return `${Math.floor(duration / MINUTE)}分${next(seconds, "秒")}`;
    return `${seconds}秒`;
  }

  /** 01:01:01:01, from the days on. */
  static getFormatBySecond9(seconds: number): string {
    return daysText(seconds);
  }

  /** The three largest parts: days, hours and minutes, or hours, minutes and seconds. */
  static getFormatBySecond_10(seconds: number): string {
    if (seconds < DAY) return DateUtils.getFormatBySecond1(seconds);
    return splitDuration(seconds, "days", "hours", "minutes").join(":");
  }

  // --- dates, in the time zone of the device ---

  /** 2024-3-5 08:04:09 */
  static getFormatBySecond2(ms: number): string {
    return dateTimeText(ms);
  }

  /** 2024-3-5 */
  static getFormatBySecond6(ms: number, separator = "-"): string {
    return dateText(ms, separator);
  }

  /** 3-5 08:04:09 */
  static getFormatBySecond7(ms: number, separator = "-"): string {
    return dayTimeText(ms, separator);
  }

  /** 3月5日 08:04 */
  static getFormatBySecond8(ms: number): string {
    return dayTimeWords(ms);
  }

  /** In two digits at least. */
  static format(n: number): string {
    return twoDigits(n);
  }
}
