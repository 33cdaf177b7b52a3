import { numbersIn, pairIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import {
  CAdorning,
  CIdentityGrade,
  CIdentitySkin,
  CIdentityTask,
  CMansion,
  CMove,
  CSenate,
} from "../../src/data/tables";
import { dayAt } from "./days";
import type { GameServer } from "./GameServer";
import { families, given, womensHeads } from "./names";
import { FIRST_FLOOR, Role } from "./Role";

const COUNT = 100;
const HIGHEST_LEVEL = 18;
/** The age of the town, in days, when the first player comes. */
const FIRST_AGE = 30;
/** The share by which the fastest neighbour rises whenever the town has become twice as old. */
const FASTEST = 0.08;
/** What the keenest neighbour wins in the war on the first day, and after how many days it is twice as much. */
const [FAME, PRACTICE] = [130, 110];
const WOMAN = 2;
/** Silver a second: of a newcomer, and of somebody who has long been in the last grade. */
const [FIRST_INCOME, GREAT_INCOME] = [20, 13e9];
/** The condition that asks for an income. */
const INCOME = 110;
/** `CAdorning.type` */
const [HEAD, FRAME, TITLE, BUBBLE] = [1, 2, 3, 4];

/** Without the server's dice, so that the neighbours are always the same people. */
const chosen = <T>(list: readonly T[], seed: number): T | undefined => list[seed % list.length];

function dress(role: Role, seed: number): void {
  const skins = rowsOf(CIdentitySkin).filter(({ sex, type, condition }) => {
    const [kind, level] = pairIn(condition);
    return sex === role.sex && type === 1 && (kind !== 1 || level <= role.level);
  });
  role.skinId = chosen(skins, seed)?.id ?? role.skinId;
  // Titles of senators come with their seats.
  const fits = ({ id, type, sub_type, painting }: Readonly<CAdorning>) =>
    type === HEAD ? !!sub_type && womensHeads.has(painting) === (role.sex === WOMAN) : !CSenate.take(id);
  for (const [place, kind] of [HEAD, FRAME, TITLE, BUBBLE].entries()) {
    // Every other neighbour shows his own face.
    if (kind === HEAD && seed % 2) continue;
    const own = rowsOf(CAdorning).filter((row) => row.type === kind && fits(row));
    // Each of the others shows a different face, as far as there are enough.
    const at = kind === HEAD ? seed / 2 : seed * (kind + 6);
    // Not everybody has a title.
    if (kind !== TITLE || seed % 3 === 0) role.worn[place] = chosen(own, at)?.id ?? 0;
    if (kind !== TITLE) continue;
    // The higher somebody stands, the more titles he has won before.
    const won = own.filter(
      ({ id }, i) => id === role.worn[place] || (seed + i * 5) % HIGHEST_LEVEL < role.level / 2,
    );
    role.adornings.push(...won.map(({ id: tId }) => ({ tId, validityTime: 0 })));
  }
}

/** Half of the neighbours hold a floor. Every fifth floor is free, and so is the whole last house. */
function floorOf(index: number): number {
  const highest = rowsOf(CMove).findIndex(({ house_id }) => house_id === rowsOf(CMansion).at(-1)?.id);
  const [group, place] = [Math.floor(index / 8), index % 8];
  return place < 4 ? Math.max(FIRST_FLOOR, highest - group * 5 - place) : FIRST_FLOOR;
}

const goalOf = (grade: number): number | undefined =>
  numbersIn(
    rowsOf(CIdentityTask).find(({ lve, condition }) => lve === grade && condition === INCOME)?.param,
  )[0];

/** A neighbour earns what his grade has asked for, and a part of what is missing to the next one. */
function incomeOf(standing: number): number {
  const level = gradeOf(standing);
  const [from = FIRST_INCOME, to = GREAT_INCOME] = [level - 1, level].map(goalOf);
  return Math.round(from * (to / from) ** (standing - level));
}

/** How keen a neighbour is on some matter, from 0 to 1. */
const zeal = (place: number, matter: number): number => ((place * matter) % COUNT) / (COUNT - 1);

/** Each neighbour rises at another pace, so that there is always somebody before a player, and somebody behind. */
function standingOf(place: number, age: number): number {
  const first = Math.max(1, HIGHEST_LEVEL * (1 - place / COUNT) ** 1.4 + 0.5);
  return first * (1 + FASTEST * zeal(place, 37) * Math.log2(Math.max(1, age / FIRST_AGE)));
}

const gradeOf = (standing: number): number => Math.min(rowsOf(CIdentityGrade).length, Math.floor(standing));

const ageAt = ({ opened }: GameServer, moment: number): number => dayAt(moment) - dayAt(opened);

/** Which grade a neighbour had at some time, or will have. */
export const gradeAt = (server: GameServer, place: number, moment: number): number =>
  gradeOf(standingOf(place, ageAt(server, moment)));

/** How much stronger the whole town is than when it began. */
export const strengthOfTown = (server: GameServer, moment: number): number =>
  (1 + Math.max(1, ageAt(server, moment) / FIRST_AGE)) / 2;

/** What a neighbour has won in the war since the first player came. */
function fameOf(place: number, age: number): number {
  const days = Math.max(0, age - FIRST_AGE);
  return Math.round(FAME * zeal(place, 61) * days * (1 + days / (2 * PRACTICE)));
}

function rise(role: Role, place: number, age: number): void {
  role.standing = standingOf(place, age);
  role.level = gradeOf(role.standing);
  role.moneySpeed = incomeOf(role.standing) + COUNT - place;
  role.silver = role.moneySpeed * 4000;
}

const agesOf = new WeakMap<GameServer, number>();

/** Lets the neighbours rise a little with each new day. */
export function thrive(server: GameServer): void {
  const age = ageAt(server, server.now());
  const before = agesOf.get(server) ?? FIRST_AGE;
  if (age === before) return;
  agesOf.set(server, age);
  for (const [place, role] of server.neighbours.entries()) {
    rise(role, place, age);
    role.reputation += fameOf(place, age) - fameOf(place, before);
  }
}

/** A town of people to meet: each with a name, a rank, a purse and a taste in clothes. */
export function makeNeighbours(server: GameServer): Role[] {
  return Array.from({ length: COUNT }, (_, i) => {
    const sex = i % 5 < 3 ? 1 : 2;
    const names = given[sex] ?? [];
    const name = `${families[(i * 7) % families.length]}${names[Math.floor(i / 2) % names.length]}`;
    const role = new Role(server, String(900_001 + i), name, sex);
    rise(role, i, FIRST_AGE);
    role.vip = i % 4 ? 0 : Math.ceil(9 * (1 - i / COUNT));
    role.mansionId = floorOf(i);
    role.reputation = role.level * 450 + (COUNT - i) * 3;
    dress(role, i * 13 + 5);
    return role;
  });
}
