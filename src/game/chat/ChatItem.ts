import { App } from "../../core/App";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { BaseItemView } from "../../core/view/BaseItemView";
import { RoleUtils } from "../../net/role/RoleUtils";
import { escapeMarkup } from "../../platform/text/markup";
import { textWidth } from "../../platform/text/metrics";
import type { TouchEvent } from "../../platform/touch/TouchInput";
import { faceOf } from "../../ui/players/showPlayer";
import type { ChatMsgVo } from "./ChatModel";
import { ChatUtils } from "./ChatUtils";
import { readEmoji } from "./emojiToken";

const CARD_WIDTH = 540;
/** Space beside a text. In the bubbles of others, it holds the bubble's mark. */
const margins = { mine: 10, other: 40 };
const names = { mine: "#a8e58c", other: "#ffe3a0" };
/** From the edges of a bubble to its text or emoji. */
const pad = { tail: 38, far: 42, top: 16, bottom: 22 };
const FACE = { width: 112, height: 106 };
const LEAST_WIDTH = 48;
const HEAD_HEIGHT = 92;
const GAP = 6;
const PLAIN_BUBBLE = "ui://UILibNew/bubble_301";

/** A player's words or emoji: the own ones at the right, all others at the left. */
export class ChatItem extends BaseItemView.of("Chat/chatLeftItem") {
  private msg: ChatMsgVo;

  override addEvent(): void {
    this.onTaps({ headLoad: this.onShowHeadInfo });
  }

  setMsg(message: ChatMsgVo): void {
    this.msg = message;
    this.showSender();
    const emoji = readEmoji(message.msg);
    this.pages.c_emoji.selectedPage = emoji ? "emoji" : "text";
    if (emoji) {
      this.parts.faceItem.url = ChatUtils.getEmojiUrl(emoji.picture);
      this.fitBubble(FACE.width, FACE.height);
    } else this.showText();
  }

  private get side(): "mine" | "other" {
    return this.msg.fromMe ? "mine" : "other";
  }

  private showSender(): void {
    const { msg, parts, side } = this;
    const { headLoad, txtName, loadBg } = parts;
    const { sender, senderInfo } = msg;
    const name = HtmlUtil.createColor2(escapeMarkup(sender), names[side]);
    const level = `Lv${senderInfo?.roleLevel ?? 1}`;
    txtName.text = msg.fromMe ? `${level}  ${name}` : `${name}  ${level}`;
    const { head = "", frame = 0 } = senderInfo ? faceOf(senderInfo) : {};
    headLoad.setItemData(head, "");
    headLoad.setHeadBox(frame);
    headLoad.isShowName(false);
    const bubble = RoleUtils.getChatBg(senderInfo?.chatBubble ?? 0) || PLAIN_BUBBLE;
    loadBg.url = msg.fromMe ? `${bubble}Mine` : bubble;
  }

  /** Makes the bubble as wide as the text, up to the width of the drawing. */
  private showText(): void {
    const { txtMsg } = this.parts;
    const { fontSize: size, bold, italic, designWidth } = txtMsg;
    const margin = margins[this.side];
    const width = textWidth(escapeMarkup(this.msg.msg), { size, bold, italic });
    const right = txtMsg.x + txtMsg.width;
    txtMsg.width = (designWidth + margin < width ? designWidth : width) + margin;
    txtMsg.text = this.msg.msg;
    if (this.msg.fromMe) txtMsg.x = right - txtMsg.width;
    // The player's own text begins at the left edge of its field, so his bubble is as wide as the field.
    this.fitBubble(this.msg.fromMe ? txtMsg.width : txtMsg.textWidth, txtMsg.height);
  }

  private fitBubble(width: number, height: number): void {
    const { loadBg } = this.parts;
    const right = loadBg.x + loadBg.width;
    loadBg.width = pad.tail + Math.max(width, LEAST_WIDTH) + pad.far;
    loadBg.height = pad.top + height + pad.bottom;
    if (this.msg.fromMe) loadBg.x = right - loadBg.width;
    this.height = Math.max(HEAD_HEIGHT, loadBg.y + loadBg.height) + GAP;
  }

  private onShowHeadInfo({ stageY }: TouchEvent): void {
    const { senderInfo, playerId } = this.msg;
    if (!senderInfo) return;
    const place = { x: (App.stage.width - CARD_WIDTH) / 2, y: stageY };
    const canReport = !ChatUtils.checkIsInBlacklist(playerId);
    App.RoleHeadInfo.openRoleHead(senderInfo, place, canReport, this.parts.headLoad);
  }
}
