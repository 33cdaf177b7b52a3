import { BaseModel } from "../../core/module/BaseModel";
import { CoinUtils } from "../../core/text/CoinUtils";
import { CActivityGift, CFirstGift } from "../../data/tables";
import type { proto } from "../../net/proto";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { LimitChargeState, LimitChargeType } from "./LimitChargeConst";

type Kind = proto.SCmoduleResultStruct;
type Target = proto.SClimitedTimeReChargeStruct;

const { first_giftBag, honor_giftBag, prefer_biftBag, reharge_everyDay, cumul_recharge, dayTotal_recharge } =
  LimitChargeType;
const { state_can_get, state_have_get } = LimitChargeState;

/** The extra gifts for purchases, in six kinds of offers. */
export class LimitChargeModel extends BaseModel {
  /** The latest record of each kind. */
  limitAry: Kind[] = [];
  /** Whether the gifts for the first purchases can still be had. */
  firstIsOpen = false;

  /** Whether the other kinds can be had: they belong to an activity. */
  get limitIsOpen(): boolean {
    return ActivityUtils.getSameTypeActList(ActivityTypeEnum.limit_recharge).length > 0;
  }

  totalOpenFlag(): boolean {
    return this.limitIsOpen || this.firstIsOpen;
  }

  /** Kinds that the server doesn't mention stay as they were. */
  merge(kinds: readonly Kind[]): void {
    for (const kind of kinds) if (!this.replace(kind)) this.limitAry.push(kind);
  }

  /** Replaces the record of a kind, and returns whether there was one. */
  replace(kind: Kind): boolean {
    const index = this.limitAry.findIndex(({ activityGroupId }) => activityGroupId === kind.activityGroupId);
    if (index >= 0) this.limitAry[index] = kind;
    return index >= 0;
  }

  getOneTypeInfo(type: LimitChargeType): Kind | undefined {
    return this.limitAry.find(({ activityGroupId }) => activityGroupId === type);
  }

  getOnlyInfoById(id: number): Target | undefined {
    const { type = 0 } = CActivityGift.take(id) ?? CFirstGift.take(id) ?? {};
    return this.targetsOf(type).find(({ targetId }) => targetId === id);
  }

  firstGiftRedPoint = () => this.canClaimIn(first_giftBag);
  honorGiftRedPoint = () => this.canClaimIn(honor_giftBag);
  everyDayRechargeRedPoint = () => this.canClaimIn(reharge_everyDay);
  cumulRechargeRedPoint = () => this.canClaimIn(cumul_recharge);
  dayTotalRedPoint = () => this.canClaimIn(dayTotal_recharge);

  /** Whether a free bag is left. */
  preferntialGiftRedPoint = () =>
    this.targetsOf(prefer_biftBag).some(({ targetId, status }) => {
      const row = CActivityGift.take(targetId);
      return !!row && isFree(row) && status !== state_have_get;
    });

  private canClaimIn(type: LimitChargeType): boolean {
    return this.targetsOf(type).some(({ status }) => status === state_can_get);
  }

  private targetsOf(type: LimitChargeType): readonly Target[] {
    return this.getOneTypeInfo(type)?.limitedTimeReChargeIds ?? [];
  }
}

export const isFree = ({ rechargeGood }: Readonly<CActivityGift>): boolean =>
  Number(CoinUtils.getRealMoney(rechargeGood)) <= 0;
