import { EuiUtils } from "../../core/eui/EuiUtils";
import type { ProgressBar } from "../../platform/kit/ProgressBar";

const MOVE_MS = 300;

/** Shows the hit points that are left; a bar that isn't full glides to its value. */
export function showBlood(bar: ProgressBar, hitPoints: number, total = bar.max): void {
  const left = Math.max(0, hitPoints);
  bar.max = total;
  bar.title = `血量:${EuiUtils.overLength(left)}`;
  if (left === total) bar.value = left;
  else bar.tweenTo(left, MOVE_MS);
}
