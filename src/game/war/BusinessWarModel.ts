import { App } from "../../core/App";
import { settings } from "../../data/settings";
import { CBusinessWar } from "../../data/tables";
import type { proto } from "../../net/proto";
import type { RoleModel } from "../../net/role/RoleModel";
import { BusinessWarQuickBattleData } from "./BusinessWarQuickBattleData";
import { BusinessWarTaxData } from "./BusinessWarTaxData";

/** What the server has told of the business war. */
export class BusinessWarModel {
  /** True from the order to fight until the duel closes: no popup may cover it. */
  isStartBattle = false;
  battleResultData: proto.SCComFight | null = null;

  /** Attacks on the player, and who they came from. */
  reportData1: proto.ComBattleReportData[] = [];
  reportData2: readonly proto.ComBattleReportRoundupData[] = [];
  /** Who has won the fight that a report shows again. */
  curRepotWinInfo: proto.SimpleRoleData | RoleModel | null = null;

  /** Who has attacked whom in town, and the last one who did. */
  gonggao: proto.SCGetChallengeList | null = null;
  newGonggao: proto.SCChallengeNotice | null = null;
  wantedData: readonly proto.WantedSimpleRoleData[] = [];
  wantedDetailData: proto.SCGetWantedDetail | null = null;

  // --- the tax office, whose gold dust gathers period by period ---

  private get office(): Readonly<CBusinessWar> | null {
    return CBusinessWar.take(BusinessWarTaxData.level);
  }
  /** Seconds since the office was emptied. */
  private get idle(): number {
    return Math.max(0, Math.floor((App.TimerMgr.serverUnixtime - BusinessWarTaxData.lastDrawTime) / 1000));
  }
  private earnedIn(seconds: number): number {
    return Math.floor((seconds * (this.office?.addition ?? 0)) / settings.yieldSeconds);
  }

  getCurrMoney(): number {
    return Math.min(this.office?.limit ?? 0, this.earnedIn(this.idle));
  }
  getPeriodMoney(): number {
    return this.isFullMoney() ? this.getCurrMoney() : this.earnedIn(this.idle - this.getlastTime());
  }
  /** Seconds into the current period. */
  getlastTime(): number {
    return this.idle % settings.yieldSeconds;
  }
  isCangetMoney(): boolean {
    return this.idle > settings.yieldSeconds && this.getCurrMoney() > 0;
  }
  isFullMoney(): boolean {
    return this.earnedIn(this.idle) >= (this.office?.limit ?? 0);
  }

  readonly quickBattleData = new BusinessWarQuickBattleData();
  quickBattleResultData: readonly proto.QuickBattleResultData[] = [];
}
