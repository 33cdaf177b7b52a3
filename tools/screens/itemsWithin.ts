import type { ItemData } from "../../src/platform/kit/format";

/** The addresses of some items and of all that stands in them, however deep. */
export function itemsWithin(
  addresses: readonly string[],
  itemAt: (address: string) => ItemData | undefined,
): Set<string> {
  const found = new Set(addresses);
  // What is added while it runs gets its turn.
  for (const address of found)
    for (const [, inner = ""] of JSON.stringify(itemAt(address) ?? {}).matchAll(/"ui:\/\/([^"]+)"/g))
      found.add(inner);
  return found;
}
