type Order = typeof ArrayUtils.NUMERIC | typeof ArrayUtils.DESCENDING;

export class ArrayUtils {
  static readonly NUMERIC = 16;
  static readonly DESCENDING = 18;

  /** Sorts in place by one field, or by the elements themselves. Elements with equal keys may change their order. */
  static sortOn<T>(list: T[], field: keyof T | null = null, order: Order = ArrayUtils.NUMERIC): T[] {
    quickSort(list, field === null ? (item) => item : (item) => item[field], 0, list.length - 1);
    return order === ArrayUtils.DESCENDING ? list.reverse() : list;
  }

  /** Sorts in place by several fields: single capital letters by the alphabet, everything else as whole numbers. */
  static sortOnOptions<T>(list: T[], fields: readonly (keyof T)[], orders: readonly Order[]): T[] {
    return list.sort((x, y) => {
      for (const [i, field] of fields.entries()) {
        const [a, b] = comparable(x[field], y[field]);
        const sign = orders[i] === ArrayUtils.DESCENDING ? -1 : 1;
        if (a < b) return -sign;
        if (a > b) return sign;
        if (a !== b) return 0; // not a number: no further field counts
      }
      return 0;
    });
  }

  /** Swaps each element with a random one; not every order is equally likely. */
  static random(list: unknown[]): void {
    for (let p = 0; p < list.length; p++) swap(list, p, Math.floor(Math.random() * list.length));
  }
}

function comparable(x: unknown, y: unknown): [string | number, string | number] {
  if (/^[A-Z]$/.test(String(x))) return [String(x), String(y)];
  return [Number.parseInt(String(x), 10), Number.parseInt(String(y), 10)];
}

function swap(list: unknown[], p: number, q: number): void {
  [list[p], list[q]] = [list[q], list[p]];
}

function quickSort<T>(list: T[], keyOf: (item: T) => unknown, low: number, high: number): void {
  if (high <= low) return;
  const middle = partition(list, keyOf, low, high);
  quickSort(list, keyOf, low, middle - 1);
  quickSort(list, keyOf, middle + 1, high);
}

function partition<T>(list: T[], keyOf: (item: T) => unknown, low: number, high: number): number {
  const at = (index: number) => list[index] as T;
  const keyAt = (index: number) => keyOf(at(index)) as number;
  const pivot = at(low);
  const pivotKey = keyAt(low);
  let left = low;
  let right = high;
  while (right > left) {
    while (right > left && keyAt(right) > pivotKey) right--;
    if (right > left) list[left++] = at(right);
    while (right > left && keyAt(left) < pivotKey) left++;
    if (right > left) list[right--] = at(left);
  }
  list[left] = pivot;
  return left;
}
