import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";
import { MoveHouseUtils } from "./MoveHouseUtils";

/** Everything that is asked of the server about houses. */
export class MoveHouseReq {
  static CSMansionList(houseId: number): boolean {
    return App.NetManager.sendMsg(NetMsg.CSMansionList, { houseId });
  }
  static CSGetBuyMansionList(): void {
    App.NetManager.sendMsg(NetMsg.CSGetBuyMansionList, {});
  }
  /** One at a time, whichever floor it is for, and not before the player has seen how the last fight ended. */
  static CSBuyMansion(baseId: number): void {
    if (!MoveHouseUtils.Ctrl.isFighting && !App.NetManager.isAwaited(NetMsg.CSBuyMansion))
      App.NetManager.sendOnce(NetMsg.CSBuyMansion, { baseId });
  }
  static CSMansionFightReport(battleReportId: string): void {
    App.NetManager.sendOnce(NetMsg.CSMansionFightReport, { battleReportId });
  }
  static CSHousemovingReportRoundup(): void {
    App.NetManager.sendMsg(NetMsg.CSHousemovingReportRoundup, {});
  }
  static reqCSWorshipSb(houseId: number): void {
    App.NetManager.sendOnce(NetMsg.CSWorshipSb, { houseId });
  }
  static reqCSReadHousemovingReportRoundup(roundupId = ""): void {
    App.NetManager.sendMsg(NetMsg.CSReadHousemovingReportRoundup, { roundupId });
  }
}
