// What tasks, grades and the like ask for: somebody must measure it, and there must be as much of it.
import { listsIn, numbersIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import type { ListCell, Table } from "../../src/data/table";
import {
  CAchievement,
  CActivityLimit,
  CBeauty,
  CBuildingBasic,
  CBuildingGrade,
  CFund,
  CGuest,
  CGuestLv,
  CIdentityGrade,
  CIdentityTask,
  CImperialTask,
  CMercyBuilding,
  CMercyLv,
  CPrisonAchievement,
  CRank,
  CSenateAchievement,
  CSkillGift,
  CSystemOpen,
  CTask,
  CTopReward,
} from "../../src/data/tables";
import { BuildConts } from "../../src/game/buildings/BuildConts";
import { TOP_LEVEL } from "../../src/game/heroes/limits";
import { TaskEnum } from "../../src/game/tasks/TaskEnum";
import type { OwnRules } from "../../standin/game/ownRules";
import { comesWith } from "./supply";

interface Goal {
  readonly cell: string;
  readonly condition: number;
  readonly params: readonly number[];
  /** Comes back every day, week or season. */
  readonly isRecurring?: boolean;
  /** Everybody has to reach it, also those who never pay. */
  readonly isForAll?: boolean;
}

const CONFIDANTS = 117;

function goalsOf<Row extends { id: number; condition: number }>(
  table: Table<Row>,
  paramsOf: (row: Readonly<Row>) => readonly number[],
  more: (row: Readonly<Row>) => Partial<Goal> = () => ({}),
): Goal[] {
  return rowsOf(table).map((row) => ({
    ...{ cell: `${table.name} ${row.id}`, condition: row.condition, params: paramsOf(row) },
    ...more(row),
  }));
}

const written = ({ param }: { readonly param: ListCell<number> }) => numbersIn(param);
const single = ({ parameter }: { readonly parameter: number }) => [parameter];
const recurring = () => ({ isRecurring: true });

const goals = (): Goal[] => [
  ...goalsOf(CTask, written, ({ type }) => ({ isForAll: true, isRecurring: type === TaskEnum.Task_daily })),
  ...goalsOf(CIdentityTask, written, () => ({ isForAll: true })),
  ...goalsOf(CAchievement, written),
  ...goalsOf(CPrisonAchievement, written),
  ...goalsOf(CActivityLimit, single, recurring),
  ...goalsOf(CImperialTask, single, recurring),
  ...goalsOf(CFund, () => []),
  ...rowsOf(CRank).map(({ id, amount }) => ({
    ...{ cell: `CRank ${id}`, condition: CONFIDANTS, params: [amount], isForAll: true },
  })),
];

/** Kinds of `CSystemOpen.condition` that the client tries itself, and the one that stays closed. */
const triedElsewhere = [2, 6, 15, 16];

export function* unknownConditions(rules: OwnRules): Iterable<string> {
  for (const { cell, condition } of goals())
    if (condition && !rules.goals.has(condition)) yield `${cell}: nobody measures condition ${condition}`;
  for (const { id, condition } of rowsOf(CSystemOpen))
    for (const [kind = 0] of listsIn(condition))
      if (!rules.unlocks.has(kind) && !triedElsewhere.includes(kind))
        yield `CSystemOpen ${id}: nothing fulfils a condition of kind ${kind}`;
  for (const { id, activity } of rowsOf(CTopReward))
    if (!rules.races.has(activity)) yield `CTopReward ${id}: nobody runs race ${activity}`;
  for (const { id, type } of rowsOf(CSenateAchievement))
    if (!rules.senates.has(type)) yield `CSenateAchievement ${id}: there is no senate of kind ${type}`;
}

/** Conditions that nobody can go on fulfilling: the road ends, everything is built, everybody is there. */
const endsOneDay = [105, 106, 108, 109, 112, 113, CONFIDANTS, 132, 1013];

type Items = ReadonlySet<number>;

/** The highest level of a kind of building. Those that the player doesn't build stay as they are, but for the bank. */
function highest(kind: number): number {
  const rises = CBuildingBasic.take(kind)?.built === BuildConts.CANBUILD || kind === BuildConts.BANK_ID;
  const levels = rowsOf(CBuildingGrade).filter(({ build_id }) => build_id === kind);
  return rises ? Math.max(0, ...levels.map(({ level }) => level)) : 1;
}

const heroes = (given: Items) => rowsOf(CGuest).filter((one) => comesWith(one, given)).length;

/** How much there is of what a condition asks for. */
const most: Readonly<Record<number, (given: Items, kind: number) => number>> = {
  103: (_, kind) => highest(kind),
  108: () => highest(BuildConts.BANK_ID),
  111: heroes,
  112: heroes,
  113: () => rowsOf(CIdentityGrade).length,
  [CONFIDANTS]: (given) => rowsOf(CBeauty).filter((one) => comesWith(one, given)).length,
};

export function* beyondReach(given: Items, free: Items): Iterable<string> {
  for (const { cell, condition, params, isForAll, isRecurring } of goals()) {
    const reachable = most[condition]?.(isForAll ? free : given, params[0] ?? 0);
    const goal = params.at(-1) ?? 0;
    if (reachable !== undefined && goal > reachable)
      yield `${cell}: asks for ${goal} of condition ${condition}, and there are ${reachable}`;
    if (isRecurring && endsOneDay.includes(condition))
      yield `${cell}: comes again and again, but condition ${condition} ends one day`;
  }
  const levels = rowsOf(CGuestLv).length;
  if (levels < TOP_LEVEL) yield `CGuestLv: heroes rise to level ${TOP_LEVEL}, and the rows end at ${levels}`;
  const places = rowsOf(CMercyLv).length;
  for (const { id, skill } of rowsOf(CMercyBuilding))
    if (CSkillGift.take(skill + places - 1)?.skillGroup !== CSkillGift.take(skill)?.skillGroup)
      yield `CMercyBuilding ${id} skill: the place rises to level ${places}, and its skill ends before`;
}

/** Achievements that ask for no more than the one before, or for something else. */
export function* easierDeeds(): Iterable<string> {
  for (const { id, nextId, condition, param } of rowsOf(CAchievement)) {
    const next = CAchievement.take(nextId);
    const [before, after] = [numbersIn(param), numbersIn(next?.param)];
    const isMore =
      after.some((goal, i) => goal > (before[i] ?? 0)) && after.every((goal, i) => goal >= (before[i] ?? 0));
    if (next && !(isMore && next.condition === condition))
      yield `CAchievement ${nextId}: asks for no more than ${id}`;
  }
}
