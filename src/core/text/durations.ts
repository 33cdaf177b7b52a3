const DAY_SECONDS = 86400;

const parts = {
  days: (seconds: number) => seconds / DAY_SECONDS,
  allHours: (seconds: number) => seconds / 3600,
  hours: (seconds: number) => (seconds % DAY_SECONDS) / 3600,
  minutes: (seconds: number) => (seconds % 3600) / 60,
  seconds: (seconds: number) => seconds % 60,
};

/** At least two digits: 7 gives "07", 100 stays "100". */
export const twoDigits = (n: number): string => `${n}`.padStart(2, "0");

/** The named parts, whole and in two digits: `splitDuration(3725, "allHours", "minutes")` is ["01", "02"]. */
export function splitDuration(seconds: number, ...names: (keyof typeof parts)[]): string[] {
  const left = Math.max(0, seconds);
  return names.map((name) => twoDigits(Math.floor(parts[name](left))));
}

/** 01:02:05, with all hours. */
export const clockText = (seconds: number, separator = ":"): string =>
  splitDuration(seconds, "allHours", "minutes", "seconds").join(separator);

/** 02:05, without the hours. */
export const minutesText = (seconds: number, separator = ":"): string =>
  splitDuration(seconds, "minutes", "seconds").join(separator);

/** 01:01:02:05, from the days on. */
export const daysText = (seconds: number): string =>
  splitDuration(seconds, "days", "hours", "minutes", "seconds").join(":");

/** How long ago: 剛剛, 5分鐘前, 3小時前, 2天前. Exactly a day is still 24小時前. */
export function agoText(seconds: number): string {
  const hours = Math.floor(seconds / 3600);
  if (hours > 24) return `${Math.floor(hours / 24)}天前`;
  if (hours >= 1) return `${hours}小時前`;
  if (seconds >= 60) return `${Math.floor(seconds / 60)}分鐘前`;
  return "剛剛";
}
