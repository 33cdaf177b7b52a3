import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";
import { clockText } from "../../core/text/durations";
import { rowsBy, rowsOf } from "../../data/rows";
import { CActivity, CTopReward } from "../../data/tables";
import { ActivityEntryType } from "../../ui/activity/ActivityEntryType";
import { ActivityTypeEnum } from "../../ui/activity/ActivityTypeEnum";
import { ActivityUtils } from "../../ui/activity/ActivityUtils";
import { EsystemType } from "../../ui/open/EsystemType";

declare module "../../core/App" {
  interface SharedObjects {
    LimitRankUtil: typeof LimitRankUtil;
  }
}

/** The feature whose help explains a race, by the race's type. */
const systems: { readonly [Type in ActivityTypeEnum]?: EsystemType } = {
  [ActivityTypeEnum.limit_rank_pass]: EsystemType.cb_Pass,
  [ActivityTypeEnum.limit_rank_gold_cost]: EsystemType.cb_Diamond_Cost,
  [ActivityTypeEnum.limit_rank_feast_popular]: EsystemType.cb_Feast,
  [ActivityTypeEnum.limit_rank_child_power]: EsystemType.cb_Pupil,
  [ActivityTypeEnum.limit_rank_effect]: EsystemType.cb_Bosom_Favor,
  [ActivityTypeEnum.limit_rank_gdp]: EsystemType.cb_GDP,
  [ActivityTypeEnum.limit_rank_guild_exp]: EsystemType.cb_Union,
};

const YES = 1;

const bandsOf = rowsBy(CTopReward, ({ activity }) => activity);

/** Races for a place on a board that end at a set time: `LimitRankUtil.isSettlementState(activityId)`. */
export class LimitRankUtil extends featureFace(CtrlConst.LimitRankCtrl) {
  /** The board of a race, whose number is that of the race's type; undefined for other activities. */
  static actIdToRankType(activityId: number): number | undefined {
    const type = ActivityUtils.getActType(activityId);
    return type && systems[type] ? type : undefined;
  }

  static actTypeToSysId(activityId: number): EsystemType | undefined {
    const type = ActivityUtils.getActType(activityId);
    return type && systems[type];
  }

  static judgeIsLimitRank(activityId: number): boolean {
    return LimitRankUtil.actIdToRankType(activityId) !== undefined;
  }

  /** Whether a race is announced or runs. */
  static isHaveLimitRank(): boolean {
    return ActivityUtils.getAllActList().some(({ activityId }) => LimitRankUtil.judgeIsLimitRank(activityId));
  }

  static getAllLimitRankAry(): number[] {
    return rowsOf(CActivity)
      .filter(({ entrance }) => entrance === ActivityEntryType.limit_rank)
      .map(({ id }) => id);
  }

  // --- after the end ---

  static isSettlementState(activityId: number): boolean {
    return LimitRankUtil.Model.settlementOf(activityId)?.isInCalcState === YES;
  }

  static judgeIsHaveSettlement(): boolean {
    return LimitRankUtil.getAllLimitRankAry().some(LimitRankUtil.isSettlementState);
  }

  static settlementEndTime(activityId: number): number {
    return LimitRankUtil.Model.settlementOf(activityId)?.CalcStateEndTime ?? 0;
  }

  /** Asks for the races whose rewards are being paid. */
  static req_limitRank_settlement_proto(): void {
    LimitRankUtil.Ctrl.CS_ActivityStateInCalc(LimitRankUtil.getAllLimitRankAry());
  }

  /** What the places of a race bring, the best first. */
  static getRewardCfgAry(activityId: number): Readonly<CTopReward>[] {
    return [...bandsOf(activityId)].sort((a, b) => a.grade - b.grade);
  }

  // --- what players read ---

  /** Time left, like 25:01:01. */
  static remainTimeDes(leftMs: number): string {
    return clockText(Math.floor(Math.max(0, leftMs) / 1000));
  }

  /** How long a race runs, or how long its rewards can be claimed. */
  static stateDes(activityId: number, paint = (time: string) => time): string {
    const isRunning = ActivityUtils.actIsOpen(activityId);
    const endMs = isRunning
      ? (ActivityUtils.getActData(activityId)?.closeTime ?? 0)
      : LimitRankUtil.settlementEndTime(activityId);
    const left = LimitRankUtil.remainTimeDes(endMs - App.TimerMgr.serverUnixtime);
    return `${isRunning ? "進行中:" : "領獎中:"}${paint(left)}`;
  }
}

App.LimitRankUtil = LimitRankUtil;
