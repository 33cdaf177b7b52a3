import { App } from "../../core/App";
import { slideIn } from "../../core/eui/slideIn";
import { EventMgr } from "../../core/events/EventMgr";
import { CTextId } from "../../core/text/CTextId";
import { Util } from "../../core/util/Util";
import { BaseView } from "../../core/view/BaseView";
import type { KitPart } from "../../platform/kit/KitObject";
import { NEXT_TAP_MS, root } from "../../platform/kit/Root";
import { callLater } from "../../platform/time/later";
import { EsystemType } from "../../ui/open/EsystemType";
import { GuildUtils } from "../guild/GuildUtils";
import { ChatItem } from "./ChatItem";
import type { ChatMsgVo } from "./ChatModel";
import { ChatUtils } from "./ChatUtils";
import { ChatChannel, ChatConst, EChatTabType } from "./chatConsts";
import { EmojiSelectUI } from "./EmojiSelectUI";
import { NoticeItem } from "./NoticeItem";

const { CHANNEL_SYS, CHANNEL_WORLD, CHANNEL_GUILD, CHANNEL_ZHAOSHANG, CHANNEL_CROSS } = ChatChannel;

/** Room below the chat, so that the bar at the foot of the screen stays visible. */
const BELOW = 110;
/** How far below its place a new message begins to rise. */
const RISES = 24;

type Tab = "world" | "guild" | "cross" | "system";

const channels: Readonly<Record<Tab, ChatChannel>> = {
  world: CHANNEL_WORLD,
  guild: CHANNEL_GUILD,
  cross: CHANNEL_CROSS,
  system: CHANNEL_SYS,
};
const tabOf: Readonly<Record<ChatChannel, Tab>> = {
  [CHANNEL_WORLD]: "world",
  [CHANNEL_GUILD]: "guild",
  [CHANNEL_CROSS]: "cross",
  [CHANNEL_SYS]: "system",
  [CHANNEL_ZHAOSHANG]: "world",
};
/** Why a tab can't be chosen. */
const refusals: Partial<Record<Tab, () => string>> = {
  guild: () => (GuildUtils.Model.myGuildId ? "" : "未加入公會"),
  cross: () => "跨服未開啟",
};
/** Title and place of the first tab: alone in the market, or beside the others. */
const layouts = { market: { title: "集市", x: 10 }, all: { title: "世界", x: 173 } };

/** The chat: what players write and the game tells, by channel. In the market, only the market's channel shows. */
export class ChatMainView extends BaseView.of("Chat/ChatMainView") {
  /** The chat opens on the channel of this message. */
  override extraParams: [message?: ChatMsgVo];
  protected override readonly roomBelow = BELOW;
  private isMarket: boolean;
  private oldTab: Tab;
  private faces: EmojiSelectUI | null;

  override initSkin(): void {
    this.layer = "LAYER_VIEW";
    this.default_show_hide_animation = false;
    this.faces = null;
    this.parts.chatList.setItemPicker(this.itemFor, this);
  }

  override addEvent(): void {
    this.onTaps({ btn_close: this.hide, btn_face: this.openEmojiView, btn_send: () => this.sendText() });
    this.onPages({ c_channel: this.onChannelTabChange });
    this.onNotices({
      ADD_CHATMSG: this.onMessage,
      ENTER_SENDMSG: this.sendText,
      UPDATE_GUILD_INFO: this.onGuild,
    });
    EventMgr.addEvent(this.parts.txt_input, "input", this.onChanged, this);
    EventMgr.addEvent(this.parts.txt_input, "enter", this.sendText, this);
    EventMgr.addEvent(this.parts.chatList, "scroll", this.onScroll, this);
  }

  override initData(): void {
    const [message] = this.extraParams;
    this.isMarket = ChatUtils.Model.tab_data_type === EChatTabType.TAB_TYPE_1;
    const { tab0, tab1, tab2, tab3 } = this.parts;
    const { title, x } = layouts[this.isMarket ? "market" : "all"];
    tab0.title = title;
    tab0.x = x;
    tab1.visible = tab2.visible = tab3.visible = !this.isMarket;
    this.oldTab = "world";
    this.showTab(this.isMarket ? "world" : message ? tabOf[message.channel] : "system");
  }

  override onResize(): void {
    super.onResize();
    this.y = root.height - this.height - BELOW;
    // The emojis would stay where their button was.
    if (this.faces) root.popups.close(this.faces);
  }

  /** For the guide: the head beside the newest message. */
  getFirstHeadBtn(): KitPart | null {
    const { chatList } = this.parts;
    const row = chatList.rowAt(chatList.count - 1);
    return row instanceof ChatItem ? row.parts.headLoad : null;
  }

  // --- what is said ---

  private get tab(): Tab {
    return this.pages.c_channel.selectedPage;
  }

  private get messages(): readonly ChatMsgVo[] {
    return ChatUtils.Model.getMsgsByChannel(ChatUtils.Model.currentChannel);
  }

  private showTab(tab: Tab): void {
    const { c_channel } = this.pages;
    if (c_channel.selectedPage === tab) this.onChannelTabChange();
    else c_channel.selectedPage = tab;
  }

  private onChannelTabChange(): void {
    const { tab, parts } = this;
    const refusal = refusals[tab]?.();
    if (refusal) {
      App.TipsMgr.ErrorInfo(refusal);
      this.showTab(this.oldTab);
      return;
    }
    this.oldTab = tab;
    ChatUtils.Model.currentChannel = this.isMarket ? CHANNEL_ZHAOSHANG : channels[tab];
    const canWrite = tab !== "system";
    parts.txt_input.text = canWrite ? "" : "該頻道下無法發言";
    parts.txt_input.touchable = parts.btn_face.touchable = parts.btn_send.touchable = canWrite;
    this.showMessages();
  }

  /** A player who has left his guild leaves its channel, too. */
  private onGuild(): void {
    if (refusals[this.tab]?.()) this.showTab("world");
  }

  private showMessages(): void {
    const { chatList } = this.parts;
    chatList.show(this.messages, (row, message) => {
      if (row instanceof ChatItem || row instanceof NoticeItem) row.setMsg(message);
    });
    this.pages.c_state.selectedPage = chatList.count ? "said" : "silent";
    chatList.scrollPane.scrollToEnd();
  }

  /** Draws only once for many messages: after the connection was lost, old ones come by the dozen. */
  private onMessage([, { channel }]: readonly [isFirst: boolean, message: ChatMsgVo]): void {
    if (channel === ChatUtils.Model.currentChannel) callLater(this.showNewest, this);
  }

  private showNewest(): void {
    if (!this.isShowing) return;
    this.showMessages();
    const { chatList } = this.parts;
    const row = chatList.rowAt(chatList.count - 1);
    if (row) slideIn([row], 0, RISES);
  }

  private itemFor(index: number): string {
    const message = this.messages[index];
    if (message?.type === ChatConst.CHATTYPE2) return "ui://Chat/noticeItem";
    return message?.fromMe ? "ui://Chat/chatRightItem" : "ui://Chat/chatLeftItem";
  }

  private onScroll(): void {
    this.sendNotification("UPDATE_GUIDE_POS_ROLL");
  }

  // --- saying something ---

  private sendText(): void {
    const { txt_input, btn_send } = this.parts;
    if (this.tab === "system" || !App.SysOpenMgr.checkIsOpen(EsystemType.CHAT_WORLD, true).val) return;
    const text = txt_input.text.trim();
    if (!text) App.TipsMgr.ErrorInfo("無法發送空消息");
    else if (Util.checkTextLen(text) > txt_input.maxLength) this.tellTooLong();
    else if (ChatUtils.Ctrl.sendMsg(text)) {
      txt_input.text = "";
      root.deafen(btn_send, NEXT_TAP_MS);
    }
  }

  private onChanged(): void {
    const { txt_input } = this.parts;
    const { text, cursor, maxLength } = txt_input;
    if (Util.checkTextLen(text) <= maxLength) return;
    this.tellTooLong();
    const behind = text.slice(cursor);
    const room = maxLength - Util.checkTextLen(behind);
    txt_input.text = Util.getMaxText(text.slice(0, cursor), room) + behind;
  }

  private tellTooLong(): void {
    App.TipsMgr.ErrorInfo(App.LangMgr.format(CTextId.cId_403011));
  }

  private openEmojiView(): void {
    this.faces ??= EmojiSelectUI.make();
    const { faces } = this;
    if (root.popups.wasOpen(faces)) return;
    faces.clickEmojiHandler = (token) => {
      ChatUtils.Ctrl.sendMsg(token);
      root.popups.close(faces);
      // The second half of a double tap would press what lay beneath.
      root.deafen(this, NEXT_TAP_MS);
    };
    root.popups.show(faces, this.parts.btn_face, "above");
    faces.x = 0;
  }
}
