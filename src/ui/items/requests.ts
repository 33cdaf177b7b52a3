import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

/** Asks for everything in the bag. */
export function reqBagList(): void {
  App.NetManager.sendMsg(NetMsg.CSGetItemList, {});
}

/**
 * Uses some of a stack, on a hero or confidant if a target is given. One at a time, however many: whoever opens the item
 * again because nothing has happened yet finds another number there.
 */
export function userItem(objId: number, count: number, targetId = 0): void {
  if (!App.NetManager.isAwaited(NetMsg.CSUseItem))
    App.NetManager.sendOnce(NetMsg.CSUseItem, { objId, count, targetId });
}

/** Crafts as many of an item. */
export function CSItemMix(itemId: number, count: number): void {
  App.NetManager.sendOnce(NetMsg.CSItemMix, { itemId, count });
}
