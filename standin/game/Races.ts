import { pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CTeach, CTopReward } from "../../src/data/tables";
import { PassConst } from "../../src/game/chapters/PassConst";
import type { proto } from "../../src/net/proto";
import { DAY_MS, HOUR_MS } from "../../src/platform/time/units";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { sum } from "../../src/platform/util/sum";
import { adorn } from "./adornments";
import type { Pair } from "./Bag";
import { chaptersOf } from "./Chapters";
import { confidantsOf } from "./Confidants";
import { experienceEver } from "./experience";
import { fameOf } from "./Feasts";
import { perRole } from "./Feature";
import type { GameServer } from "./GameServer";
import { guildsOf } from "./Guilds";
import { grownOf } from "./Marriages";
import type { Fields } from "./messages";
import type { Role } from "./Role";

type Row = Fields<proto.RankStruct>;

/** Every hour another race begins. It runs for two hours, and pays its winners in the third. */
const [RUNS, PAYS] = [2, 1];
/** How long the first race has been running when the town opens. */
const AHEAD_MS = HOUR_MS / 3;
const POSTED_MS = 600_000;
const GUILDS = 22;
const ROAD = 501;
const LENGTH = 100;

interface Race {
  /** The id of its activity. */
  readonly id: number;
  /** The type of its activity and of its board. */
  readonly type: number;
  /** What the best neighbour has in the end. */
  best(server: GameServer): number;
  /** What counts: who gains most of this during the race wins. */
  measure(role: Role): number;
}

/** The most that any player has, so that neighbours are a match for him. */
const most = ({ roles }: GameServer, attribute: "level" | "moneySpeed"): number =>
  Math.max(1, ...[...roles.values()].map((role) => role[attribute]));

/** In the order in which they begin. */
export const races: readonly Race[] = [
  {
    ...{ id: 506, type: 21, best: (server) => Math.max(96_000, most(server, "moneySpeed") / 10) },
    measure: ({ moneySpeed }) => moneySpeed,
  },
  {
    // As much as three chapters.
    ...{ id: ROAD, type: 16, best: ({ isEarly }) => (isEarly ? 64 : 18) },
    measure(role) {
      const { chapterId, sectionId, passed } = chaptersOf(role).record;
      return (chapterId - 1) * (PassConst.SmallPass + 1) + sectionId + passed;
    },
  },
  {
    ...{ id: 505, type: 20, best: () => 160 },
    measure: (role) => sum(confidantsOf(role).list.map(({ fovar }) => fovar)),
  },
  {
    ...{ id: 504, type: 19, best: (server) => 10 * (CTeach.take(most(server, "level"))?.basic ?? 0) },
    measure: (role) => sum(grownOf(role).map(({ child }) => child.moneySpeed ?? 0)),
  },
  { id: 502, type: 17, best: () => 8_800, measure: (role) => purseOf(role).spent },
  // As much as two feasts in a row, with all their guests.
  {
    id: 503,
    type: 18,
    best: ({ isEarly }) => (isEarly ? 5200 : 1000),
    measure: (role) => fameOf(role).popularity,
  },
  { id: 507, type: GUILDS, best: () => 240_000, measure: experienceEver },
];

/** Gold that players have spent. */
const purseOf = perRole(({ gold }) => ({ gold, spent: 0 }));

/** A player's part in the last round of each race. */
interface Part {
  readonly round: number;
  readonly start: number;
  value: number;
  isClaimed: boolean;
}
const partsOf = perRole(() => new Map<Race, Part>());

/** Time that the developer console has skipped. */
const skipped = new WeakMap<GameServer, number>();

// --- the calendar ---

/** When the first race began, rounded as on a poster. */
function firstHour(server: GameServer): number {
  const begun = server.opened + 30 * DAY_MS - AHEAD_MS;
  return Math.floor(begun / POSTED_MS) * POSTED_MS - (skipped.get(server) ?? 0);
}

export const hourOf = (server: GameServer): number =>
  Math.floor((server.now() - firstHour(server)) / HOUR_MS);

/** Where a race stands. `last` is its latest run, `next` the one that is on or comes next. */
export function stateOf(server: GameServer, race: Race) {
  const [now, first, place] = [server.now(), firstHour(server), races.indexOf(race)];
  const hour = Math.floor((now - first) / HOUR_MS);
  const round = Math.floor((hour - place) / races.length);
  const begun = place + round * races.length;
  const age = hour - begun;
  const [isRunning, isPaying] = [age < RUNS, age >= RUNS && age < RUNS + PAYS];
  const at = (one: number) => first + one * HOUR_MS;
  const opens = isRunning ? begun : begun + races.length;
  const share = Math.min(1, (now - at(begun)) / (RUNS * HOUR_MS));
  return {
    ...{ round, isRunning, isPaying, share },
    paysUntil: at(begun + RUNS + PAYS),
    last: { openTime: at(begun), closeTime: at(begun + RUNS) },
    next: { openTime: at(opens), closeTime: at(opens + RUNS) },
  };
}

/** Nobody gets further than the end of the road, so a player who has reached it isn't called to race there again. */
export const racesFor = (role: Role): readonly Race[] =>
  races.filter((race) => race.id !== ROAD || !chaptersOf(role).record.passed || gainOf(role, race) > 0);

export const runningFor = (role: Role): readonly Race[] =>
  racesFor(role).filter((race) => stateOf(role.server, race).isRunning);

/** The race that ended last, and the one before it. */
export function lastEnded(server: GameServer): Race[] {
  const at = (hour: number) => races.at(hour % races.length) as Race;
  const hour = hourOf(server) - RUNS;
  return [at(hour), at(hour - 1)];
}

/** For the developer console. */
export function skipHour(server: GameServer): void {
  skipped.set(server, (skipped.get(server) ?? 0) + HOUR_MS);
}

// --- the boards ---

/** What the best neighbour had when each race ran last, so that places stay however rich players grow later. */
const bests = new WeakMap<GameServer, Map<Race, number>>();
const bestsIn = (server: GameServer) => getOrMake(bests, server, () => new Map<Race, number>());

/** How far each neighbour has come. Some start fast, others catch up later. */
function paceIn(server: GameServer, race: Race): (runner: number) => number {
  const { round, share } = stateOf(server, race);
  const best = bestsIn(server).get(race) ?? race.best(server);
  return (runner) => {
    const strength = ((runner * 37 + round * 29 + race.id * 13) % 100) / 99;
    const patience = 0.6 + ((runner * 61 + round * 7) % 10) / 7;
    return Math.floor(best * strength ** 3 * share ** patience);
  };
}

/** What the player did the last time that a race ran. */
function partIn(role: Role, race: Race): Part | undefined {
  follow(role);
  const part = partsOf(role).get(race);
  return part?.round === stateOf(role.server, race).round ? part : undefined;
}

const gainOf = (role: Role, race: Race): number => partIn(role, race)?.value ?? 0;

export const raceOn = (type: number): Race | undefined => races.find((race) => race.type === type);

export const ownValue = (role: Role, type: number): number => {
  const race = raceOn(type);
  return race ? resultOf(role, race) : 0;
};

/** The player's own row on a board, or that of his guild. */
export const ownRow = (role: Role, rows: readonly Row[]): Row | undefined =>
  rows.find(({ gangStruct, simpleRoleDate }) =>
    gangStruct ? gangStruct.gId === role.guild?.id : simpleRoleDate?.roleId === role.id,
  );
const rowIn = (role: Role, race: Race) => ownRow(role, raceBoard(role.server, race));

/** A player's result. In the race of guilds, the members share what all of them have done. */
function resultOf(role: Role, race: Race): number {
  const part = partIn(role, race);
  if (part && race.type === GUILDS) return rowIn(role, race)?.rankData ?? 0;
  return part?.value ?? 0;
}

export function raceBoard(server: GameServer, race: Race): Row[] {
  const pace = paceIn(server, race);
  const rows: Row[] =
    race.type === GUILDS
      ? guildsOf(server).map(({ gang }, i) => ({
          rankData: sum(membersIn(server, i).map(({ rankData = 0 }) => rankData)),
          simpleRoleDate: gang.gPersidentName,
          gangStruct: gang,
        }))
      : [
          ...server.neighbours.map((one, i) => ({
            rankData: pace(i),
            simpleRoleDate: one.simple,
          })),
          ...[...server.roles.values()].map((one) => ({
            rankData: gainOf(one, race),
            simpleRoleDate: one.simple,
          })),
        ];
  return rows
    .filter(({ rankData = 0 }) => rankData > 0)
    .sort((a, b) => (b.rankData ?? 0) - (a.rankData ?? 0))
    .slice(0, LENGTH)
    .map((row, i) => ({ ...row, type: race.type, rank: i + 1 }));
}

/** What each member has done for a guild, the best first. */
function membersIn(server: GameServer, guild: number): Row[] {
  const race = raceOn(GUILDS) as Race;
  const { neighbours } = server;
  const pace = paceIn(server, race);
  return [...(guildsOf(server)[guild]?.members.keys() ?? [])]
    .map((one) => ({
      rankData: neighbours.includes(one) ? Math.ceil(pace(neighbours.indexOf(one)) / 8) : gainOf(one, race),
      simpleRoleDate: one.simple,
    }))
    .sort((a, b) => b.rankData - a.rankData);
}

export const membersOf = (server: GameServer, guildId: string): Row[] =>
  membersIn(
    server,
    guildsOf(server).findIndex(({ id }) => id === guildId),
  );

// --- a player's part ---

/** Notes what the player has gained since each running race began. Guilds also pay members who come later. */
export function follow(role: Role): void {
  const purse = purseOf(role);
  purse.spent += Math.max(0, purse.gold - role.gold);
  purse.gold = role.gold;
  for (const race of races) {
    const { round, isRunning, isPaying } = stateOf(role.server, race);
    if (!isRunning && !(isPaying && race.type === GUILDS)) continue;
    let part = partsOf(role).get(race);
    if (part?.round !== round) {
      part = { round, start: race.measure(role), value: 0, isClaimed: false };
      partsOf(role).set(race, part);
    }
    if (!isRunning) continue;
    part.value = Math.max(part.value, race.measure(role) - part.start);
    bestsIn(role.server).set(race, race.best(role.server));
  }
}

export const hasClaimed = (role: Role, race: Race): boolean => !!partIn(role, race)?.isClaimed;

export const canClaim = (role: Role, race: Race): boolean =>
  stateOf(role.server, race).isPaying && !hasClaimed(role, race) && resultOf(role, race) > 0;

/** The reward for the player's place, or for having taken part. */
export function claim(role: Role, race: Race): readonly Pair[] {
  const part = partIn(role, race);
  if (!part || !canClaim(role, race)) return [];
  part.isClaimed = true;
  const place = rowIn(role, race)?.rank;
  if (place && race.type !== GUILDS) adorn(role, "place", place);
  const bands = rowsOf(CTopReward)
    .filter(({ activity }) => activity === race.id)
    .sort((a, b) => a.grade - b.grade);
  const band =
    bands.find(({ level_1 }) => place && place <= level_1) ?? bands.find(({ level_1 }) => level_1 < 0);
  // `reward2` is for the guild, whose members get it, too.
  return [...pairsIn(band?.reward1), ...pairsIn(band?.reward2)];
}

/** For the developer console: sets a player's result, even when the race is over. */
export function gain(role: Role, race: Race, value: number): void {
  const { round } = stateOf(role.server, race);
  partsOf(role).set(race, { round, start: race.measure(role) - value, value, isClaimed: false });
}
