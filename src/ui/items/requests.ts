import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

/** Asks for everything in the bag. */
export function reqBagList(): void {
  App.NetManager.sendMsg(NetMsg.CSGetItemList, {});
}

/** The stacks that are being used, each with its target. */
const inUse = new Set<string>();

/**
 * Uses some of a stack, on a hero or confidant if a target is given. One at a time, however many: whoever opens the item
 * again because nothing has happened yet finds another number there. Another item doesn't wait for that.
 */
export function userItem(objId: number, count: number, targetId = 0): void {
  if (!App.NetManager.isAwaited(NetMsg.CSUseItem)) inUse.clear();
  const use = `${objId} ${targetId}`;
  if (!inUse.has(use) && App.NetManager.sendOnce(NetMsg.CSUseItem, { objId, count, targetId }))
    inUse.add(use);
}

/** Crafts as many of an item. */
export function CSItemMix(itemId: number, count: number): void {
  App.NetManager.sendOnce(NetMsg.CSItemMix, { itemId, count });
}
