import { CAdorning } from "../../../src/data/tables";
import type { proto } from "../../../src/net/proto";
import type { Pair } from "../Bag";
import { type Feature, perRole } from "../Feature";
import type { Fields } from "../messages";
import type { Role } from "../Role";
import { describe, hasTitle, type Senator, senateOf } from "../Senate";
import { announce } from "./chat";
import { isOpenTo } from "./unlocks";

type Show = Fields<proto.SCdistribute>;

export const SENATE = 32;
/** Whoever holds it may proclaim policies. */
export const SEAL = 102001;
const COIN = 1025;
/** `CAdorning.type` */
const TITLE = 3;
const PROCLAIMED_NOTICE = 11;
const [OK, REFUSED] = [1, 2];
const NO_SEAL = -1;

/** After a proclamation; and after a login. */
const TOWN_CHEERS_MS = 4000;
const SHOWN_AGAIN_MS = 5000;
const cheering: readonly Pair[] = [
  [COIN, 5],
  [1002, 10],
];

const affairsOf = perRole(() => ({
  left: 1,
  /** Shows that the player hasn't answered. */
  shows: new Map<number, Show>(),
  log: [] as Fields<proto.distributeLogStruct>[],
}));

export const proclamationsOf = (role: Role) => (role.bag.count(SEAL) ? affairsOf(role).left : 0);

/** That of the seat, then all others. */
function titlesOf({ role, seat }: Senator): number[] {
  const ids = [seat, ...role.worn, ...role.adornings.map(({ tId }) => tId ?? 0)];
  return [...new Set(ids)].filter((id) => CAdorning.take(id)?.type === TITLE);
}

/** Everybody whose senate is open sees it. */
export function proclaim(senator: Senator, declaration: string, viewers: Iterable<Role>): void {
  const id = ++senateOf(senator.role).shows;
  const show: Show = {
    resultCode: OK,
    id,
    roleIdInfo: describe(senator),
    declaration,
    titleId: titlesOf(senator),
  };
  for (const viewer of viewers) {
    if (!isOpenTo(viewer, SENATE)) continue;
    affairsOf(viewer).shows.set(id, show);
    viewer.send("SCdistribute", show);
  }
}

/** The town cheers for a player. */
function applaud(role: Role): void {
  const num = 20 + Math.floor(role.server.random() * 60);
  const rewardInfo = [{ baseId: COIN, count: 2 * num }];
  affairsOf(role).log.push({ num, rewardInfo, time: Math.floor(role.server.now() / 1000) });
  role.bag.give([[COIN, 2 * num]]);
}

function tellProclamations(role: Role): void {
  role.send("SCdistributeInformation", {
    remainingTimes: proclamationsOf(role),
    status: role.bag.count(SEAL) ? 0 : NO_SEAL,
  });
}

/** What the player hasn't answered is shown again. */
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
    if (!proclamationsOf(role) || !seat) {
      role.send("SCdistribute", { resultCode: REFUSED });
      return;
    }
    affairsOf(role).left--;
    const time = Math.floor(role.server.now() / 1000);
    proclaim({ role, seat, time }, declaration, role.server.roles.values());
    announce(role, PROCLAIMED_NOTICE, [role.name]);
    role.server.after(TOWN_CHEERS_MS, () => applaud(role));
  },

  CSdistributeReward(role, { id }) {
    const isFirst = affairsOf(role).shows.delete(id);
    role.send("SCdistributeRewardReturn", { resultCode: isFirst ? OK : REFUSED });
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
