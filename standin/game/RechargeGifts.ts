import { numbersIn, pairsIn } from "../../src/data/lists";
// What purchases bring besides the goods: gifts for the first ones, bags at a price, and ladders of targets.
import { rowsOf } from "../../src/data/rows";
import { CActivityGift, CFirstGift, CRecharge, CRechargeGoods } from "../../src/data/tables";
import { LimitChargeState, LimitChargeType } from "../../src/game/rechargeGifts/LimitChargeConst";
import type { proto } from "../../src/net/proto";
import { BagConsts } from "../../src/ui/items/BagConsts";
import type { Pair } from "./Bag";
import { perRole } from "./Feature";
import { sendRewards } from "./letters";
import type { Role } from "./Role";
import { roundOf } from "./TimedRewards";

const { first_giftBag, honor_giftBag, prefer_biftBag, reharge_everyDay, cumul_recharge, dayTotal_recharge } =
  LimitChargeType;
const { state_can_get, state_stay_recharge, state_canNot_get, state_have_get } = LimitChargeState;
const kinds = [
  first_giftBag,
  honor_giftBag,
  prefer_biftBag,
  reharge_everyDay,
  cumul_recharge,
  dayTotal_recharge,
];

const { vip_exp } = BagConsts;

type DayGift = Readonly<CFirstGift>;
type Offer = Readonly<CActivityGift>;

const priceOf = (goodsId: number) => Number(CRechargeGoods.take(goodsId)?.USD ?? 0);
const isFree = ({ rechargeGood }: Offer) => !priceOf(rechargeGood);
const targetOf = ({ param }: DayGift | Offer): number => numbersIn(param)[0] ?? 0;

export const bagsForMoney = (): Offer[] =>
  rowsOf(CActivityGift).filter((row) => row.type === prefer_biftBag && !isFree(row));

/** What a purchase counts for: as much as the gold that its price would buy. */
function worthOf(goodsId: number): number {
  const packs = rowsOf(CRecharge).filter(({ rechargeGood }) => priceOf(rechargeGood) <= priceOf(goodsId));
  return Math.max(0, ...packs.map(({ reward }) => pairsIn(reward)[0]?.[1] ?? 0));
}

/** Every purchase also brings VIP experience, by its price. */
export const experienceFor = (goodsId: number): Pair => [vip_exp, worthOf(goodsId)];

/** What a player has paid for, and what came of it. */
class Gifts {
  private total = 0;
  private ofToday = 0;
  private ofRound = 0;
  private readonly daysOfRound = new Set<number>();
  private round = 0;
  /** The day on which the player had paid enough for each kind of first gifts. */
  private readonly reachedOn = new Map<number, number>();
  private readonly claimed = new Set<number>();
  private readonly boughtToday = new Map<number, number>();
  private lastGiftOn = 0;

  constructor(private readonly role: Role) {}

  /** The gifts for the first purchases stay until the day after the last of them was taken. */
  get areFirstOpen(): boolean {
    return (
      this.lastGiftOn === this.role.server.today || rowsOf(CFirstGift).some(({ id }) => !this.claimed.has(id))
    );
  }

  get records(): proto.SCmoduleResultStruct[] {
    return kinds.map((kind) => this.record(kind));
  }

  record(activityGroupId: number): proto.SCmoduleResultStruct {
    this.keepUp();
    const rows = [...rowsOf(CFirstGift), ...rowsOf(CActivityGift)];
    return {
      activityGroupId,
      keyFlagValue: this.progress(activityGroupId),
      limitedTimeReChargeIds: rows
        .filter(({ type }) => type === activityGroupId)
        .map((row) => ({
          targetId: row.id,
          status: this.stateOf(row),
          remainingPurchases: row instanceof CActivityGift ? this.left(row) : 0,
        })),
    };
  }

  get hasNews(): boolean {
    return this.records.some(({ limitedTimeReChargeIds }) =>
      limitedTimeReChargeIds.some(({ status }) => status === state_can_get),
    );
  }

  pay(goodsId: number): void {
    this.keepUp();
    const { today } = this.role.server;
    const worth = worthOf(goodsId);
    this.total += worth;
    this.ofToday += worth;
    this.ofRound += worth;
    this.daysOfRound.add(today);
    for (const gift of rowsOf(CFirstGift))
      if (this.total >= targetOf(gift) && !this.reachedOn.has(gift.type))
        this.reachedOn.set(gift.type, today);
  }

  mayBuy(bag: Offer): boolean {
    return bagsForMoney().includes(bag) && this.left(bag) > 0;
  }

  countBag({ id }: Offer): void {
    this.boughtToday.set(id, (this.boughtToday.get(id) ?? 0) + 1);
  }

  /** Claims a target and returns its reward; null while it can't be claimed. */
  claim(id: number): readonly Pair[] | null {
    const row = CFirstGift.take(id) ?? CActivityGift.take(id);
    this.keepUp();
    if (!row || this.stateOf(row) !== state_can_get) return null;
    if (row instanceof CActivityGift && row.type === prefer_biftBag) this.countBag(row);
    else this.claimed.add(id);
    if (row instanceof CFirstGift) this.lastGiftOn = this.role.server.today;
    return pairsIn(row.reward);
  }

  beginDay(): void {
    this.end(reharge_everyDay);
    this.ofToday = 0;
    this.boughtToday.clear();
  }

  /** For the developer console. */
  passDay(): void {
    for (const [kind, day] of this.reachedOn) this.reachedOn.set(kind, day - 1);
    this.beginDay();
  }

  private progress(kind: LimitChargeType): number {
    if (kind === prefer_biftBag) return 0;
    if (kind === reharge_everyDay) return this.ofToday;
    if (kind === cumul_recharge) return this.ofRound;
    return kind === dayTotal_recharge ? this.daysOfRound.size : this.total;
  }

  private left(bag: Offer): number {
    return Math.max(0, bag.limit - (this.boughtToday.get(bag.id) ?? 0));
  }

  private stateOf(row: DayGift | Offer): LimitChargeState {
    if (this.claimed.has(row.id)) return state_have_get;
    if (row instanceof CActivityGift && row.type === prefer_biftBag) {
      if (!this.left(row)) return state_have_get;
      return isFree(row) ? state_can_get : state_stay_recharge;
    }
    if (this.progress(row.type) < targetOf(row)) return state_stay_recharge;
    if (!(row instanceof CFirstGift)) return state_can_get;
    const opensOn = (this.reachedOn.get(row.type) ?? 0) + row.day - 1;
    return opensOn <= this.role.server.today ? state_can_get : state_canNot_get;
  }

  private keepUp(): void {
    const { openTime } = roundOf(this.role.server);
    if (openTime === this.round) return;
    this.round = openTime;
    this.end(cumul_recharge, dayTotal_recharge);
    this.ofRound = 0;
    this.daysOfRound.clear();
  }

  /** Ends some kinds of targets. Rewards that nobody has claimed come by letter. */
  private end(...types: LimitChargeType[]): void {
    const ending = rowsOf(CActivityGift).filter(({ type }) => types.includes(type));
    const left = ending.filter((row) => this.stateOf(row) === state_can_get);
    sendRewards(this.role, left);
    for (const { id } of ending) this.claimed.delete(id);
  }
}

export const giftsOf = perRole((role) => new Gifts(role));
