import { BagConsts } from "../../../src/ui/items/BagConsts";
import type { Pair } from "../Bag";
import type { Feature } from "../Feature";
import { affairsOf, proclaim, proclamationsOf, SEAL } from "../proclamations";
import type { Role } from "../Role";
import { hasTitle, senateOf } from "../Senate";
import { announce } from "../Talk";

const { Gold_Coin, SENATE_MONEY } = BagConsts;
const PROCLAIMED_NOTICE = 11;
const NO_SEAL = -1;

/** Times after a proclamation, and after a login. */
const TOWN_CHEERS_MS = 4000;
const SHOWN_AGAIN_MS = 5000;

const cheering: readonly Pair[] = [
  [SENATE_MONEY, 5],
  [Gold_Coin, 10],
];

/** The town cheers for a player. */
function applaud(role: Role): void {
  const num = 20 + Math.floor(role.server.random() * 60);
  const rewardInfo = [{ baseId: SENATE_MONEY, count: 2 * num }];
  affairsOf(role).log.push({ num, rewardInfo, time: Math.floor(role.server.now() / 1000) });
  role.bag.give([[SENATE_MONEY, 2 * num]]);
}

function tellProclamations(role: Role): void {
  role.send("SCdistributeInformation", {
    remainingTimes: proclamationsOf(role),
    status: role.bag.count(SEAL) ? 0 : NO_SEAL,
  });
}

/** Shows again the proclamations that the player hasn't answered. */
export function welcome(role: Role): void {
  role.server.after(SHOWN_AGAIN_MS, () => {
    for (const show of affairsOf(role).shows.values()) role.send("SCdistribute", show);
  });
}

export function newDay(role: Role): void {
  affairsOf(role).left = 1;
}

export const answers: Feature["answers"] = {
  CSgetDistributeInformation: tellProclamations,

  CSdistribute(role, { declaration }) {
    const seat = senateOf(role).seats.find((id) => hasTitle(role, id));
    if (!proclamationsOf(role) || !seat) return role.refuse("SCdistribute");
    affairsOf(role).left--;
    const time = Math.floor(role.server.now() / 1000);
    proclaim({ role, seat, time }, declaration, role.server.roles.values());
    announce(role, PROCLAIMED_NOTICE, [role.name]);
    role.server.after(TOWN_CHEERS_MS, () => applaud(role));
  },

  CSdistributeReward(role, { id }) {
    const isFirst = affairsOf(role).shows.delete(id);
    role.reply("SCdistributeRewardReturn", isFirst);
    if (isFirst) role.bag.reward(cheering);
  },

  CSgetDistributeLog(role) {
    role.send("SCreturnDistributeLog", { log: affairsOf(role).log });
  },
};

export const commands: Feature["commands"] = {
  /** A neighbour proclaims a policy to the player. */
  proclaim: (role, words) => {
    const senate = senateOf(role);
    const [seat = 0] = senate.seats;
    const neighbours = senate.newcomers(seat).filter((one) => one.role !== role);
    proclaim(role.server.pick(neighbours), words.join(" ") || "與民同樂！", [role]);
  },
};
