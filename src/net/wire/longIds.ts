// For what players own, some servers use ids beyond 2^53, where a double can't hold every whole number. Each such id
// gets a double of its own, close to it, and is sent back as it came.
const doubles = new Map<bigint, number>();
const exact = new Map<number, bigint>();

const stepAt = (value: number): number => 2 ** (Math.floor(Math.log2(Math.abs(value))) - 52);

export function doubleFor(long: bigint): number {
  let double = doubles.get(long);
  if (double !== undefined) return double;
  double = Number(long);
  while (exact.has(double)) double += stepAt(double);
  doubles.set(long, double);
  exact.set(double, long);
  return double;
}

export const longFor = (double: number): bigint | undefined => exact.get(double);
