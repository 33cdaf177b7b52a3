import type { ResCostComp } from "../../ui/widgets/ResCostComp";
import { EmployUtil } from "./EmployUtil";
import type { Entry } from "./entries";

/** Too dear, a guest's price leads to where it comes from. */
export function recruit({ id }: Entry, price: ResCostComp, tellsLack = false): void {
  if (price.isEnough) EmployUtil.Ctrl.CS_activationGoods(id);
  else price.showTips("", tellsLack, true);
}
