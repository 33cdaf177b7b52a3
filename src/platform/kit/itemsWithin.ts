import { getOrMake } from "../util/getOrMake";
import { type ItemData, pageKey } from "./format";

type ItemAt = (address: string) => ItemData | undefined;

const inner = new WeakMap<ItemData, string[]>();

const addressesIn = (item: ItemData) =>
  getOrMake(inner, item, () =>
    [...JSON.stringify(item).matchAll(/"ui:\/\/([^"]+)"/g)].map(([, address = ""]) => address),
  );

/** The addresses of some items and of all that stands in them, however deep. */
export function itemsWithin(addresses: readonly string[], itemAt: ItemAt): Set<string> {
  const found = new Set(addresses);
  // Addresses that are added during the loop get their turn, too.
  for (const address of found) {
    const item = itemAt(address);
    if (item) for (const further of addressesIn(item)) found.add(further);
  }
  return found;
}

/** The resource keys of the atlas pages that some items show. */
export function pagesWithin(addresses: readonly string[], itemAt: ItemAt): Set<string> {
  const pages = new Set<string>();
  for (const address of itemsWithin(addresses, itemAt)) {
    const item = itemAt(address);
    if (item?.kind === "picture") pages.add(pageKey(address.slice(0, address.indexOf("/")), item.page ?? 0));
  }
  return pages;
}
