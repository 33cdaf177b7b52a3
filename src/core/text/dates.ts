import { twoDigits } from "./durations";

// Moments in milliseconds, in the time zone of the device.

/** Year, then month, day, hours, minutes and seconds in two digits. */
export function splitDate(ms: number): [number, string, string, string, string, string] {
  const date = new Date(ms);
  return [
    date.getFullYear(),
    twoDigits(date.getMonth() + 1),
    twoDigits(date.getDate()),
    twoDigits(date.getHours()),
    twoDigits(date.getMinutes()),
    twoDigits(date.getSeconds()),
  ];
}

/** 2024-3-5 */
export const dateText = (ms: number, separator = "-"): string =>
  [splitDate(ms)[0], ...dayOf(ms)].join(separator);

/** 2024-03-05 */
export const fullDateText = (ms: number, separator = "-"): string =>
  splitDate(ms).slice(0, 3).join(separator);

/** 2024-3-5 08:04:09 */
export const dateTimeText = (ms: number): string => `${dateText(ms)} ${timeOf(ms)}`;

/** 3-5 08:04:09 */
export const dayTimeText = (ms: number, separator = "-"): string =>
  `${dayOf(ms).join(separator)} ${timeOf(ms)}`;

/** 3月5日 08:04 */
export const dayTimeWords = (ms: number): string => {
  const [month, day] = dayOf(ms);
  return `${month}月${day}日 ${timeOf(ms).slice(0, -3)}`;
};

const dayOf = (ms: number): number[] => splitDate(ms).slice(1, 3).map(Number);
const timeOf = (ms: number): string => splitDate(ms).slice(3).join(":");
