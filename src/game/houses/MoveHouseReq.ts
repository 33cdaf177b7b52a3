import { isAwaited, send, sendOnce } from "../../net/send";
import { MoveHouseUtils } from "./MoveHouseUtils";

/** Everything that is asked of the server about houses. */
export const MoveHouseReq = {
  CSMansionList: (houseId: number) => send("CSMansionList", { houseId }),
  CSGetBuyMansionList: () => send("CSGetBuyMansionList", {}),
  /** Buys one floor at a time, and only after the player has seen how the last fight ended. */
  CSBuyMansion(baseId: number): void {
    if (!MoveHouseUtils.Ctrl.isFighting && !isAwaited("CSBuyMansion")) sendOnce("CSBuyMansion", { baseId });
  },
  CSMansionFightReport: (battleReportId: string) => sendOnce("CSMansionFightReport", { battleReportId }),
  CSHousemovingReportRoundup: () => send("CSHousemovingReportRoundup", {}),
  reqCSWorshipSb: (houseId: number) => sendOnce("CSWorshipSb", { houseId }),
  reqCSReadHousemovingReportRoundup: (roundupId = "") =>
    send("CSReadHousemovingReportRoundup", { roundupId }),
};
