const DAY = 86400;

const parts = {
  days: (seconds: number) => seconds / DAY,
  allHours: (seconds: number) => seconds / 3600,
  hours: (seconds: number) => (seconds % DAY) / 3600,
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
