import { BaseModel } from "../../core/module/BaseModel";
import { CSevenDayReward } from "../../data/tables";
import type { proto } from "../../net/proto";
import { DAY_MS } from "../../platform/time/units";
import { BagUtils } from "../../ui/items/BagUtils";
import type { SlotState } from "../../ui/targets/showLevel";

export const DAYS = 7;
/** The server needs a moment to begin its day. */
const DAWN_MS = 30_000;
/** The item that the tasks bring and chests ask for. */
const ACTIVITY = 1030;

/** Seven days of tasks and packs; after them what was reached can still be claimed until the event ends. */
export class SevenDayModel extends BaseModel {
  /** Server times in milliseconds. */
  startTime = 0;
  endTime = 0;
  haveGetGradAry: number[] = [];
  limitBuyAry: proto.BuyStruct[] = [];
  /** Whether the event is closed; true until the server says otherwise. */
  isCloseView = true;
  private realDay = 1;

  fill(event: proto.SCSeventDayData): void {
    this.startTime = event.start_time;
    this.endTime = event.end_time;
    this.realDay = event.day;
    this.haveGetGradAry = event.allready_received_grad;
    this.limitBuyAry = event.allready_buy_obj;
  }

  /** The last day that is open. */
  get curDay(): number {
    return Math.min(this.realDay, DAYS);
  }

  /** The day as the server tells it: above 7 once only claims are left. */
  getRealDay(): number {
    return this.realDay;
  }

  /** Whether it is too late to do or buy anything. */
  get isOver(): boolean {
    return this.isCloseView || this.realDay > DAYS;
  }

  get activityValue(): number {
    return BagUtils.getCountById(ACTIVITY);
  }

  gradGetState(grade: number): SlotState {
    if (this.haveGetGradAry.includes(grade)) return "had";
    const needed = CSevenDayReward.take(grade)?.param ?? Number.POSITIVE_INFINITY;
    return this.activityValue >= needed ? "ready" : "waits";
  }

  getLimtBuyTime(packId: number): number {
    return this.purchaseOf(packId)?.allready_buy_num ?? 0;
  }

  countPurchase(packId: number): void {
    const purchase = this.purchaseOf(packId);
    if (purchase) purchase.allready_buy_num++;
    else this.limitBuyAry.push({ allready_buy_good: packId, allready_buy_num: 1 });
  }

  private purchaseOf(packId: number): proto.BuyStruct | undefined {
    return this.limitBuyAry.find(({ allready_buy_good }) => allready_buy_good === packId);
  }

  /** Milliseconds that this stage still lasts: the last day is for claims only. */
  timeLeft(now: number): number {
    const claims = this.realDay > DAYS ? 0 : DAY_MS;
    return Math.max(0, this.endTime - Math.max(this.startTime, now) - claims);
  }

  /** The number of the day, from 0 on. A new one counts once the server has begun it. */
  dayAt(now: number): number {
    return Math.floor((now - DAWN_MS - this.startTime) / DAY_MS);
  }
}
