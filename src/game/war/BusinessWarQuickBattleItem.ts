import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { countDown, stopCountDown } from "../../core/time/countDown";
import { BaseItemView } from "../../core/view/BaseItemView";
import type { proto } from "../../net/proto";
import { sendOnce } from "../../net/send";
import { keepChoice } from "../../ui/choose/PeopleChooser";
import { ServantUtil } from "../heroes/ServantUtil";
import { BusinessUtil } from "./BusinessUtil";
import { teamFitness } from "./teamFitness";
import { WarHero } from "./warHeroes";

const PLACES = 6;

/** A saved team, or an empty one to fill. */
export class BusinessWarQuickBattleItem extends BaseItemView.of("BusinessWar/QuickBattleItem") {
  override readonly isTappedOften = true;
  private teamId = 0;
  private team: proto.BattleGuestTeam | undefined;
  private heroes: readonly WarHero[] = [];

  override initSkin(): void {
    this.parts.list2.setRenderer((index, seat) => seat.show(this.heroes[index], true));
  }

  override addEvent(): void {
    this.onTaps({
      list2: () => App.ViewMgr.openPanel("BusinessWarQuickBattleAppoint", [this.teamId]),
      btn_inspire: this.inspire,
    });
  }

  setData(teamId: number, team: proto.BattleGuestTeam | undefined): void {
    this.teamId = teamId;
    this.team = team;
    const { txt_title, txt_power, list2, btn_inspire } = this.parts;
    const members = team?.battleGuestList.map(({ guestId }) => ServantUtil.getSetvantInfo(guestId)) ?? [];
    const power = members.reduce((sum, { makeMoney }) => sum + makeMoney, 0);
    this.heroes = members.map((hero) => new WarHero(hero));
    txt_title.text = `第${teamId + 1}隊`;
    txt_power.text = team ? `陣容總戰力：${EuiUtils.overLength(power)}` : "";
    list2.count = PLACES;
    btn_inspire.selected = !!team && BusinessUtil.Model.quickBattleData.inspireIdArr.includes(team.teamId);
    this.showFitness();
  }

  private showFitness(): void {
    const { txt_times } = this.parts;
    stopCountDown(txt_times);
    txt_times.text = "";
    if (!this.team) return;
    const { restsUntil, times } = teamFitness(this.team);
    this.pages.state.selectedPage = restsUntil ? "resting" : times ? "ready" : "spent";
    if (restsUntil) countDown(txt_times, restsUntil, { over: () => this.showFitness() });
    else txt_times.text = times ? `x${times}` : "無";
  }

  private inspire(): void {
    keepChoice(this);
    if (this.team) sendOnce("CSInspireTeam", { teamId: this.teamId });
    else this.parts.btn_inspire.selected = false;
  }
}
