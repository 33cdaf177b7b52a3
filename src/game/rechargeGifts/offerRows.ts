import { App } from "../../core/App";
import type { CActivityGift } from "../../data/tables";
import { LimitChargeUtil } from "./LimitChargeUtil";

type Row = Readonly<CActivityGift>;

/** Sorts rows by state, then by id. A row that the server hasn't told of counts by its id alone. */
export function inRowOrder(rows: readonly Row[]): Row[] {
  const stateOf = ({ id }: Row) => LimitChargeUtil.Model.getOnlyInfoById(id)?.status;
  return rows.toSorted((a, b) => {
    const [one, other] = [stateOf(a), stateOf(b)];
    return (one && other ? one - other : 0) || a.id - b.id;
  });
}

/** Lets something happen only while the activity runs. */
export const whileOpen = (act: () => void) => () => {
  if (LimitChargeUtil.Model.limitIsOpen) act();
  else App.TipsMgr.ScaleTips("活動已結束");
};
