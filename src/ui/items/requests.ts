import { awaited, send, sendOnce } from "../../net/send";

export function reqBagList(): void {
  send("CSGetItemList", {});
}

/**
 * Uses some of a stack, on a hero or confidant if a target is given. The stack can't be used there again before the
 * answer, even with another `count`: a player who opens the item again because nothing has happened yet finds another
 * number there. Other items don't wait.
 */
export function userItem(objId: number, count: number, targetId = 0): void {
  if (awaited("CSUseItem").some((use) => use.objId === objId && use.targetId === targetId)) return;
  sendOnce("CSUseItem", { objId, count, targetId });
}

export function CSItemMix(itemId: number, count: number): void {
  sendOnce("CSItemMix", { itemId, count });
}
