import type { proto } from "../../net/proto";
import type { RoleModel } from "../../net/role/RoleModel";
import { BusinessWarQuickBattleData } from "./BusinessWarQuickBattleData";

/** What the server has told of the business war. */
export class BusinessWarModel {
  /** From the order to fight until the duel closes; no popup may cover it. */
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

  readonly quickBattleData = new BusinessWarQuickBattleData();
  quickBattleResultData: readonly proto.QuickBattleResultData[] = [];
}
