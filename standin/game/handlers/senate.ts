import { pairsIn } from "../../../src/data/lists";
import { rowsOf } from "../../../src/data/rows";
import { CSenate, CSenateAchievement } from "../../../src/data/tables";
import { BagConsts } from "../../../src/ui/items/BagConsts";
import { EsystemType } from "../../../src/ui/open/EsystemType";
import { asItems, type Pair } from "../Bag";
import { setBadge } from "../badges";
import { type Feature, perRole } from "../Feature";
import { payDailyGold, policies, policyOf, usesOf } from "../policies";
import { proclaim, proclamationsOf, SEAL } from "../proclamations";
import type { Role } from "../Role";
import { describe, hasTitle, type Senator, senateOf } from "../Senate";
import { isOpenTo } from "../unlocks";

const [YES, NO] = [1, -1];
const PETITION = 1;
const CLAIM = 2;
/** `CSenateAchievement.type` */
const OWN_TOWN = 1;
/** Places that can have a badge. The achievements have none: nothing leads there, so it would stay for ever. */
const places = { petition: 1, worship: 2, proclamation: 4 };

const PETITIONS = 2;
const { Sliver_Coin, Gold_Coin, Know_Coin, SENATE_MONEY } = BagConsts;
const gifts: readonly (readonly Pair[])[] = [
  [
    [Gold_Coin, 30],
    [SENATE_MONEY, 10],
  ],
  [
    [Know_Coin, 200],
    [SENATE_MONEY, 10],
  ],
  [[Sliver_Coin, 50_000]],
];
const declarations = [
  "減免賦稅，與民同樂！",
  "今日市集，攤位全免！",
  "修橋鋪路，人人有份！",
  "府庫開倉，見者有賞！",
];

/** How long after the first login of a day a neighbour acts. */
const NEIGHBOUR_ACTS_MS = 150_000;

const affairsOf = perRole(() => ({
  petitions: PETITIONS,
  worshipped: new Set<string>(),
  /** Achievements. */
  claimed: new Set<number>(),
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
/** How often a player was elected. There is only one town so far, so nobody is known beyond it. */
const electionsOf = (role: Role, tier: number): number => {
  const senate = senateOf(role);
  const registers = senate.seats.flatMap((seat) => senate.register(seat));
  return tier === OWN_TOWN ? registers.filter((one) => one.role === role).length : 0;
};

const mayClaim = (role: Role, { id, type, condition }: Readonly<CSenateAchievement>) =>
  electionsOf(role, type) >= condition && !affairsOf(role).claimed.has(id);

function tellSeats(role: Role): void {
  role.send("SCredDotForSenate", { moduleIdOfReadDotList: waitingSeats(role) });
}

function petition(role: Role): void {
  const affairs = affairsOf(role);
  const { server } = role;
  if (!affairs.petitions) {
    role.reply("SCpetitionResult", false, { operateValue: PETITION });
    return;
  }
  affairs.petitions--;
  const senate = senateOf(role);
  const seat = server.pick(senate.seats);
  const others = senate.newcomers(seat).filter((one) => one.role !== role);
  const rewards = server.pick(gifts);
  const id = server.pick(Object.values(policies));
  Object.assign(policyOf(role), { id, left: usesOf(id) });
  role.bag.give(rewards);
  role.reply("SCpetitionResult", {
    operateValue: PETITION,
    petitionCounts: affairs.petitions,
    buffInfo: { buffId: id, buffCounts: usesOf(id) },
    senateId: seat,
    simpleRoleDate: describe(server.pick(others)).simpleRoleDate,
    rewardInfo: asItems(rewards),
  });
}

/** A neighbour proclaims a policy, or on every other day gets a seat. */
function neighbourActs(role: Role): void {
  const affairs = affairsOf(role);
  affairs.isInformed = !!role.session;
  if (!role.session) return;
  const { server } = role;
  const senate = senateOf(role);
  const seat = server.pick(senate.seats);
  const others = senate.newcomers(seat).filter((one) => !one.role.isPlayer);
  if (server.today % 2 && others.length) {
    proclaim(server.pick(others), server.pick(declarations), [role]);
    return;
  }
  const elected = senate.elect(server.pick(server.neighbours), seat);
  role.send("SCwhenRoleGetSenateTitleId", { roleInfo: describe(elected) });
}

/** Gives a senator the title of the seat and the seal, and tells everybody. */
function inaugurate(senator: Senator): void {
  const { role, seat } = senator;
  const obj = { tId: seat, validityTime: 0 };
  role.adornings.push(obj);
  role.send("SCActivityAdorning", { obj });
  if (!role.bag.count(SEAL)) role.bag.give([[SEAL, 1]]);
  for (const one of role.server.roles.values()) {
    if (isOpenTo(one, EsystemType.Senate))
      one.send("SCwhenRoleGetSenateTitleId", { roleInfo: describe(senator) });
  }
}

export function newDay(role: Role): void {
  Object.assign(affairsOf(role), { petitions: PETITIONS, isInformed: false });
  const policy = policyOf(role);
  policy.left = usesOf(policy.id);
}

export function afterwards(role: Role): void {
  if (!isOpenTo(role, EsystemType.Senate)) return;
  const affairs = affairsOf(role);
  const senate = senateOf(role);
  for (const senator of senate.seats.flatMap((seat) => senate.newcomers(seat))) {
    if (senator.role === role && !hasTitle(role, senator.seat)) inaugurate(senator);
  }
  const isDue = {
    petition: affairs.petitions > 0,
    worship: waitingSeats(role).length > 0,
    proclamation: proclamationsOf(role) > 0,
  };
  const news = (Object.keys(places) as (keyof typeof places)[]).filter((place) => isDue[place]);
  setBadge(
    role,
    EsystemType.Senate,
    news.length > 0,
    news.map((place) => places[place]),
  );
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
    role.reply("SCpetitionResult", { operateValue, petitionCounts: affairsOf(role).petitions });
    payDailyGold(role);
  },

  CSsenateWorship(role, { moduleId, roleId, time }) {
    const senator = senateOf(role)
      .newcomers(moduleId)
      .find((one) => one.role.id === roleId && one.time === Number(time));
    if (!senator || !mayWorship(role, senator)) return role.refuse("SCworshipResult");
    affairsOf(role).worshipped.add(keyOf(senator));
    const reward = pairsIn(CSenate.take(moduleId)?.reward);
    role.bag.give(reward);
    role.reply("SCworshipResult", {
      moduleId,
      simpleRoleDate: describe(senator).simpleRoleDate,
      time,
      rewardInfo: asItems(reward)[0],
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

  CSsenateAchievementOp(role, { operateValue, senateAchievementId }) {
    const { claimed } = affairsOf(role);
    const row = CSenateAchievement.take(senateAchievementId);
    const isClaim = operateValue === CLAIM;
    const isDue = !!row && mayClaim(role, row);
    if (isClaim && isDue) claimed.add(row.id);
    role.reply("SCsenateAchievementResult", !isClaim || isDue, {
      allSenateAchievementInfo: rowsOf(CSenateAchievement)
        .filter(({ type }, i, all) => all.findIndex((one) => one.type === type) === i)
        .map(({ type }) => ({
          AchievementType: type,
          alreadyReceivedIds: [...claimed].filter((id) => CSenateAchievement.take(id)?.type === type),
          senateAchievementNum: electionsOf(role, type),
        })),
    });
    if (isClaim && isDue) role.bag.reward(pairsIn(row.reward));
  },

  CSredDotForSenate: tellSeats,
};

export const commands: Feature["commands"] = {
  /** `elect 401`: the player gets this seat. */
  elect: (role, [seat]) => inaugurate(senateOf(role).elect(role, Number(seat))),
  /** `policy 3`: puts that policy in force. */
  policy: (role, [id]) => Object.assign(policyOf(role), { id: Number(id), left: usesOf(Number(id)) }),
};
