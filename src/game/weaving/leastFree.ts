import { listsIn } from "../../data/lists";
import { CSystemOpen } from "../../data/tables";
import { EsystemCondition } from "../../ui/open/EsystemCondition";
import { EsystemType } from "../../ui/open/EsystemType";

/** How many confidants must be free before one of them may sit down at a loom. */
export function leastFree(): number {
  const [[kind, least = 0] = []] = listsIn(CSystemOpen.take(EsystemType.WeaveRoom_Buy_Seat)?.condition);
  return kind === EsystemCondition.CONDITION_10 ? least : 1;
}
