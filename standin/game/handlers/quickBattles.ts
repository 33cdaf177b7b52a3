import { settings } from "../../../src/data/settings";
import { withCaptive } from "../captures";
import type { Feature } from "../Feature";
import { quickTeamsOf } from "../QuickTeams";
import type { Role } from "../Role";
import { warOf } from "../War";

const [NOBODY_CHOSEN, EVERYBODY_RESTS] = [416013, 416032];

function tellTeams(role: Role): void {
  const { list, inspired, cost } = quickTeamsOf(role);
  const tired = new Map(warOf(role).heroes.map((hero) => [hero.guestId, hero]));
  const rested = { cd: 0, leftTimes: settings.heroChallenges, coolingCount: 0 };
  role.send("SCGetGuestTeamList", {
    ...{ teamId: [...inspired], totalCost: cost },
    teamList: list.map((heroIds, teamId) => ({
      teamId,
      battleGuestList: heroIds.map((guestId, pos) => ({ ...rested, ...tired.get(guestId), guestId, pos })),
    })),
  });
}

export const answers: Feature["answers"] = {
  CSGetGuestTeamList: tellTeams,

  CSCreateGuestTeam(role, { battleGuestTeam }) {
    const { teamId = 0, battleGuestList = [] } = battleGuestTeam ?? {};
    quickTeamsOf(role).save(
      teamId,
      battleGuestList.map(({ guestId }) => guestId),
    );
    tellTeams(role);
  },

  CSInspireTeam(role, { teamId }) {
    const teams = quickTeamsOf(role);
    const resultCode = teams.list[teamId] ? 1 : 0;
    const select = resultCode && teams.inspire(teamId) ? 1 : 0;
    role.send("SCInspireTeam", { resultCode, teamId, select, totalCost: teams.cost });
  },

  CSQuickFight(role) {
    const teams = quickTeamsOf(role);
    const fights = teams.fight();
    if (!fights.length) {
      role.explain(teams.list.length ? EVERYBODY_RESTS : NOBODY_CHOSEN);
      return;
    }
    const resultList = fights.map(({ teamId, outcome }) => {
      const { scoreMul, ...result } = withCaptive(role, outcome);
      return { ...result, teamId, simRole: outcome.rival.role.simple, times: scoreMul };
    });
    role.send("SCQuickFight", { resultList });
  },
};
