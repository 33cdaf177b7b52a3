import { questions } from "../../core/module/questions";
import { BaseView } from "../../core/view/BaseView";
import { NetMsg } from "../../net/NetMsg";
import { send, sendOnce } from "../../net/send";
import { BusinessUtil } from "./BusinessUtil";
import { WarTeam } from "./WarTeam";
import { teamHeroes } from "./warHeroes";

/** Here the player chooses who belongs to a team for quick battles. */
export class BusinessWarQuickBattleAppoint extends BaseView.of("BusinessWar/QuickBattleAppoint") {
  override extraParams: [teamId: number];
  private team: WarTeam;

  static override sample = () => [0];

  override initSkin(): void {
    this.team = new WarTeam(this.parts, teamHeroes);
  }

  override addEvent(): void {
    this.onTaps({ btn_clear: () => this.team.clear(), btn_save: this.save });
    this.onNotices({ UPDATE_BUSINESS_WAR_QUICK_TEAM: this.onTeams });
  }

  override initData(): void {
    const [teamId] = this.extraParams;
    const { quickBattleData } = BusinessUtil.Model;
    const { teamHeroIdDict } = quickBattleData;
    const others = [...teamHeroIdDict].filter(([id]) => id !== teamId);
    quickBattleData.otherTeamHeroIdArr = others.flatMap(([, heroIds]) => heroIds);
    this.team.begin(teamHeroIdDict.get(teamId));
  }

  /** Fills a panel that opened before the teams were told, unless the player has chosen somebody already. */
  private onTeams(): void {
    if (!this.team.heroIds.length) this.initData();
  }

  private save(): void {
    questions.endDoubt(NetMsg.CSQuickFight);
    const battleGuestList = this.team.heroIds.map((guestId) => ({ guestId }));
    const [teamId] = this.extraParams;
    sendOnce("CSCreateGuestTeam", { battleGuestTeam: { teamId, battleGuestList } });
    // Not every server sends the teams by itself after a change.
    send("CSGetGuestTeamList", {});
    this.hide();
  }
}
