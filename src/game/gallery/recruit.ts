import type { ResCostComp } from "../../ui/widgets/ResCostComp";
import { EmployUtil } from "./EmployUtil";
import type { Entry } from "./entries";

/** Recruits a guest or, if that is too dear, shows where the price can be had. */
export function recruit({ id }: Entry, price: ResCostComp, tellsLack = false): void {
  if (price.isEnough) EmployUtil.Ctrl.CS_activationGoods(id);
  else price.showTips("", tellsLack, true);
}
