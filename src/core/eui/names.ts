import { CIdentityGrade, CItem } from "../../data/tables";
import type { HashKey } from "../collections/Hash";
import { PathConfig } from "../text/PathConfig";
import { Util } from "../util/Util";

const qualities = ["普通", "精英", "卓越", "完美", "傳說", "神話"];
const jobs = ["学者", "农务", "工匠", "教士", "佣兵"];

/** Qualities go from 1 to 6. */
export function QualityName(quality: number): string | undefined {
  return qualities[quality - 1];
}

/** The jobs of heroes and confidants go from 1 to 5. */
export function getJobName(job: number): string | undefined {
  return jobs[job - 1];
}

/** The title of a role level, the highest beyond the last. */
export function getTitleByLv(level: number): string {
  const row = CIdentityGrade.take(level) ?? CIdentityGrade.take(CIdentityGrade.hash.length);
  return `【${row?.title ?? ""}】`;
}

export function getItemUrl(itemId: HashKey | null | undefined): string {
  const row = CItem.take(itemId);
  return row ? PathConfig.getItemIconUrl(row.Icon) : "";
}

/** Reads a pair [item, count] from a table. */
export function decodeCost(text: string): { id?: number; count?: number } {
  const [id, count] = text ? Util.JsonAryNum(text) : [];
  return id === undefined ? {} : { id, count };
}
