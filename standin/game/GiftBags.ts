// Offers to one player, made when they help most: tools when none are left, medicine after a defeat.
import { numbersIn, pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CTimeLimitGift } from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import { MINUTE_MS } from "../../src/platform/time/units";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { comeAtOnce } from "./arrivals";
import { perRole } from "./Feature";
import { experienceFor } from "./RechargeGifts";
import type { Role } from "./Role";
import { isOpenTo } from "./unlocks";

const FOR_GOLD = 1;
const { Gold_Coin } = BagConsts;
/** The most offers at a time. */
const MOST = 4;
/** Between two offers that open by themselves. */
const PAUSE_MS = 30 * MINUTE_MS;

/** `CTimeLimitGift.condition1`. */
export enum Moment {
  opened = 1,
  /** Items for a hero's growth are missing, or (`heroSkill`) for a skill of his calling. */
  heroItems,
  heroSkill,
  mineTools,
  guildPlans,
  /** No spirit is left for journeys; `taught` and `talked` say the same of lessons and talks. */
  travelled,
  beaten,
  taught,
  talked,
  petHungry,
  poor,
}

type Row = Readonly<CTimeLimitGift>;

export class GiftBags {
  private readonly bags: proto.LimitPage[] = [];
  private quietUntil = 0;

  constructor(private readonly role: Role) {}

  /** The offers that can still be bought. */
  get live(): proto.LimitPage[] {
    return this.bags.filter((bag) => this.isLive(bag));
  }

  private isLive({ baseId, createTime, BuyTimes }: proto.LimitPage): boolean {
    const { timeLimit = 0, triesLimit = 0 } = CTimeLimitGift.take(baseId) ?? {};
    return BuyTimes < triesLimit && this.role.server.now() < createTime + timeLimit * 1000;
  }

  /** Whether an offer may be made again: after `refresh` seconds, or never if that is 0. */
  private isDue({ id, refresh }: Row): boolean {
    const last = this.bags.findLast(({ baseId }) => baseId === id);
    return !last || (refresh > 0 && this.role.server.now() >= last.createTime + refresh * 1000);
  }

  offer(moment: Moment, detail = 0): void {
    if (this.live.length >= MOST || !isOpenTo(this.role, EsystemType.Limit_Time_Gift_Bag)) return;
    const row = rowsOf(CTimeLimitGift).find(({ condition1, param1 }) => {
      const details = numbersIn(param1);
      return condition1 === moment && (!details.length || details.includes(detail));
    });
    if (!row || !this.isDue(row)) return;
    const now = this.role.server.now();
    const opensItself = !!row.type && now >= this.quietUntil;
    if (opensItself) this.quietUntil = now + PAUSE_MS;
    this.make(row, opensItself);
  }

  make({ id: baseId }: Row, opensItself: boolean): void {
    const bag = { id: this.bags.length + 1, baseId, createTime: this.role.server.now(), BuyTimes: 0 };
    this.bags.push(bag);
    this.role.send("SCLimitPage", { limitPage: [bag], show: +opensItself });
  }

  buy(id: number): void {
    const bag = this.live.find((one) => one.id === id);
    const row = CTimeLimitGift.take(bag?.baseId);
    const [kind, amount = 0] = numbersIn(row?.cost);
    if (!row || (kind === FOR_GOLD && !this.role.bag.pay([[Gold_Coin, amount]])))
      this.role.reply("SCBuyLimitPage", false, { id });
    else if (kind === FOR_GOLD) this.handOver(id);
    else this.role.server.deliver(this.role, row.commodityId, String(id));
  }

  /** What was paid for is handed over, even if the bag has ended meanwhile. */
  handOver(id: number): void {
    const bag = this.bags.find((one) => one.id === id);
    if (!bag) return;
    bag.BuyTimes++;
    this.role.reply("SCBuyLimitPage", { id });
    const { reward, commodityId = 0 } = CTimeLimitGift.take(bag.baseId) ?? {};
    this.role.bag.reward([...pairsIn(reward), ...(commodityId ? [experienceFor(commodityId)] : [])]);
    comeAtOnce(this.role, pairsIn(reward));
  }
}

export const giftBagsOf = perRole((role) => new GiftBags(role));
