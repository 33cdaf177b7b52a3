import { App } from "../../core/App";
import { BaseModel } from "../../core/module/BaseModel";
import { CTimeLimitGift } from "../../data/tables";
import type { proto } from "../../net/proto";

export type GiftBag = proto.LimitPage;

/** Milliseconds that a bag can still be bought. */
export function timeLeft({ baseId, createTime }: GiftBag): number {
  const { timeLimit = 0 } = CTimeLimitGift.take(baseId) ?? {};
  return createTime + 1000 * timeLimit - App.TimerMgr.serverUnixtime;
}

export const isSoldOut = ({ baseId, BuyTimes }: GiftBag): boolean =>
  BuyTimes >= (CTimeLimitGift.take(baseId)?.triesLimit ?? 0);

/** Offers that were made to this player alone. */
export class LimitTimeGBModel extends BaseModel {
  private bags: readonly GiftBag[] = [];

  /** The bags that haven't ended, the next to end first. */
  get giftBagAry(): readonly GiftBag[] {
    return this.bags.filter((bag) => timeLeft(bag) > 0);
  }

  /** Adds bags. One that the player has already takes the place of its old record. */
  add(told: readonly GiftBag[]): void {
    const known = this.bags.filter(({ id }) => !told.some((bag) => bag.id === id));
    this.bags = [...known, ...told].sort((a, b) => timeLeft(a) - timeLeft(b));
  }

  countPurchase(id: number): void {
    const bag = this.bags.find((one) => one.id === id);
    if (bag) bag.BuyTimes++;
  }

  /** Returns how many bags were removed. */
  remove(isGone: (bag: GiftBag) => boolean): number {
    const before = this.bags.length;
    this.bags = this.bags.filter((bag) => !isGone(bag));
    return before - this.bags.length;
  }
}
