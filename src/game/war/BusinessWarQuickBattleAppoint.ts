import { questions } from "../../core/module/questions";
import { BaseView } from "../../core/view/BaseView";
import { NetMsg } from "../../net/NetMsg";
import { isAwaited, send, sendOnce } from "../../net/send";
import { BusinessUtil } from "./BusinessUtil";
import { WarTeam } from "./WarTeam";
import { teamHeroes } from "./warHeroes";

/** Who belongs to a team that is kept for quick battles. */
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

  /** Who is faster than the server still gets his team, unless he has begun another. */
  private onTeams(): void {
    if (!this.team.heroIds.length) this.initData();
  }

  private save(): void {
    // The teams were asked for after the last fight: once they are told, a fight that brought only a tip was refused.
    if (!isAwaited("CSGetGuestTeamList")) questions.endDoubt(NetMsg.CSQuickFight);
    const battleGuestList = this.team.heroIds.map((guestId) => ({ guestId }));
    const [teamId] = this.extraParams;
    sendOnce("CSCreateGuestTeam", { battleGuestTeam: { teamId, battleGuestList } });
    // Not every server tells by itself what has become of them.
    send("CSGetGuestTeamList", {});
    this.hide();
  }
}
