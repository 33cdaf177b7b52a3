import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { AwardKind, type AwardRecord } from "./AwardRecord";

export type RewardEntry = Readonly<{ baseId: number; count: number }>;

/** Turns the items of a message into lines of the award popup. */
export function packageRewardFormat(
  entries: readonly RewardEntry[] | null | undefined,
): AwardRecord[] | null {
  if (!entries) return null;
  if (!entries.length) Log.log("=====>>>>奖励是空");
  return entries.map(({ baseId, count }) => ({ type: AwardKind.item, baseId, count, cId: 0 }));
}

/** Shows items that the player got in the award popup. */
export function showComRewardDialog(entries: readonly RewardEntry[] | null | undefined): void {
  const records = packageRewardFormat(entries);
  if (records) App.CommonMgr.showAwardView(records, false);
}
