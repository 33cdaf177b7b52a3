import { CPupilQuality } from "../../data/tables";
import { share } from "./share";

/** In percent. Of the parent's influence only what exceeds the threshold of the child's talent counts. */
export function parentBonus(quality: number, influence: number | undefined): number {
  const row = CPupilQuality.take(quality);
  if (!row || influence === undefined) return 0;
  const bonus = share(row.earnFriend) * Math.max(0, influence - row.friendship) + share(row.ratio);
  return Math.round(bonus * 100) / 100;
}
