import { send } from "../../net/send";

export class GMUtils {
  /** Asks the server to carry out a developer command. */
  static sendGmMsg(text: string): void {
    send("CSGMCmd", { text });
  }

  static addItem(itemId: number | string, count: number | string): void {
    GMUtils.sendGmMsg(`gitem ${itemId} ${count}`);
  }
}
