import { App } from "../../core/App";
import { CActivity } from "../../data/tables";
import { NetMsg } from "../../net/NetMsg";
import { ActivityEntryType } from "../../ui/activity/ActivityEntryType";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";

declare module "../../core/App" {
  interface SharedObjects {
    LimitRankUtil: typeof LimitRankUtil;
  }
}

const isRace = (type: number | undefined) =>
  type !== undefined &&
  type >= ActivityTypeEnum.limit_rank_pass &&
  type <= ActivityTypeEnum.limit_rank_guild_exp;

export class LimitRankUtil {
  /** Whether a race is announced or runs. */
  static isHaveLimitRank(): boolean {
    return ActivityUtils.getAllActList().some(({ activityId }) => LimitRankUtil.judgeIsLimitRank(activityId));
  }

  static judgeIsLimitRank(activityId: number): boolean {
    return isRace(ActivityUtils.getActType(activityId));
  }

  /** Asks for the races whose rewards are being counted. */
  static req_limitRank_settlement_proto(): void {
    const races = Object.values(CActivity.hash.proto).filter(
      ({ entrance }) => entrance === ActivityEntryType.limit_rank,
    );
    App.NetManager.sendMsg(NetMsg.CSActivityStateInCalc, { aId: races.map(({ id }) => id) });
  }
}

App.LimitRankUtil = LimitRankUtil;
