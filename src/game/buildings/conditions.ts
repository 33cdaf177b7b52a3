import { App } from "../../core/App";
import { CN } from "../../core/text/CN";
import { CTextId } from "../../core/text/CTextId";
import { numbersIn } from "../../data/lists";
import { CBuildingBasic, CChapterBasic, CTask } from "../../data/tables";
import { EBuildCondition } from "./EBuildCondition";

export const NO_CHAPTER = -1;

/** "通關第1章「…」後解鎖" for [chapter, section]. */
export function getChapterName([chapterId, ...rest]: readonly number[]): string {
  if (chapterId === NO_CHAPTER) return CN.BUILD_CHAPTER;
  const chapter = CChapterBasic.take(chapterId);
  if (!chapter) return "";
  return App.LangMgr.format(CTextId.cId_407015, [chapterId, chapter.chapter_name, ...rest]);
}

/** What the player reads as long as a kind can't be built. */
export function getOpenCondtionStr(kind: number): string {
  const row = CBuildingBasic.take(kind);
  if (!row) return "";
  const params = numbersIn(row.param);
  const [first] = params;
  switch (row.condition) {
    case EBuildCondition.CONDITION_1:
      return getChapterName(params.slice(0, 1));
    case EBuildCondition.CONDITION_2:
      return App.LangMgr.format(CTextId.cId_401005, [first]);
    case EBuildCondition.CONDITION_3:
      return App.LangMgr.format(CTextId.cId_407044, [first, CTask.take(first)?.title ?? ""]);
    default:
      return "";
  }
}
