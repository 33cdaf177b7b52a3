import { Log } from "../../core/Log";
import { Util } from "../../core/util/Util";
import { numbersIn, numbersOf } from "../../data/lists";
import {
  CBuildingBasic,
  CChapterBasic,
  CItem,
  CMansion,
  CMove,
  CTask,
  CTaskCondition,
} from "../../data/tables";

export type TaskParams = readonly (number | string)[];

type Filling = (...params: TaskParams) => TaskParams;

const building: Filling = (kind, ...rest) => [CBuildingBasic.take(kind)?.build_nanme ?? "", ...rest];
const mansion: Filling = (id, ...rest) => [CMansion.take(id)?.house_name ?? "", ...rest];
const itemAfterCount: Filling = (item, count = "") => [count, CItem.take(item)?.itemName ?? ""];

/** By `CTask.condition`: turns ids among the parameters into names. Other texts take their parameters as they are. */
const fillings: Readonly<Record<number, Filling>> = {
  102: building,
  103: building,
  105: (chapter = "", node) => [chapter, `${CChapterBasic.take(chapter)?.chapter_name ?? ""}-${node}`],
  106: building,
  109: mansion,
  132: mansion,
  219: (task = "") => [task, CTask.take(task)?.title ?? ""],
  246: (house) => [CMove.take(house)?.title ?? ""],
  263: itemAfterCount,
  264: itemAfterCount,
  1002: building,
  1005: building,
  1012: (count = "", kind) => [count, CBuildingBasic.take(kind)?.build_nanme ?? ""],
  1221: itemAfterCount,
  1222: itemAfterCount,
};

/** "伐木場達到3級" for 103 and [2, 3]. */
export function getTaskDesc(condition: number, params: TaskParams): string {
  const row = CTaskCondition.take(condition);
  if (!row) {
    Log.error(`任务条件ID：${condition}不存在`);
    return "";
  }
  return Util.format(row.dec, fillings[condition]?.(...params) ?? params);
}

/** What the player has to do. The server may have changed the parameters (`con`). */
export function getTaskContent(taskId: number, record?: { readonly con: string } | null): string {
  const row = CTask.take(taskId);
  if (!row) return "";
  if (!row.condition) return row.title;
  return getTaskDesc(row.condition, record?.con ? numbersOf(record.con) : numbersIn(row.param));
}
