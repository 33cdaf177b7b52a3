import type { ItemData } from "../../src/platform/kit/format";
import { getOrMake } from "../../src/platform/util/getOrMake";

const inner = new WeakMap<ItemData, string[]>();

const addressesIn = (item: ItemData) =>
  getOrMake(inner, item, () =>
    [...JSON.stringify(item).matchAll(/"ui:\/\/([^"]+)"/g)].map(([, address = ""]) => address),
  );

/** The addresses of some items and of all that stands in them, however deep. */
export function itemsWithin(
  addresses: readonly string[],
  itemAt: (address: string) => ItemData | undefined,
): Set<string> {
  const found = new Set(addresses);
  // What is added while it runs gets its turn.
  for (const address of found) {
    const item = itemAt(address);
    if (item) for (const further of addressesIn(item)) found.add(further);
  }
  return found;
}
