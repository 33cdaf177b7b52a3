import { CPupilQuality } from "../../data/tables";
import { share } from "./share";

/** What a parent adds to a child's income, in percent. Influence only counts above the threshold of the talent. */
export function parentBonus(quality: number, influence: number | undefined): number {
  const row = CPupilQuality.take(quality);
  if (!row || influence === undefined) return 0;
  const bonus = share(row.earnFriend) * Math.max(0, influence - row.friendship) + share(row.ratio);
  return Math.round(bonus * 100) / 100;
}
