import { CAdorning, CSenate } from "../../../src/data/tables";
import type { proto } from "../../../src/net/proto";
import { type Pair, pairsOf } from "../Bag";
import { type Feature, perRole } from "../Feature";
import type { Fields } from "../messages";
import { payDailyGold, policies, policyOf, usesOf } from "../policies";
import type { Role } from "../Role";
import { describe, type Senator, senateOf } from "../Senate";
import { setBadge } from "./badges";
import { announce } from "./chat";
import { isOpenTo } from "./unlocks";

type Show = Fields<proto.SCdistribute>;

const SENATE = 32;
const PROCLAIMED_NOTICE = 11;
const [OK, REFUSED] = [1, 2];
const [YES, NO] = [1, -1];
const PETITION = 1;
/** Places in the feature that can have news. */
const places = { petition: 1, worship: 2, proclamation: 4 };

/** `CAdorning.type` */
const TITLE = 3;
const PETITIONS = 2;
const SEAL = 102001;
const COIN = 1025;
const gifts: readonly (readonly Pair[])[] = [
  [
    [1002, 30],
    [COIN, 10],
  ],
  [
    [1003, 200],
    [COIN, 10],
  ],
  [[1001, 50_000]],
];
const cheering: readonly Pair[] = [
  [COIN, 5],
  [1002, 10],
];
const declarations = [
  "減免賦稅，與民同樂！",
  "今日市集，攤位全免！",
  "修橋鋪路，人人有份！",
  "府庫開倉，見者有賞！",
];

/** After the login of the day; and after a player has proclaimed something. */
const NEIGHBOUR_ACTS_MS = 150_000;
const TOWN_CHEERS_MS = 4000;

const affairsOf = perRole(() => ({
  petitions: PETITIONS,
  proclamations: 1,
  worshipped: new Set<string>(),
  /** Shows that the player hasn't answered. */
  shows: new Map<number, Show>(),
  log: [] as Fields<proto.distributeLogStruct>[],
  /** A neighbour has proclaimed a policy today, or will. */
  isInformed: false,
}));

const keyOf = ({ role, seat, time }: Senator) => `${seat} ${role.id} ${time}`;
const mayWorship = (role: Role, senator: Senator) =>
  senator.role !== role && !affairsOf(role).worshipped.has(keyOf(senator));
const waitingSeats = (role: Role): number[] =>
  senateOf(role).seats.filter((seat) =>
    senateOf(role)
      .newcomers(seat)
      .some((senator) => mayWorship(role, senator)),
  );
const proclamationsOf = (role: Role) => (role.bag.count(SEAL) ? affairsOf(role).proclamations : 0);

function tellProclamations(role: Role): void {
  role.send("SCdistributeInformation", {
    remainingTimes: proclamationsOf(role),
    status: role.bag.count(SEAL) ? 0 : NO,
  });
}

function tellSeats(role: Role): void {
  role.send("SCredDotForSenate", { moduleIdOfReadDotList: waitingSeats(role) });
}

function petition(role: Role): void {
  const affairs = affairsOf(role);
  const { server } = role;
  if (!affairs.petitions) {
    role.send("SCpetitionResult", { resultCode: REFUSED, operateValue: PETITION });
    return;
  }
  affairs.petitions--;
  const senate = senateOf(role);
  const seat = server.pick(senate.seats);
  const rewards = server.pick(gifts);
  const id = server.pick(Object.values(policies));
  Object.assign(policyOf(role), { id, left: usesOf(id) });
  role.bag.give(rewards);
  role.send("SCpetitionResult", {
    resultCode: OK,
    operateValue: PETITION,
    petitionCounts: affairs.petitions,
    buffInfo: { buffId: id, buffCounts: usesOf(id) },
    senateId: seat,
    simpleRoleDate: describe(server.pick(senate.newcomers(seat))).simpleRoleDate,
    rewardInfo: rewards.map(([baseId, count]) => ({ baseId, count })),
  });
}

/** That of the seat, then all others. */
function titlesOf({ role, seat }: Senator): number[] {
  const ids = [seat, ...role.worn, ...role.adornings.map(({ tId }) => tId ?? 0)];
  return [...new Set(ids)].filter((id) => CAdorning.take(id)?.type === TITLE);
}

/** Everybody whose senate is open sees it. */
function proclaim(senator: Senator, declaration: string, viewers: Iterable<Role>): void {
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

/** A neighbour proclaims a policy, every other day one gets a seat. */
function neighbourActs(role: Role): void {
  const affairs = affairsOf(role);
  affairs.isInformed = !!role.session;
  if (!role.session) return;
  const { server } = role;
  const senate = senateOf(role);
  const seat = server.pick(senate.seats);
  const others = senate.newcomers(seat).filter((one) => one.role !== role);
  if (server.today % 2 && others.length) {
    proclaim(server.pick(others), server.pick(declarations), [role]);
    return;
  }
  const elected = senate.elect(server.pick(server.neighbours), seat);
  role.send("SCwhenRoleGetSenateTitleId", { roleInfo: describe(elected) });
}

/** The town cheers for a player. */
function applaud(role: Role): void {
  const num = 20 + Math.floor(role.server.random() * 60);
  const rewardInfo = [{ baseId: COIN, count: 2 * num }];
  affairsOf(role).log.push({ num, rewardInfo, time: Math.floor(role.server.now() / 1000) });
  role.bag.give([[COIN, 2 * num]]);
}

/** With the seat come its title and the seal; everybody hears of it. */
function inaugurate(senator: Senator): void {
  const { role, seat } = senator;
  const obj = { tId: seat, validityTime: 0 };
  role.adornings.push(obj);
  role.send("SCActivityAdorning", { obj });
  if (!role.bag.count(SEAL)) role.bag.give([[SEAL, 1]]);
  for (const one of role.server.roles.values()) {
    one.send("SCwhenRoleGetSenateTitleId", { roleInfo: describe(senator) });
  }
}

const hasTitle = (role: Role, seat: number) => role.adornings.some(({ tId }) => tId === seat);

export function newDay(role: Role): void {
  Object.assign(affairsOf(role), { petitions: PETITIONS, proclamations: 1, isInformed: false });
  const policy = policyOf(role);
  policy.left = usesOf(policy.id);
}

/** What the player hasn't answered is shown again. */
export function welcome(role: Role): void {
  for (const show of affairsOf(role).shows.values()) role.send("SCdistribute", show);
}

export function afterwards(role: Role): void {
  if (!isOpenTo(role, SENATE)) return;
  const affairs = affairsOf(role);
  const senate = senateOf(role);
  for (const senator of senate.seats.flatMap((seat) => senate.newcomers(seat))) {
    if (senator.role === role && !hasTitle(role, senator.seat)) inaugurate(senator);
  }
  const news = [
    affairs.petitions && places.petition,
    waitingSeats(role).length && places.worship,
    proclamationsOf(role) && places.proclamation,
  ].filter((place) => place > 0);
  setBadge(role, SENATE, news.length > 0, news);
  if (affairs.isInformed) return;
  affairs.isInformed = true;
  role.server.after(NEIGHBOUR_ACTS_MS, () => neighbourActs(role));
}

export const answers: Feature["answers"] = {
  CSsenatePetition(role, { operateValue }) {
    if (operateValue === PETITION) {
      petition(role);
      return;
    }
    role.send("SCpetitionResult", {
      resultCode: OK,
      operateValue,
      petitionCounts: affairsOf(role).petitions,
    });
    payDailyGold(role);
  },

  CSsenateWorship(role, { moduleId, roleId, time }) {
    const senator = senateOf(role)
      .newcomers(moduleId)
      .find((one) => one.role.id === roleId && one.time === Number(time));
    if (!senator || !mayWorship(role, senator)) {
      role.send("SCworshipResult", { resultCode: REFUSED });
      return;
    }
    affairsOf(role).worshipped.add(keyOf(senator));
    const reward = pairsOf(CSenate.take(moduleId)?.reward).slice(0, 1);
    role.bag.give(reward);
    role.send("SCworshipResult", {
      resultCode: OK,
      moduleId,
      simpleRoleDate: describe(senator).simpleRoleDate,
      time,
      rewardInfo: reward.map(([baseId, count]) => ({ baseId, count }))[0],
    });
    tellSeats(role);
  },

  CSgetAllSenateInfo(role, { moduleId }) {
    const senate = senateOf(role);
    const newcomers = senate.newcomers(moduleId);
    role.send("SCallSenateInfo", {
      moduleId,
      senateInfoList: senate.register(moduleId).map((senator) => {
        const isNew = newcomers.includes(senator);
        const canWorship = isNew && mayWorship(role, senator) ? YES : NO;
        return { ...describe(senator), newComer: isNew ? YES : 0, canWorship };
      }),
    });
  },

  CSgetBuffInfo(role) {
    const { id, left } = policyOf(role);
    role.send("SCcurrentBuffInfo", {
      doesItExist: id ? YES : NO,
      buffInfo: id ? { buffId: id, buffCounts: left } : undefined,
    });
  },

  CSredDotForSenate: tellSeats,
  CSgetDistributeInformation: tellProclamations,

  CSdistribute(role, { declaration }) {
    const seat = senateOf(role).seats.find((id) => hasTitle(role, id));
    if (!proclamationsOf(role) || !seat) {
      role.send("SCdistribute", { resultCode: REFUSED });
      return;
    }
    affairsOf(role).proclamations--;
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
  /** `elect 401`: the player gets this seat. */
  elect: (role, [seat]) => inaugurate(senateOf(role).elect(role, Number(seat))),
  /** `policy 3`: puts it in force. */
  policy: (role, [id]) => Object.assign(policyOf(role), { id: Number(id), left: usesOf(Number(id)) }),
  /** A neighbour proclaims a policy to the player. */
  proclaim: (role, words) => {
    const senate = senateOf(role);
    const [seat = 0] = senate.seats;
    proclaim(role.server.pick(senate.newcomers(seat)), words.join(" ") || "與民同樂！", [role]);
  },
};
