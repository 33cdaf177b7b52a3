import { App } from "../../core/App";
import { EuiUtils } from "../../core/eui/EuiUtils";
import { EventMgr } from "../../core/events/EventMgr";
import { ColorUtil } from "../../core/text/ColorUtil";
import { HtmlUtil } from "../../core/text/HtmlUtil";
import { Util } from "../../core/util/Util";
import { BaseSimpleView } from "../../core/view/BaseSimpleView";
import { escapeMarkup, withoutMarkup } from "../../platform/text/markup";
import type { ChatMsgVo } from "../chat/ChatModel";
import { ChatUtils } from "../chat/ChatUtils";
import { ChatChannel, ChatConst, EChatTabType } from "../chat/chatConsts";
import { readEmoji } from "../chat/emojiToken";
import { GuildUtils } from "../guild/GuildUtils";

/** How much of a message there is room for; a Chinese character counts 2. */
const ROOM = 17;
/** Notices longer than `LONG_NOTICE` are cut at `NOTICE_ROOM`. */
const LONG_NOTICE = 10;
const NOTICE_ROOM = 20;
const GAP = 4;
/** The set of emojis whose pictures are twice as large. */
const LARGE_SET = 1;

const { CHANNEL_SYS, CHANNEL_WORLD, CHANNEL_GUILD, CHANNEL_ZHAOSHANG, CHANNEL_CROSS } = ChatChannel;
const { TAB_TYPE_0, TAB_TYPE_1, TAB_TYPE_3 } = EChatTabType;

const marks = {
  [CHANNEL_WORLD]: "world",
  [CHANNEL_GUILD]: "guild",
  [CHANNEL_ZHAOSHANG]: "market",
  [CHANNEL_CROSS]: "cross",
  [CHANNEL_SYS]: "system",
} as const;

/** The tab of the chat in which each channel shows. */
const tabs: Readonly<Record<ChatChannel, EChatTabType>> = {
  [CHANNEL_SYS]: TAB_TYPE_3,
  [CHANNEL_WORLD]: TAB_TYPE_0,
  [CHANNEL_GUILD]: TAB_TYPE_0,
  [CHANNEL_CROSS]: TAB_TYPE_0,
  [CHANNEL_ZHAOSHANG]: TAB_TYPE_1,
};

/** The mark of a tab without messages. */
const silent = {
  [TAB_TYPE_0]: "world",
  [TAB_TYPE_1]: "market",
  [EChatTabType.TAB_TYPE_2]: "world",
  [TAB_TYPE_3]: "system",
} as const;

const cut = (text: string, room: number) => `${Util.getMaxText(text, room)}...`;

/** The part of a message for which the strip has room, as markup. */
export function previewOf({ type, msg }: Pick<ChatMsgVo, "type" | "msg">): string {
  if (type !== ChatConst.CHATTYPE2) {
    const line = msg.replace(/\s+/g, " ");
    return escapeMarkup(Util.checkTextLen(line) > ROOM ? cut(line, ROOM) : line);
  }
  const plain = withoutMarkup(msg);
  const text = Util.checkTextLen(plain) > LONG_NOTICE ? escapeMarkup(cut(plain, NOTICE_ROOM)) : msg;
  return text + HtmlUtil.createUnderline2(HtmlUtil.createColor2("查看詳情", ColorUtil.C_dd6b31_STR));
}

/** Shows the last message of the chat; a tap opens the chat there. In the market, only the market's messages show. */
export class MainChatView extends BaseSimpleView.of("Main/MainChat") {
  private lastMsg = new Map<EChatTabType, ChatMsgVo>();
  private lastMsgVo: ChatMsgVo | null = null;
  private type = TAB_TYPE_3;

  override addEvent(): void {
    EventMgr.addClick(this, this.onOpenChatView, this);
    this.onNotices({
      ADD_CHATMSG: ([, message]) => this.setMsg(message),
      UPDATE_GUILD_INFO: this.onGuild,
      CHAT_UPDATE_REDPOINT: (isOn) => EuiUtils.showRedPoint(this, isOn),
    });
    // Drawn once for many: old messages come all at once.
    this.drawnOn("ADD_CHATMSG", "UPDATE_GUILD_INFO");
  }

  override initData(): void {
    // Shows what was said before the strip was there.
    const earlier = ChatUtils.Model.getMsgsByChannel(CHANNEL_WORLD).at(-1);
    if (!this.lastMsg.has(TAB_TYPE_0) && earlier) this.setMsg(earlier);
  }

  /** Chooses anew what shows, after the strip has come to another place. */
  updateData(): void {
    const isNotice = this.lastMsgVo?.channel === CHANNEL_SYS;
    this.type = isMarketOpen() ? TAB_TYPE_1 : isNotice ? TAB_TYPE_3 : TAB_TYPE_0;
    this.draw();
  }

  private setMsg(message: ChatMsgVo): void {
    const tab = tabs[message.channel];
    if (tab === undefined) return;
    this.lastMsg.set(tab, message);
    const isMarket = tab === TAB_TYPE_1;
    this.lastMsgVo = isMarket && !isMarketOpen() ? null : message;
    if (isMarket !== isMarketOpen()) return;
    this.type = tab;
    if (!isMarket) ChatUtils.Model.tab_data_type = tab;
  }

  /** A player who has left the guild no longer sees what was said there. */
  private onGuild(): void {
    if (this.lastMsg.get(TAB_TYPE_0)?.channel !== CHANNEL_GUILD || GuildUtils.Model.myGuildId) return;
    this.lastMsg.delete(TAB_TYPE_0);
    this.lastMsgVo = null;
    this.initData();
  }

  draw(): void {
    const message = this.lastMsg.get(this.type);
    const { chatName, chatMsg, faceItem } = this.parts;
    this.pages.c_channel.selectedPage = message ? marks[message.channel] : silent[this.type];
    const emoji = message?.type === ChatConst.CHATTYPE1 ? readEmoji(message.msg) : null;
    this.pages.c_emoji.selectedPage = emoji ? "emoji" : "text";
    chatName.text = message?.sender ? `${message.sender}:` : "";
    const end = chatName.x + (message?.sender ? chatName.width + GAP : 0);
    chatMsg.text = message && !emoji ? previewOf(message) : "";
    chatMsg.x = faceItem.x = end;
    if (!emoji) return;
    faceItem.icon = ChatUtils.getEmojiUrl(emoji.picture);
    faceItem.scaleX = faceItem.scaleY = emoji.set === LARGE_SET ? 0.5 : 1;
  }

  private onOpenChatView(): void {
    App.ViewMgr.openPanel("ChatMainView", [this.lastMsg.get(this.type)]);
  }
}

const isMarketOpen = () => App.ViewMgr.isShow("MarketMainView");
