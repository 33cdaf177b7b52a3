/** An amount of at least `from` is divided by `divisor` and followed by the letter. */
type Unit = readonly [from: number, divisor: number, letter: string];

const wholeUnits: readonly Unit[] = [
  [1e13, 1e12, "T"],
  [1e10, 1e9, "B"],
  [1e7, 1e6, "M"],
  [1e4, 1e3, "K"],
];

const decimalUnits: readonly Unit[] = [
  [1e12, 1e12, "T"],
  [1e9, 1e9, "B"],
  [1e6, 1e6, "M"],
  [1e4, 1e3, "K"],
];

const NO_UNIT: Unit = [0, 1, ""];

const unitOf = (n: number, units: readonly Unit[]) => units.find(([from]) => n >= from) ?? NO_UNIT;

/** 12345 gives "12K". */
export function overLength(n: number | null | undefined): string {
  if (n == null) return "";
  const [, divisor, letter] = unitOf(n, wholeUnits);
  return letter ? `${Math.floor(n / divisor)}${letter}` : `${n}`;
}

/** For amounts that count up: 12345 gives "12.34" and "K". */
export function overLength2(n: number | null | undefined): [text: string, unit: string] {
  if (n == null) return ["", ""];
  const [, divisor, letter] = unitOf(n, decimalUnits);
  return [remainFourNum(`${Math.floor((n * 10_000) / divisor) / 10_000}`), letter];
}

/** The first four characters, a point among them not counted. */
export function remainFourNum(text: string): string {
  return text.slice(0, text.slice(0, 4).includes(".") ? 5 : 4);
}

export function decimalsLen(n: number): number {
  return `${n}`.split(".")[1]?.length ?? 0;
}

// Tables keep rates in basis points: 1 is 0.01 %.

/** 1250 gives "12.5%". */
export function percentDesc(basisPoints: number): string {
  const text = `${basisPoints / 100}`.replace(/(\.\d\d)\d+$/, "$1").replace(".00", "");
  return `${text}%`;
}

/** As a percentage: 1234 gives 12.34. */
export function thousandForm(basisPoints: number): number {
  return Math.round(basisPoints) / 100;
}

/** As a ratio: 15000 gives 1.5. */
export function formatThousand(basisPoints: number): number {
  return thousandForm(basisPoints / 100);
}
