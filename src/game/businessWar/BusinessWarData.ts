import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

declare module "../../core/App" {
  interface SharedObjects {
    BusinessWarData: typeof BusinessWarData;
  }
}

const ENTER = 1;

export class BusinessWarData {
  /** Asks for what the first screen shows; the answers open it. */
  static reqEnter(): void {
    if (!App.ViewMgr.checkIsCanOpen("BusinessWarMainView")) return;
    App.NetManager.sendMsg(NetMsg.CSComBattle, { type: ENTER });
    App.NetManager.sendMsg(NetMsg.CSTaxOffice, {});
  }
}

App.BusinessWarData = BusinessWarData;
