import { isAwaited, send, sendOnce } from "../../net/send";

export function reqBagList(): void {
  send("CSGetItemList", {});
}

/** How each stack was used last, on each target. */
const uses = new Map<string, { objId: number; count: number; targetId: number }>();

/**
 * Uses some of a stack, on a hero or confidant if a target is given. The stack can't be used there again before the
 * answer, even with another `count`: a player who opens the item again because nothing has happened yet finds another
 * number there. Other items don't wait.
 */
export function userItem(objId: number, count: number, targetId = 0): void {
  const place = `${objId} ${targetId}`;
  const last = uses.get(place);
  if (last && isAwaited("CSUseItem", last)) return;
  const use = { objId, count, targetId };
  if (sendOnce("CSUseItem", use)) uses.set(place, use);
}

export function CSItemMix(itemId: number, count: number): void {
  sendOnce("CSItemMix", { itemId, count });
}
