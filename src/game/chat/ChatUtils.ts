import { CtrlConst } from "../../core/module/CtrlConst";
import { featureFace } from "../../core/module/featureFace";

/** What other features ask of the chat. */
export class ChatUtils extends featureFace(CtrlConst.ChatCtrl) {
  static readonly getModel = () => ChatUtils.Model;

  static getEmojiUrl(picture: string): string {
    return `ui://UILibNew/${picture}`;
  }

  static checkIsInBlacklist(id: string): boolean {
    return ChatUtils.Model.balcklistData.some(({ roleId }) => roleId === id);
  }
}
