import { numbersIn, pairIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CMansion, CMove } from "../../src/data/tables";
import { MoveHouseConst } from "../../src/game/houses/MoveHouseConst";
import type { proto } from "../../src/net/proto";
import { estateOf } from "./Estate";
import { perRole } from "./Feature";
import { fight, lineUpOf, powerOf } from "./fights";
import { heroesOf } from "./Heroes";
import type { Fields } from "./messages";
import { FIRST_FLOOR, type Role } from "./Role";

/** How many floors above the own one can be attacked. */
const REACH = 5;
const KEPT_MS = MoveHouseConst.MAX_SECOND * 1000;
/** Too large for a client's numbers, so report ids have to be treated as text. */
const FIRST_REPORT = 9_100_000_000_000_000_001n;

type Fight = ReturnType<typeof fight>;

export interface Report extends Fields<proto.HousemovingReportRoundupData> {
  readonly reportId: string;
  readonly time: number;
  readonly roundData: proto.BattleRoundData;
  isRead: boolean;
}

/** Reports of those who have driven a player out, the latest first. */
const defeats = perRole(() => ({ reports: [] as Report[] }));

export function reportsOf(role: Role): readonly Report[] {
  const kept = defeats(role);
  kept.reports = kept.reports.filter(({ time }) => time >= role.server.now() - KEPT_MS);
  return kept.reports;
}

/** Who lives on a floor. The first floor has room for everybody, so nobody holds it. */
export function holderOf({ server }: Role, floorId: number): Role | undefined {
  if (floorId === FIRST_FLOOR) return undefined;
  return [...server.roles.values(), ...server.neighbours].find(({ mansionId }) => mansionId === floorId);
}

export function mayEnter({ level }: Role, houseId: number): boolean {
  const [, needed] = pairIn(CMansion.take(houseId)?.condition);
  return level >= needed;
}

/** The floors that somebody could buy now. */
export const offersTo = (role: Role): Readonly<CMove>[] =>
  rowsOf(CMove)
    .filter(({ id, house_id }) => id > role.mansionId && mayEnter(role, house_id))
    .slice(0, REACH);

/** The power of all heroes together, as the list of floors shows it. */
export const strengthOf = (role: Role): number =>
  heroesOf(role).list.reduce((sum, { makeMoney }) => sum + makeMoney, 0);

/** The six best heroes fight with the strength of all, which is what the list of floors shows. */
function householdOf(role: Role): proto.BattleGuestData[] {
  const best = lineUpOf(role);
  const share = strengthOf(role) / powerOf(best);
  return best.map((hero) => ({ ...hero, monSpeed: Math.round(hero.monSpeed * share) }));
}

/** The people on a floor that no player holds. The last one is their master, and the strongest. */
function crewOf({ guest_id, earn, house_id }: Readonly<CMove>): proto.BattleGuestData[] {
  const crew = numbersIn(guest_id);
  const shares = crew.map((_, i) => i + 2);
  const whole = shares.reduce((sum, share) => sum + share, 0);
  return crew
    .map((guestId, i) => ({
      guestId,
      pos: crew.length - 1 - i,
      level: Math.round(10 * Math.log2(earn / 500)),
      start: Math.min(4, 1 + (house_id % 100)),
      monSpeed: Math.round((earn * (shares[i] ?? 0)) / whole),
      skillList: [],
      ...{ cd: 0, leftTimes: 0, coolingCount: 0 },
    }))
    .reverse();
}

export const defenceOf = (role: Role, floor: Readonly<CMove>): number => {
  const holder = holderOf(role, floor.id);
  return holder ? strengthOf(holder) : floor.earn;
};

/** A fight for a floor. The winner moves in, and the former holder takes the floor that has become free. */
export function attack(role: Role, floor: Readonly<CMove>): Fight {
  const holder = holderOf(role, floor.id);
  const { server } = role;
  const defenders = holder ? householdOf(holder) : crewOf(floor);
  const result = fight(householdOf(role), defenders, () => server.random());
  if (!result.isWon) return result;
  const left = role.mansionId;
  role.mansionId = floor.id;
  if (holder) driveOut(holder, role, left, result);
  return result;
}

function driveOut(holder: Role, winner: Role, to: number, { roundData }: Fight): void {
  const from = holder.mansionId;
  const { myGuest: otherGuest, otherGuest: myGuest } = roundData;
  const { reports } = defeats(holder);
  const time = holder.server.now();
  reports.unshift({
    simpleRole: winner.simple,
    mansionId: from,
    deltaFloor: from - to,
    time,
    reportId: String(FIRST_REPORT + BigInt(time) * 10n + BigInt(reports.length % 10)),
    roundData: { myGuest, otherGuest },
    isRead: false,
  });
  holder.change({ mansionId: to - from });
  estateOf(holder).updateIncome();
}

/** A floor as the client lists it. */
export function describeFloor(role: Role, { id, earn }: Readonly<CMove>): Fields<proto.MansionData> {
  const holder = holderOf(role, id);
  if (!holder) return { baseId: id, monSpeed: earn };
  const simpleRole = { ...holder.simple, guestMonSpeed: strengthOf(holder) };
  return { baseId: id, monSpeed: holder.moneySpeed, simpleRole };
}
