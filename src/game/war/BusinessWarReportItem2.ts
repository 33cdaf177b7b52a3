import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { sendOnce } from "../../net/send";
import { showPlayer } from "../../ui/players/showPlayer";
import { BusinessWarBattleType } from "./BusinessConsts";
import { BusinessWarData } from "./BusinessWarData";
import { gradeTitle } from "./gradeTitle";

const MOST_TOLD = 99;

/** A player who has attacked this one, and whom this one can attack in return. */
export class BusinessWarReportItem2 extends BaseItemView.of("BusinessWar/ReportItem2") {
  private enemyId = "";

  override addEvent(): void {
    this.onTaps({ btn_battle: this.fightBack });
  }

  setData({
    simpleRole,
    enemyComBattleScore,
    incomeTimes,
    fightBackTime,
  }: proto.ComBattleReportRoundupData): void {
    const { txt_title, txt_score, txt_attacks, txt_returns } = this.parts;
    this.enemyId = simpleRole?.roleId ?? "";
    showPlayer(this, simpleRole ?? null);
    txt_title.text = gradeTitle(simpleRole?.roleLevel ?? 0);
    txt_score.text = `${enemyComBattleScore}`;
    txt_attacks.text = `${incomeTimes}`;
    txt_returns.text = fightBackTime > MOST_TOLD ? "..." : `${fightBackTime}`;
  }

  private fightBack(): void {
    BusinessWarData.currBattlePlayerId = this.enemyId;
    sendOnce("CSComBattle", {
      type: BusinessWarBattleType.type3,
      fightBackRoleId: this.enemyId,
    });
  }
}
