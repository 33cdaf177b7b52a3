import { BaseModel } from "../../core/module/BaseModel";
import { proto } from "../../net/proto";

const YES = 1;

export class LimitRankModel extends BaseModel {
  /** What the player has claimed, by race. */
  stateAry: proto.ReceivedStruct[] = [];
  /** For each race, whether its rewards can be claimed now, and when it runs next. */
  actSettlementAry: proto.LimitRankActivityStruct[] = [];

  /** Whether a reward is claimed: the player's own, or that of the region. */
  getRewardState(activityId: number, ofRegion: boolean): boolean {
    const record = this.stateAry.find(({ aId }) => aId === activityId);
    return record?.[ofRegion ? "regionServer" : "privateReward"] === YES;
  }

  setClaimed({ aId, regionServer }: proto.SCReceivedReward): void {
    let record = this.stateAry.find((one) => one.aId === aId);
    if (!record) {
      record = Object.assign(new proto.ReceivedStruct(), { aId });
      this.stateAry.push(record);
    }
    record[regionServer === YES ? "regionServer" : "privateReward"] = YES;
  }

  settlementOf(activityId: number): proto.LimitRankActivityStruct | undefined {
    return this.actSettlementAry.find(({ aId }) => aId === activityId);
  }

  /** When the race runs; empty while the server hasn't told. */
  getActNextTime(activityId: number): [] | [openMs: number, closeMs: number] {
    const record = this.settlementOf(activityId);
    return record ? [record.nextOpenTime, record.nextCloseTime] : [];
  }
}
