import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { send, sendOnce } from "../../net/send";
import { BagConsts } from "../../ui/items/BagConsts";
import { BusinessUtil } from "./BusinessUtil";

const TOLD = 416021;
const MOST_TEAMS = 20;

/** The teams that the player has saved, all sent out at once. */
export class BusinessWarQuickBattle extends BaseView.of("BusinessWar/QuickBattle") {
  private get teams() {
    return BusinessUtil.Model.quickBattleData;
  }

  override initSkin(): void {
    this.parts.btn_cost.setAutoUpdateFlag(false);
    this.parts.list.setRenderer((index, row) => row.setData(index, this.teams.teamList[index]));
  }

  override addEvent(): void {
    this.onTaps({ btn_fight: this.fight });
    this.drawnOn(
      "UPDATE_BUSINESS_WAR_QUICK_TEAM",
      "UPDATE_SCCOMBATTLEGUESTSTATE",
      "SYNC_BUSSINESS_WAR_QB_INSPIRE",
    );
  }

  draw(): void {
    const { txt_des, list, btn_cost, txt_count } = this.parts;
    const { teamList, totalCost } = this.teams;
    txt_des.text = App.LangMgr.format(TOLD);
    // One row more, to begin a new team.
    list.count = Math.min(teamList.length + 1, MOST_TEAMS);
    btn_cost.setBagResInfo(BagConsts.Sliver_Coin, totalCost);
    txt_count.text = `隊伍：${teamList.length}/${MOST_TEAMS}`;
  }

  override askServer(): void {
    send("CSGetGuestTeamList", {});
  }

  private fight(): void {
    if (sendOnce("CSQuickFight", {})) this.hide();
  }
}
