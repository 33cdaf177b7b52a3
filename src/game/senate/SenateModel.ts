import { BaseModel } from "../../core/module/BaseModel";
import type { proto } from "../../net/proto";
import { newTiers, type SenateAchievementVo } from "./achievements";

type Senator = proto.SenateRankRoleInfoStruct;

const WORSHIPPED = -1;

export class SenateModel extends BaseModel {
  /** Petitions left. */
  lastWishCount = 0;
  /** The policy in force. */
  buffInfo: proto.SenateBuffStruct | null = null;
  /** How the last petition was answered. */
  wishInfo: proto.SCpetitionResult | null = null;
  /** The senators of the seat that was asked for last. */
  senateInfoList: ReadonlyMap<number, Senator[]> = new Map();
  /** The achievements by tier. */
  achivementData: ReadonlyMap<number, SenateAchievementVo> = new Map();
  /** Seats with somebody to worship. */
  redPointTilles: readonly number[] = [];
  /** How often the player can still proclaim a policy. */
  remainingTimes = 0;
  mySenateState = 0;
  recordAry: readonly proto.distributeLogStruct[] = [];
  /** Proclamations that wait to be shown, the oldest first. */
  readonly sCdistributeAry: proto.SCdistribute[] = [];
  private shownId = 0;

  /** Whether the player may proclaim policies, which takes the seal of the senate. */
  get mayProclaim(): boolean {
    return Math.abs(this.mySenateState) !== 1;
  }

  resetAchievements(): void {
    this.achivementData = newTiers();
  }

  /** Tiers that the table doesn't know are left out. */
  setAchievements(tiers: readonly proto.senateAchievementStruct[]): void {
    for (const { AchievementType, alreadyReceivedIds, senateAchievementNum } of tiers) {
      const vo = this.achivementData.get(AchievementType);
      if (vo) Object.assign(vo, { receivedIds: alreadyReceivedIds, getNum: senateAchievementNum });
    }
  }

  setWorshipped(seatId: number, roleId: string | undefined, time: number): void {
    const senator = this.senateInfoList
      .get(seatId)
      ?.find((one) => one.simpleRoleDate?.roleId === roleId && one.time === time);
    if (senator) senator.canWorship = WORSHIPPED;
  }

  /** Leaves out a show that is known: after a lost connection, the server repeats what the player hasn't answered. */
  addShow(show: proto.SCdistribute): void {
    const isKnown = show.id === this.shownId || this.sCdistributeAry.some(({ id }) => id === show.id);
    if (!isKnown) this.sCdistributeAry.push(show);
  }

  takeShow(): proto.SCdistribute | undefined {
    const show = this.sCdistributeAry.shift();
    this.shownId = show?.id ?? 0;
    return show;
  }

  endShow(): void {
    this.shownId = 0;
  }
}
