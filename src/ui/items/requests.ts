import { isAwaited, send, sendOnce } from "../../net/send";

/** Asks for everything in the bag. */
export function reqBagList(): void {
  send("CSGetItemList", {});
}

/** How each stack was used last, on each target. */
const uses = new Map<string, { objId: number; count: number; targetId: number }>();

/**
 * Uses some of a stack, on a hero or confidant if a target is given. One at a time, however many: whoever opens the item
 * again because nothing has happened yet finds another number there. Another item doesn't wait for that.
 */
export function userItem(objId: number, count: number, targetId = 0): void {
  const place = `${objId} ${targetId}`;
  const last = uses.get(place);
  if (last && isAwaited("CSUseItem", last)) return;
  const use = { objId, count, targetId };
  if (sendOnce("CSUseItem", use)) uses.set(place, use);
}

/** Crafts as many of an item. */
export function CSItemMix(itemId: number, count: number): void {
  sendOnce("CSItemMix", { itemId, count });
}
