import { EuiUtils } from "../../core/eui/EuiUtils";
import type { ProgressBar } from "../../platform/kit/ProgressBar";
import type { WorldBossData } from "./WorldBossData";

const MOVE_MS = 300;

/** A bar that isn't full glides to its value. */
export function showBlood(
  bar: ProgressBar,
  { monster_hit_point, monster_hit_point_total }: WorldBossData,
): void {
  const left = Math.max(0, monster_hit_point);
  bar.max = monster_hit_point_total;
  bar.title = `血量:${EuiUtils.overLength(left)}`;
  if (left === monster_hit_point_total) bar.value = left;
  else bar.tweenTo(left, MOVE_MS);
}
