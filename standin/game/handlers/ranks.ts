import { MarketRankConst } from "../../../src/game/market/MarketRankConst";
import type { proto } from "../../../src/net/proto";
import { confidantsOf } from "../Confidants";
import { DIGGERS, diggersBoard, stonesOf } from "../Diggers";
import { experienceOf } from "../experience";
import { type Feature, perRole } from "../Feature";
import { guildsOf } from "../Guilds";
import { coinsOf } from "../Hunting";
import { grownOf, introduce } from "../Marriages";
import type { Fields } from "../messages";
import { ownValue, raceBoard, raceOn } from "../Races";
import type { Role } from "../Role";
import { bossOf } from "../WorldBoss";
import { heroesOf } from "./heroes";
import { isOpenTo } from "./unlocks";

type Row = Fields<proto.RankStruct>;

const [WEALTH, HEROES, NOBLES, GUILDS, DESCENDANTS, TRADE_WARS, DAMAGE, RUINS] = [1, 2, 3, 4, 5, 6, 7, 15];
/** Respect can be paid on these, once a day on each. */
const revered = [WEALTH, HEROES, NOBLES, GUILDS];
/** Who comes after them isn't on a board. */
const LENGTH = 100;
/** Respect is paid to one of the first. */
const REVERED = 3;
const ONE_FOR_ALL = 55;
const [GOLD, GOLD_PER_VIP] = [20, 2];
const NOWHERE = -1;

const sum = (numbers: readonly number[]) => Math.floor(numbers.reduce((total, one) => total + one, 0));

/** What players compete by. */
const values: Readonly<Record<number, (role: Role) => number>> = {
  [WEALTH]: ({ moneySpeed }) => moneySpeed,
  [HEROES]: (role) => sum(heroesOf(role).list.map(({ makeMoney }) => makeMoney)),
  [NOBLES]: (role) => sum(confidantsOf(role).list.map(({ fovar }) => fovar)),
  [GUILDS]: ({ guild }) => guild?.gang.moneySpeed ?? 0,
  [TRADE_WARS]: ({ reputation }) => reputation,
  [DIGGERS]: stonesOf,
  ...Object.fromEntries(
    Object.entries(MarketRankConst.idDict).map(([board, type]) => [
      board,
      (role: Role) => experienceOf(role, type),
    ]),
  ),
  [DAMAGE]: (role) => bossOf(role.server).damageOf(role),
  [RUINS]: coinsOf,
};

const everybody = ({ server }: Role): Role[] => [...server.neighbours, ...server.roles.values()];

/** The best first; who has nothing isn't listed. */
function listed(type: number, rows: readonly Row[]): Row[] {
  return rows
    .filter(({ rankData = 0 }) => rankData > 0)
    .sort((a, b) => (b.rankData ?? 0) - (a.rankData ?? 0))
    .slice(0, LENGTH)
    .map((row, i) => ({ ...row, type, rank: i + 1 }));
}

function board(role: Role, type: number): Row[] {
  const race = raceOn(type);
  if (race) return raceBoard(role.server, race);
  // Their presidents stand for them.
  if (type === GUILDS) {
    const guilds = guildsOf(role.server).map(({ gang }) => gang);
    return listed(
      type,
      guilds.map((gang) => ({
        rankData: gang.moneySpeed,
        simpleRoleDate: gang.gPersidentName,
        gangStruct: gang,
      })),
    );
  }
  if (type === DIGGERS) return listed(type, diggersBoard(role.server));
  const worth = values[type];
  if (worth)
    return listed(
      type,
      everybody(role).map((one) => ({ rankData: worth(one), simpleRoleDate: one.simple })),
    );
  if (type !== DESCENDANTS) return [];
  const children = everybody(role).flatMap((family) =>
    grownOf(family).map((one) => ({
      rankData: one.child.moneySpeed,
      simpleRoleDate: family.simple,
      rankPupil: { obj: introduce({ family, one }) },
    })),
  );
  return listed(type, children);
}

const placeOf = (role: Role, type: number): number =>
  board(role, type).find(({ simpleRoleDate }) => simpleRoleDate?.roleId === role.id)?.rank ?? NOWHERE;

const dayOf = perRole(() => ({
  /** Where the player stood when this day and the one before began. */
  places: new Map<number, number>(),
  earlier: new Map<number, number>(),
  /** Where respect was paid today. */
  paid: new Set<number>(),
}));

const mayPay = (role: Role, type: number): boolean =>
  revered.includes(type) && !dayOf(role).paid.has(type) && board(role, type).length > 0;

export function newDay(role: Role): void {
  const day = dayOf(role);
  day.paid.clear();
  day.earlier = day.places;
  day.places = new Map(revered.map((type) => [type, placeOf(role, type)]));
  welcome(role);
}

export function welcome(role: Role): void {
  role.send("SCSendRedHot", { redHot: revered.map((type) => (mayPay(role, type) ? 1 : 0)) });
}

export function showBoard(role: Role, type: number): void {
  const myRankDate = values[type]?.(role) ?? ownValue(role, type);
  role.send("SCGetRankMessage", { type, rankList: board(role, type), myRankDate });
}

export const answers: Feature["answers"] = {
  CSGetRankNoOneMessage(role) {
    role.send("SCGetRankNoOneMessage", {
      rankNoOne: revered.flatMap((type) => board(role, type).slice(0, 1)),
    });
  },

  CSgetRankMessage: (role, { type }) => showBoard(role, type),

  CSWorship(role, { type, allRankWorship }) {
    const { server, vip } = role;
    const asked = allRankWorship ? (isOpenTo(role, ONE_FOR_ALL) ? revered : []) : [type];
    const due = asked.filter((one) => mayPay(role, one));
    if (!due.length) {
      role.send("SCWorship", { resultCode: 2 });
      return;
    }
    for (const one of due) dayOf(role).paid.add(one);
    role.change({ gold: due.length * (GOLD + vip * GOLD_PER_VIP) });
    role.send("SCWorship", {
      resultCode: 1,
      type: due,
      goldReward: due.map(() => GOLD),
      goldRewardPlus: due.map(() => vip * GOLD_PER_VIP),
      worshipObj: due.map((one) => server.pick(board(role, one).slice(0, REVERED))),
    });
  },

  CSRankDataPrivate(role, { type, roleId }) {
    const row = board(role, type).find(({ simpleRoleDate }) => simpleRoleDate?.roleId === roleId);
    role.send("SCRankDataPrivate", { type, rankStruct: row ?? { rank: NOWHERE } });
  },

  CSLastRankUpdate(role) {
    const { earlier } = dayOf(role);
    const rankData = revered
      .map((type) => ({ type, lastRank: earlier.get(type) ?? NOWHERE, curRank: placeOf(role, type) }))
      .filter(({ type }) => board(role, type).length);
    role.send("SCLastRankUpdate", { rankData });
  },
};
