import { BaseView } from "../../core/view/BaseView";
import { sendOnce } from "../../net/send";
import { BusinessWarBattleType } from "./BusinessConsts";
import { BusinessWarData } from "./BusinessWarData";
import { WarTeam } from "./WarTeam";
import { pursuers } from "./warHeroes";

/** Here the player chooses who goes after a wanted player, or beats back those who chase the player. */
export class BusinessWarWantedAppoint extends BaseView.of("BusinessWar/wantedWarAppoint") {
  static override sample = () => [BusinessWarBattleType.type5];

  override extraParams: [type: BusinessWarBattleType];
  private team: WarTeam;

  override initSkin(): void {
    this.team = new WarTeam(this.parts, pursuers);
  }

  override addEvent(): void {
    this.onTaps({ btn_clear: () => this.team.clear(), btn_fight: this.goOut });
    this.onNotices({ UPDATE_SCCOMBATTLEGUESTSTATE: () => this.team.refresh() });
  }

  override initData(): void {
    this.team.begin();
  }

  private goOut(): void {
    const batleGuestData = this.team.muster();
    if (!batleGuestData.length) return;
    const { wantedId } = BusinessWarData;
    if (!sendOnce("CSWantedSendGuest", { batleGuestData, wantedId })) return;
    BusinessWarData.cleanData();
    this.hide();
  }
}
