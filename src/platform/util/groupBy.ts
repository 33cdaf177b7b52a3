import { getOrMake } from "./getOrMake";

export function groupBy<Item, Key>(list: readonly Item[], keyOf: (item: Item) => Key): Map<Key, Item[]> {
  const groups = new Map<Key, Item[]>();
  for (const item of list) getOrMake(groups, keyOf(item), () => []).push(item);
  return groups;
}
