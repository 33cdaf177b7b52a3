import { App } from "../../core/App";
import { CtrlConst } from "../../core/module/CtrlConst";
import type { ChatCtrl } from "./ChatCtrl";
import type { ChatModel } from "./ChatModel";

/** What other features ask of the chat. */
export class ChatUtils {
  static get Ctrl(): ChatCtrl {
    return App.ControllerMgr.getCtr(CtrlConst.ChatCtrl);
  }

  static getModel(): ChatModel {
    return ChatUtils.Ctrl.model;
  }

  static getEmojiUrl(picture: string): string {
    return `ui://UILibNew/${picture}`;
  }

  static checkIsInBlacklist(id: string): boolean {
    return ChatUtils.getModel().balcklistData.some(({ roleId }) => roleId === id);
  }
}
