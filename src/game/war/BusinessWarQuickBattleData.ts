import type { proto } from "../../net/proto";
import { BusinessWarData } from "./BusinessWarData";

const CHOSEN = 1;

/** The teams that the player has saved for quick battles. */
export class BusinessWarQuickBattleData {
  /** Teams that go inspired, and what that costs in all. */
  inspireIdArr: number[] = [];
  totalCost = 0;
  teamList: readonly proto.BattleGuestTeam[] = [];
  readonly teamHeroIdDict = new Map<number, number[]>();
  /** Heroes of all teams but the one that is edited. */
  otherTeamHeroIdArr: number[] = [];

  setTeamData(teams: readonly proto.BattleGuestTeam[]): void {
    this.teamList = teams;
    this.teamHeroIdDict.clear();
    for (const { teamId, battleGuestList } of teams) {
      const heroIds = battleGuestList.map(({ guestId }) => guestId);
      this.teamHeroIdDict.set(teamId, heroIds);
    }
    BusinessWarData.setHeroes(teams.flatMap(({ battleGuestList }) => battleGuestList));
  }

  setInspired({ teamId, select, totalCost }: proto.SCInspireTeam): void {
    this.totalCost = totalCost;
    const others = this.inspireIdArr.filter((id) => id !== teamId);
    if (select !== CHOSEN) this.inspireIdArr = others;
    else if (others.length === this.inspireIdArr.length) this.inspireIdArr.push(teamId);
  }
}
