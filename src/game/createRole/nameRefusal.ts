import { Util } from "../../core/util/Util";

/** Counted in UTF-16 units. */
const roleMaxChars = 8;

/** What the player reads about a name that can't be; empty for a good one. */
export function nameRefusal(name: string): string {
  if (!name) return "請輸入名字";
  if (name.length > roleMaxChars) return "名字過長";
  return Util.checkSpecialStr(name) ? "名字含有特殊字符" : "";
}
