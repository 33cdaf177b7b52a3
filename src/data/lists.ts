import { getOrMake } from "../platform/util/getOrMake";

type Pair = readonly [itemId: number, count: number];

const lists = new Map<string, readonly number[]>();
const pairs = new Map<string, readonly Pair[]>();

/** Empty for a text that holds no list. */
function readList(text: string): readonly unknown[] {
  try {
    const list = JSON.parse(text || "[]");
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

/** A table's "[2,3]", read once however often somebody asks. */
export const numbersIn = (text = ""): readonly number[] =>
  getOrMake(lists, text, () => readList(text).map(Number));

/** A table's '["baby_1"]'. */
export const textsIn = (text = ""): readonly string[] => readList(text).map(String);

/** A table's "[[1001,5],[2003,1]]"; a single "[1001,5]" is a list of one. */
export const pairsIn = (text = ""): readonly Pair[] =>
  getOrMake(pairs, text, () => {
    const list = readList(text);
    return (list.length && !Array.isArray(list[0]) ? [list] : list) as readonly Pair[];
  });

/** The same items together, in ascending id. */
export function sumUp(gains: readonly Pair[]): Pair[] {
  const total = new Map<number, number>();
  for (const [itemId, count] of gains) total.set(itemId, (total.get(itemId) ?? 0) + count);
  return [...total].sort(([a], [b]) => a - b);
}
