import { BaseModel } from "../../core/module/BaseModel";
import { rowsOf } from "../../data/rows";
import { CRecharge, CVip } from "../../data/tables";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";

interface VipProgress {
  readonly level: number;
  /** Experience that is missing for the next level; null at the top. */
  readonly missing: number | null;
  /** Experience gained since the current level, out of `max` for the next one; at the top level, the bar is full. */
  readonly value: number;
  readonly max: number;
}

const conditionOf = (level: number) => CVip.take(level)?.condition ?? 0;

/** What the player has bought, and claimed as a VIP. The level follows from the experience, which is an item. */
export class RechargeAndVipModel extends BaseModel {
  /** Levels whose reward was claimed. */
  vipGetAry: number[] = [];
  /** Goods that were bought at least once. */
  rechargeIdAry: number[] = [];

  get vipExp(): number {
    return BagUtils.getCountById(BagConsts.vip_exp);
  }

  get VipLv(): number {
    const { vipExp } = this;
    return Math.max(0, ...rowsOf(CVip).map(({ id, condition }) => (condition <= vipExp ? id : 0)));
  }

  get VipMaxLv(): number {
    return rowsOf(CVip).length;
  }

  get progress(): VipProgress {
    const { VipLv: level, vipExp } = this;
    const isTop = !CVip.take(level + 1);
    const from = conditionOf(isTop ? level - 1 : level);
    const to = conditionOf(isTop ? level : level + 1);
    return {
      level,
      missing: isTop ? null : Math.max(0, to - vipExp),
      value: Math.max(0, Math.min(vipExp, to) - from),
      max: to - from,
    };
  }

  isGetVipReward(level: number): boolean {
    return this.vipGetAry.includes(level);
  }

  canClaim({ id, condition }: Readonly<CVip>): boolean {
    return condition <= this.vipExp && !this.isGetVipReward(id);
  }

  isHaveRecharge(packId: number): boolean {
    return this.rechargeIdAry.includes(CRecharge.take(packId)?.rechargeGood ?? 0);
  }
}
