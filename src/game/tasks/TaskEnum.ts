/** Kinds of task lists. */
export enum TaskEnum {
  /** All lists at once. */
  Task_all,
  Task_main,
  Task_daily,
  Task_sevenDay,
  Task_ten_million,
  /** Main tasks of a second line. */
  Task_main_xh,
  Task_branch,
  Task_castle,
  /** Main tasks of a third line. */
  Task_main_tj,
}

const mainKinds: readonly number[] = [TaskEnum.Task_main, TaskEnum.Task_main_xh, TaskEnum.Task_main_tj];

/** Whether a kind is one of the three lines of main tasks. Only one main task is current at a time. */
export const isMainKind = (kind: number): boolean => mainKinds.includes(kind);
