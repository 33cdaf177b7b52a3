import { CActivity } from "../../../src/data/tables";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { type Timed, tellTimed } from "../activities";
import { setBadge } from "../badges";
import { showBoard } from "../boards";
import { type Feature, perRole } from "../Feature";
import {
  canClaim,
  claim,
  follow,
  gain,
  hasClaimed,
  membersOf,
  raceOn,
  races,
  racesFor,
  skipHour,
  stateOf,
} from "../Races";
import type { Role } from "../Role";

/** For this long after asking for the board of a race, a player sees it change. */
const WATCHED_MS = 120_000;
const watchOf = perRole(() => ({ board: 0, until: 0 }));

const byActivity = (id: number) => races.find((race) => race.id === id);

const timedRaces = (role: Role): Timed[] =>
  racesFor(role).map((race) => {
    const { isRunning, next } = stateOf(role.server, race);
    return { id: race.id, isRunning, ...next };
  });

export function welcome(role: Role): void {
  follow(role);
  tellTimed(role, timedRaces(role), true);
  tellBadges(role);
}

export function afterwards(role: Role): void {
  follow(role);
  tellTimed(role, timedRaces(role));
  tellBadges(role);
}

function tellBadges(role: Role): void {
  const places = races.filter((race) => canClaim(role, race)).map(({ type }) => type);
  setBadge(role, EsystemType.Rank_activity, places.length > 0, places);
}

export const answers: Feature["answers"] = {
  CSgetRankMessage(role, { type }) {
    Object.assign(watchOf(role), { board: type, until: role.server.now() + WATCHED_MS });
  },
  CSHeartBeat(role) {
    const { board, until } = watchOf(role);
    const race = raceOn(board);
    const isRunning = !!race && stateOf(role.server, race).isRunning;
    if (isRunning && role.server.now() < until) showBoard(role, board);
  },

  CSActivityStateInCalc(role, { aId }) {
    const asked = races.filter(({ id }) => aId.includes(id));
    const data_array = asked.map((race) => {
      const { isPaying, paysUntil, last, next } = stateOf(role.server, race);
      // While a race pays, the client is told the period in which it ran.
      const period = isPaying ? last : next;
      return {
        ...{ aId: race.id, isInCalcState: isPaying ? 1 : 0, CalcStateEndTime: paysUntil },
        ...{ lastOpenTime: last.openTime, lastCloseTime: last.closeTime },
        ...{ nextOpenTime: period.openTime, nextCloseTime: period.closeTime },
      };
    });
    role.send("SCActivityStateInCalc", { data_array });
  },

  CSLimitReceivedData(role) {
    const receivedStruct = races
      .filter((race) => hasClaimed(role, race))
      .map(({ id }) => ({ aId: id, privateReward: 1 }));
    role.send("SCLimitReceivedData", { receivedStruct });
  },

  CSReceivedReward(role, { aId, regionServer }) {
    const race = byActivity(aId);
    const gains = race && !regionServer ? claim(role, race) : [];
    role.reply("SCReceivedReward", !!gains.length, { aId, regionServer });
    role.bag.reward(gains);
  },

  CSDonateInRank(role, { rankType, id }) {
    if (!raceOn(rankType)) return;
    const rankStructList = membersOf(role.server, id);
    const tradeExp = rankStructList.reduce((total, { rankData = 0 }) => total + rankData, 0);
    role.send("SCDonateInRank", { rankType, rankStructList, tradeExp });
  },
};

export const commands: Feature["commands"] = {
  /** `race 506 5000`: the player has gained that much in a race, which needn't run any more. */
  race(role, [id, value]) {
    const race = byActivity(Number(id));
    if (race && CActivity.take(race.id)) gain(role, race, Number(value));
  },
  /** An hour passes: one race ends, and another one begins. */
  racehour: ({ server }) => skipHour(server),
};
