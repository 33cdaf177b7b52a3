import { App } from "../../core/App";
import { CChapterBasic, type CSystemOpen, CTask } from "../../data/tables";
import { ActivityUtils } from "../activity/ActivityUtils";
import { EsystemCondition } from "./EsystemCondition";
import { SystemUtils } from "./SystemUtils";

const LEVEL_TEXT = 414003;
const TASK_TEXT = 414006;
const CONFIDANTS_TEXT = 408019;

/** The last section before a chapter's boss; the boss himself counts as this one. */
const LAST_SECTION = 5;
const CHAPTER = 1_000_000_000;

/** One condition of one feature, under test. */
interface Trial {
  readonly row: Readonly<CSystemOpen>;
  readonly a: number;
  readonly b: number;
  readonly isMet: boolean;
  /** Whether the player will read the refusal. */
  readonly showTip: boolean;
}

interface Condition {
  isMet?(a: number, b: number): boolean;
  /** Why the feature is closed, if this condition has words for it. */
  refusal?(trial: Trial): string | undefined;
}

const always: Condition = { isMet: () => true };
const never: Condition = {};

/** The feature's own refusal, filled in. */
const tip = ({ tips }: Readonly<CSystemOpen>, ...values: unknown[]) =>
  tips ? App.LangMgr.format(tips, values) : undefined;

const conditions: Record<EsystemCondition, Condition> = {
  [EsystemCondition.CONDITION_1]: {
    isMet: (level) => App.roleData.lvl >= level,
    refusal({ row, a, isMet, showTip }) {
      if (isMet || !showTip) return undefined;
      return tip(row, a) ?? App.LangMgr.format(LEVEL_TEXT, [a]);
    },
  },
  [EsystemCondition.CONDITION_2]: {
    isMet: hasHeroes,
    refusal: ({ row, a, b }) => tip(row, a, b),
  },
  [EsystemCondition.CONDITION_3]: {
    isMet: isPastSection,
    refusal({ row, a, b, isMet }) {
      return isMet ? undefined : tip(row, a, CChapterBasic.take(a)?.chapter_name ?? "", b);
    },
  },
  [EsystemCondition.CONDITION_4]: {
    isMet: (days) => App.TimerMgr.ServerOpenDays >= days,
    refusal: ({ row, a, b, isMet, showTip }) => (isMet || !showTip ? undefined : tip(row, a, b)),
  },
  [EsystemCondition.CONDITION_5]: {
    isMet: (level) => App.BuildUtils.getGuildModel().myBankLvl >= level,
  },
  [EsystemCondition.CONDITION_6]: { isMet: (level) => App.GuildUtils.getMyGuildLvl() >= level },
  [EsystemCondition.CONDITION_7]: never,
  [EsystemCondition.CONDITION_8]: {
    isMet: (count) => App.MarryUtils.getMarryPupilNum() >= count || App.PupilUtils.Model.hasAdultPupil,
  },
  [EsystemCondition.CONDITION_9]: { isMet: (houseId) => App.MoveHouseUtils.getMyHouseId() >= houseId },
  [EsystemCondition.CONDITION_10]: {
    isMet: (count) => App.BosomUtils.getActBosomAry().length >= count,
    refusal: ({ a, isMet }) => (isMet ? undefined : App.LangMgr.format(CONFIDANTS_TEXT, [a])),
  },
  [EsystemCondition.CONDITION_11]: always,
  [EsystemCondition.CONDITION_12]: always,
  [EsystemCondition.CONDITION_13]: { refusal: taskRefusal },
  [EsystemCondition.CONDITION_14]: always,
  [EsystemCondition.CONDITION_15]: { isMet: (activityId) => ActivityUtils.actIsOpen(activityId) },
  [EsystemCondition.CONDITION_16]: never,
};

/** Whether an entry [kind, a, b] of a row's conditions is met, and the refusal that it has to tell. */
export function tryCondition(
  row: Readonly<CSystemOpen>,
  [kind, a = 0, b = 0]: readonly number[],
  showTip: boolean,
): { isMet: boolean; refusal: string | undefined } {
  const condition = conditions[kind as EsystemCondition] ?? never;
  const isMet = condition.isMet?.(a, b) ?? false;
  return { isMet, refusal: condition.refusal?.({ row, a, b, isMet, showTip }) };
}

export function hasHeroes(count: number, level: number): boolean {
  return App.ServantUtil.ActServantList().filter(({ dgLv }) => dgLv >= level).length >= count;
}

function isPastSection(chapter: number, section: number): boolean {
  const { passInfo } = App.PassUtil.Model;
  if (!passInfo) return false;
  const { chapterId, sectionId, passed } = passInfo;
  return passed > 0 || chapterId * CHAPTER + Math.min(sectionId, LAST_SECTION) > chapter * CHAPTER + section;
}

/** Only a player who has a main task is told of the one that opens the feature. */
function taskRefusal({ row, a }: Trial): string | undefined {
  if (SystemUtils.checkIsOpenBySysId(row.id) || !App.TaskUtil.currTaskCfg()) return undefined;
  if (row.tips && row.tips !== TASK_TEXT) return App.LangMgr.format(row.tips);
  const task = CTask.take(a);
  return task ? App.LangMgr.format(TASK_TEXT, [a, task.title]) : undefined;
}
