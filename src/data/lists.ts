import { getOrMake } from "../platform/util/getOrMake";
import type { ListCell, Pair, PairCell } from "./table";

// Lists of numbers are read once, however often somebody asks for them.
const numberLists = new Map<string, readonly number[]>();
const pairLists = new Map<string, readonly Pair[]>();
const nestedLists = new Map<string, readonly (readonly number[])[]>();

/** Empty for a text that holds no list. */
function readList(text: string): readonly unknown[] {
  try {
    const list = JSON.parse(text || "[]");
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

/** The numbers of a text such as "[2,3]", "2,3" or "2;3". */
export const numbersOf = (text: string): readonly number[] =>
  getOrMake(numberLists, text, () =>
    text && !text.startsWith("[") ? text.split(/[,;]/).map(Number) : readList(text).map(Number),
  );

const textOf = (cell: ListCell<unknown> | undefined) => (cell ?? "") as string;

export const numbersIn = (cell?: ListCell<number>): readonly number[] => numbersOf(textOf(cell));

export const textsIn = (cell?: ListCell<string>): readonly string[] => readList(textOf(cell)).map(String);

/** The numbers may stand there as texts. */
const toNumbers = (list: readonly unknown[]): unknown[] =>
  list.map((part) => (Array.isArray(part) ? part.map(Number) : Number(part)));

export const listsIn = (cell?: ListCell<readonly number[]>): readonly (readonly number[])[] =>
  getOrMake(nestedLists, textOf(cell), () => toNumbers(readList(textOf(cell))) as number[][]);

/** A single "[1001,5]" is a list of one. */
export const pairsIn = (cell?: ListCell<Pair>): readonly Pair[] => {
  const text = textOf(cell);
  return getOrMake(pairLists, text, () => {
    const list = toNumbers(readList(text));
    return (list.length && !Array.isArray(list[0]) ? [list] : list) as readonly Pair[];
  });
};

const NONE: Pair = [0, 0];

/** [0, 0] for an empty cell. */
export const pairIn = (cell?: PairCell): Pair => pairsIn(cell)[0] ?? NONE;

/** Adds up the counts of the same items, in ascending id. */
export function sumUp(gains: readonly Pair[]): Pair[] {
  const total = new Map<number, number>();
  for (const [itemId, count] of gains) total.set(itemId, (total.get(itemId) ?? 0) + count);
  return [...total].sort(([a], [b]) => a - b);
}
