import { EuiUtils } from "../../core/eui/EuiUtils";
import type { Button } from "../../platform/kit/Button";
import type { BosomData } from "./BosomData";

const kinds = [1, 2, 3, 4, 5] as const;
type Totals = { readonly [Name in `btn_skill_${(typeof kinds)[number]}`]: Button };

/** What confidants add to each kind of business. */
export function showTotals(parts: Totals, confidants: readonly BosomData[], sign = ""): void {
  for (const kind of kinds) {
    const total = confidants.reduce((sum, confidant) => sum + confidant.skillEarnByType(kind), 0);
    parts[`btn_skill_${kind}`].title = `${sign}${EuiUtils.percentDesc(total)}`;
  }
}
