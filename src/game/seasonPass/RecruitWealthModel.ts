import { BaseModel } from "../../core/module/BaseModel";
import { pairsIn } from "../../data/lists";
import type { proto } from "../../net/proto";
import { BagConsts } from "../../ui/items/BagConsts";
import { BagUtils } from "../../ui/items/BagUtils";
import type { SlotGain } from "../../ui/targets/showLevel";
import { levelAt, type PassLevel } from "./passLevels";
import { RecruitWealthUtil } from "./RecruitWealthUtil";

type Claims = proto.SvDataStruct;

export enum PassTrack {
  free = 1,
  paid,
}

/** The season pass as the server tells it. */
export class RecruitWealthModel extends BaseModel {
  /** Whether the player has bought the paid track of this period. */
  isBuyOrder = false;
  /** What was claimed, by level. */
  getIdAry: Claims[] = [];
  startTime = 0;
  endTime = 0;
  cur_priod = 0;
  /** Whether the server has closed the ten-million target. */
  closeTenMillionFlag = false;

  fill({ isBuy, hig, start_time, end_time, cur_priod }: proto.SCSecretVolumeData): void {
    this.isBuyOrder = isBuy === 1;
    this.getIdAry = hig;
    this.startTime = start_time;
    this.endTime = end_time;
    this.cur_priod = cur_priod;
  }

  /** The levels of this period; none before the server has told which one it is. */
  get rows(): readonly PassLevel[] {
    return RecruitWealthUtil.getOrderCfgAry(this.cur_priod);
  }

  get orderExp(): number {
    return BagUtils.getCountById(BagConsts.empire_point);
  }

  get expLevel(): number {
    return levelAt(this.rows, this.orderExp);
  }

  /** The last level that the player has taken something from. */
  get claimedLevel(): number {
    return Math.max(0, ...this.rows.map(({ id, level }) => (this.getGetInfo(id) ? level : 0)));
  }

  getGetInfo(rowId: number): Claims | undefined {
    return this.getIdAry.find(({ base_id }) => base_id === rowId);
  }

  /** Gains are told apart by their item: two of the same at one level are claimed together. */
  addClaim({ id, level, receivedIndex }: proto.SCGetSvReward): void {
    let claims = this.getGetInfo(id);
    if (!claims) {
      claims = { base_id: id, already: [], high_already: [] };
      this.getIdAry.push(claims);
    }
    (level === PassTrack.free ? claims.already : claims.high_already).push(receivedIndex);
  }

  /** What a level gives: one thing to everybody, two to those who have paid. */
  gainsOf(
    { id, level, reward, high_reward }: PassLevel,
    isReached = level <= this.expLevel,
  ): (SlotGain | undefined)[] {
    const { already = [], high_already = [] } = this.getGetInfo(id) ?? {};
    const unclaimed = isReached ? "ready" : "waits";
    const slot = (gain: SlotGain["gain"] | undefined, claimed: readonly number[], isLocked: boolean) =>
      gain && ({ gain, state: claimed.includes(gain[0]) ? "had" : unclaimed, isLocked } as const);
    const [free] = pairsIn(reward);
    const [first, second] = pairsIn(high_reward);
    return [
      slot(free, already, false),
      slot(first, high_already, !this.isBuyOrder),
      slot(second, high_already, !this.isBuyOrder),
    ];
  }
}
