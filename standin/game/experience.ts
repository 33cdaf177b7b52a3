import { CAdorning, CIdentityGrade, type CMerchants } from "../../src/data/tables";
import type { proto } from "../../src/net/proto";
import type { Pair } from "./Bag";
import { startOf, weekOf, weeksOf } from "./days";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import type { Fields } from "./messages";
import { gradeAt } from "./neighbours";
import type { Role } from "./Role";

const WHOLE = 10_000;
/** Experience for a minute on the first seat of a project; each further seat yields a tenth less. */
const RATE = 100;
const LESS = 0.1;

/** What makes up the experience that somebody gains a minute. */
export function rateOf(
  role: Role,
  seat = 1,
  level = role.level,
): Fields<proto.QualificationDetailData> & { totalQua: number } {
  const beseQua = Math.round(RATE * (1 - LESS * (seat - 1)));
  const identityAdd = CIdentityGrade.take(level)?.merchants_add ?? 0;
  const titleAdd = CAdorning.take(role.worn[2] ?? 0)?.addition ?? 0;
  const totalQua = Math.floor((beseQua * (WHOLE + identityAdd + titleAdd)) / WHOLE);
  return { totalQua, beseQua, identityAdd, titleAdd };
}

/** The experience that players have gained, by week and type of project. */
const gained = perRole(() => new Map<string, number>());

/**
 * The experience of one week in one type of project, by which boards, duels and elections go. Neighbours gain theirs
 * as the week passes, each in what they like.
 */
export function experienceOf(role: Role, type: number, week = weekOf(role.server)): number {
  const { server } = role;
  const n = server.neighbours.indexOf(role);
  if (n < 0) return gained(role).get(`${week} ${type}`) ?? 0;
  const level = gradeAt(server, n, startOf(week));
  const hours = level * 0.8 + ((n * 37 + week * 53 + type * 71) % 90) / 9;
  const passed = Math.min(1, weeksOf(server) - week);
  return Math.floor(hours * 60 * rateOf(role, 1, level).totalQua * passed);
}

/** All that a player has gained, in whatever projects. */
export const experienceEver = (role: Role): number =>
  [...gained(role).values()].reduce((sum, one) => sum + one, 0);

/** Gives experience, and returns what was given. */
export function gain(role: Role, { type, qualifications }: Readonly<CMerchants>, count: number): Pair[] {
  if (count <= 0) return [];
  const key = `${weekOf(role.server)} ${type}`;
  gained(role).set(key, (gained(role).get(key) ?? 0) + count);
  role.bag.give([[qualifications, count]]);
  return [[qualifications, count]];
}

/** Who gained most in a week, with how much. */
export const championOf = (server: GameServer, type: number, week: number): [Role, number] | undefined =>
  [...server.roles.values(), ...server.neighbours]
    .map((role): [Role, number] => [role, experienceOf(role, type, week)])
    .sort(([, a], [, b]) => b - a)[0];
