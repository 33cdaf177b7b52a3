import { App } from "../../core/App";
import { BaseView } from "../../core/view/BaseView";
import { sendOnce } from "../../net/send";
import { EsystemType } from "../../ui/open/EsystemType";
import { BusinessWarBattleType } from "./BusinessConsts";
import { BusinessUtil } from "./BusinessUtil";
import { BusinessWarData } from "./BusinessWarData";
import { WarTeam } from "./WarTeam";
import { fightsLeft, MOST_FIGHTS, warHeroes } from "./warHeroes";

/** Here the player chooses who goes to war, the first one in front, and for how many fights. */
export class BusinessWarAppoint extends BaseView.of("BusinessWar/BusinessWarAppoint") {
  private team: WarTeam;
  private useTimes = 1;

  override initSkin(): void {
    this.team = new WarTeam(this.parts, warHeroes, () => this.showTimes());
  }

  override addEvent(): void {
    this.onTaps({
      btn_times: this.onTimes,
      btn_clear: () => this.team.clear(),
      btn_fight: this.goOut,
    });
    this.onNotices({ UPDATE_SCCOMBATTLEGUESTSTATE: () => this.team.refresh() });
  }

  override initData(): void {
    this.parts.btn_times.selected = false;
    this.team.begin();
  }

  /** Some heroes may have rested enough meanwhile. */
  override askServer(): void {
    BusinessUtil.Ctrl.CS_ComBattle(BusinessWarBattleType.type1);
  }

  private showTimes(): void {
    const { btn_times } = this.parts;
    const most = Math.min(MOST_FIGHTS, ...this.team.heroIds.map(fightsLeft));
    this.useTimes = btn_times.selected ? most : 1;
    btn_times.title = `使用次數×${btn_times.selected ? most : MOST_FIGHTS}`;
  }

  private onTimes(): void {
    const { btn_times } = this.parts;
    if (!App.SysOpenMgr.checkIsOpen(EsystemType.BUSINESSWAR_FIGHT3, true).val) btn_times.selected = false;
    this.showTimes();
  }

  private goOut(): void {
    const batleGuestData = this.team.muster();
    if (!batleGuestData.length) return;
    if (!sendOnce("CSComMatch", { batleGuestData, useTimes: this.useTimes })) return;
    // Unknown until the server tells how the heroes are after the fight.
    BusinessWarData.menKeData = null;
    this.hide();
  }
}
