// What tasks, achievements and the like ask for, and how far a player is with it.
import type { Hash } from "../../src/core/collections/Hash";
import { numbersIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import type { ListCell } from "../../src/data/table";
import { CChapterBasic, CMove } from "../../src/data/tables";
import { PassConst } from "../../src/game/chapters/PassConst";
import { getOrMake } from "../../src/platform/util/getOrMake";
import { chaptersOf } from "./Chapters";
import { confidantsOf } from "./Confidants";
import { deeds, deedsOf } from "./deeds";
import { estateOf } from "./Estate";
import { heroesOf } from "./Heroes";
import type { Role } from "./Role";

/** A row of `CTask`, `CAchievement` … */
interface Goal {
  readonly condition: number;
  readonly param: ListCell<number>;
}

const sum = <T>(list: readonly T[], value: (one: T) => number) =>
  list.reduce((all, one) => all + value(one), 0);
const highest = (role: Role, kind: number) =>
  Math.max(
    0,
    ...estateOf(role)
      .ofKind(kind)
      .map(({ level }) => level),
  );
const workers = (role: Role, kind: number) => estateOf(role).work(kind).workers;
const count = (role: Role, kind: number) => estateOf(role).ofKind(kind).length;

function trades(role: Role): number {
  const { chapterId, nodeId } = chaptersOf(role).record;
  const done = rowsOf(CChapterBasic).filter(({ id }) => id < chapterId);
  return sum(done, ({ node }) => node * PassConst.SmallPass) + nodeId - 1;
}

/** The highest floor that a player has reached in a house. Whoever has a better house has passed all its floors. */
function floorIn(role: Role, house: number): number {
  const floor = CMove.take(role.mansionId);
  if (!floor || floor.house_id < house) return 0;
  return floor.house_id === house ? floor.floor_number : Number.POSITIVE_INFINITY;
}

type Measure = (role: Role, params: readonly number[]) => [reached: number, goal?: number];

/** How to measure a condition; those that aren't here count deeds. Without a goal, one is enough. */
export const measures: { readonly [condition: number]: Measure } = {
  102: (role, [kind = 0, goal]) => [workers(role, kind), goal],
  103: (role, [kind = 0, goal]) => [highest(role, kind), goal],
  105: (role, [chapter = 0, section = 0]) => [chaptersOf(role).isPast(chapter, section) ? 1 : 0],
  106: (role, [kind = 0]) => [count(role, kind)],
  107: (role, [goal]) => [sum(heroesOf(role).list, ({ dgLv }) => dgLv - 1), goal],
  108: (role, [goal]) => [estateOf(role).bank?.level ?? 0, goal],
  109: (role, [house = 0]) => [(CMove.take(role.mansionId)?.house_id ?? 0) >= house ? 1 : 0],
  110: (role, [goal]) => [role.moneySpeed, goal],
  111: (role, [goal]) => [sum(estateOf(role).kinds, (kind) => estateOf(role).work(kind).heroes.length), goal],
  112: (role, [goal]) => [heroesOf(role).list.length, goal],
  113: (role, [goal]) => [role.level, goal],
  117: (role, [goal]) => [confidantsOf(role).list.length, goal],
  132: (role, [house = 0, floor = 1]) => [floorIn(role, house) >= floor ? 1 : 0],
  246: ({ mansionId }, [floor = 1]) => [mansionId >= floor ? 1 : 0],
  263: (role, [item = 0, goal]) => [role.bag.count(item), goal],
  // Daily tasks have their own number for this, but any tap on the bank counts.
  1001: (role, [goal]) => [deedsOf(role).get(deeds.clickBank) ?? 0, goal],
  1012: (role, [goal, kind = 0]) => [count(role, kind), goal],
  1013: (role, [goal]) => [trades(role), goal],
  1023: (role, [goal]) => [sum(estateOf(role).businesses, (kind) => workers(role, kind)), goal],
};

/** How far a player is with a condition, and how far it goes. */
export const reached = (role: Role, condition: number, params: readonly number[]): ReturnType<Measure> =>
  measures[condition]?.(role, params) ?? [deedsOf(role).get(condition) ?? 0, params.at(-1)];

/** Like `reached`, for a row of a table. In goals of a day, what was reached before that day doesn't count. */
export function progressOf(
  role: Role,
  { condition, param }: Goal,
  before = 0,
): [reached: number, goal: number] {
  const [now, goal = 1] = reached(role, condition, numbersIn(param));
  return [Math.max(0, now - before), goal];
}

interface Step {
  readonly id: number;
  readonly nextId: number;
}

const followers = new WeakMap<readonly Step[], ReadonlySet<number>>();

/** Rows follow each other in chains: of each chain, the first one that isn't claimed, or the last one. */
export function currentOf<Row extends Step>(
  table: { hash: Hash<Row>; take(id: number): Readonly<Row> | null },
  claimed: ReadonlySet<number>,
): Readonly<Row>[] {
  const all = rowsOf(table);
  const later = getOrMake(followers, all, () => new Set(all.map(({ nextId }) => nextId)));
  const currentFrom = (row: Readonly<Row>): Readonly<Row> => {
    const next = claimed.has(row.id) && table.take(row.nextId);
    return next ? currentFrom(next) : row;
  };
  return all.filter(({ id }) => !later.has(id)).map(currentFrom);
}
