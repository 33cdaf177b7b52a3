import { pairsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CWorldBossReward } from "../../src/data/tables";
import type { Pair } from "./Bag";

/** `CWorldBossReward.type`: by the share of the boss's life in hundredths of a percent, by beast, by scene. */
export const RewardFor = { share: 1, beast: 2, scene: 3 } as const;

export function ruinReward(kind: number, value: number): readonly Pair[] {
  const row = rowsOf(CWorldBossReward).findLast(({ type, bpMin }) => type === kind && bpMin <= value);
  return pairsIn(row?.reward);
}
