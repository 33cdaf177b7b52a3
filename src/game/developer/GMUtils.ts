import { App } from "../../core/App";
import { NetMsg } from "../../net/NetMsg";

export class GMUtils {
  /** Asks the server to carry out a command for the player's own account. */
  static sendGmMsg(text: string): void {
    App.NetManager.sendMsg(NetMsg.CSGMCmd, { text });
  }

  static addItem(itemId: number | string, count: number | string): void {
    GMUtils.sendGmMsg(`gitem ${itemId} ${count}`);
  }
}
