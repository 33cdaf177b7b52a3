import { MarketRankConst } from "../../src/game/market/MarketRankConst";
import type { proto } from "../../src/net/proto";
import { sum } from "../../src/platform/util/sum";
import { confidantsOf } from "./Confidants";
import { DIGGERS, diggersBoard, stonesOf } from "./Diggers";
import { experienceOf } from "./experience";
import { guildsOf } from "./Guilds";
import { heroesOf } from "./Heroes";
import { coinsOf } from "./Hunting";
import { grownOf, introduce } from "./Marriages";
import type { Fields } from "./messages";
import { ownValue, raceBoard, raceOn } from "./Races";
import type { Role } from "./Role";
import { bossOf } from "./WorldBoss";

type Row = Fields<proto.RankStruct>;

export const [WEALTH, HEROES, NOBLES, GUILDS, DESCENDANTS, TRADE_WARS, DAMAGE, RUINS] = [
  1, 2, 3, 4, 5, 6, 7, 15,
];
/** How many places a board has. */
const LENGTH = 100;
const whole = (numbers: readonly number[]) => Math.floor(sum(numbers));

/** What counts on each board. */
const values: Readonly<Record<number, (role: Role) => number>> = {
  [WEALTH]: ({ moneySpeed }) => moneySpeed,
  [HEROES]: (role) => whole(heroesOf(role).list.map(({ makeMoney }) => makeMoney)),
  [NOBLES]: (role) => whole(confidantsOf(role).list.map(({ fovar }) => fovar)),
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

export function board(role: Role, type: number): Row[] {
  const race = raceOn(type);
  if (race) return raceBoard(role.server, race);
  // On the guilds' board, presidents stand for their guilds.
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

export function showBoard(role: Role, type: number): void {
  const myRankDate = values[type]?.(role) ?? ownValue(role, type);
  role.send("SCGetRankMessage", { type, rankList: board(role, type), myRankDate });
}
