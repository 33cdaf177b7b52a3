import { App } from "../../core/App";
import { Log } from "../../core/Log";
import { BaseController } from "../../core/module/BaseController";
import type { Messages } from "../../core/module/messages";
import { CAdorning, CChatNotice } from "../../data/tables";
import type { proto } from "../../net/proto";
import { send } from "../../net/send";
import { escapeMarkup } from "../../platform/text/markup";
import { GuildUtils } from "../guild/GuildUtils";
import { ChatModel, type ChatMsgVo } from "./ChatModel";
import { ChatChannel, ChatConst } from "./chatConsts";
import { isEmojiToken } from "./emojiToken";

declare module "../../core/notice/AppConst" {
  interface NoticeBodies {
    /** `isFirst` marks the first message since the client started. */
    ADD_CHATMSG: readonly [isFirst: boolean, message: ChatMsgVo];
    CHAT_UPDATE_REDPOINT: boolean;
  }
}

const YES = 1;
/** `CChatNotice.type` of notices about a new title or frame. */
const ADORNING = 10;

/** What players and the game say, on all channels. */
export class ChatCtrl extends BaseController {
  override readonly model = new ChatModel();
  private isFirst = true;
  /** The channels whose old messages have come since the last login. */
  private readonly told = new Set<ChatChannel>();

  override readonly messages: Messages = {
    SCChat: ({ channl, chatStruct }) => {
      if (chatStruct) this.addMsg(messageOf(channl, chatStruct));
    },
    SCChatOldMsg: ({ channel, chatList }) => {
      if (!this.told.has(channel)) this.model.forgetPlayers(channel);
      this.told.add(channel);
      for (const struct of chatList) this.addMsg(messageOf(channel, struct));
    },
    SCSysMessage: ({ simRoleData, channel, baseId, text_list }) =>
      this.addMsg({
        ...from(simRoleData),
        channel,
        baseId,
        text_list,
        type: ChatConst.CHATTYPE2,
        msg: textOf(CChatNotice.take(baseId), text_list),
      }),
    SCnoticeInfo: (notice) => this.tell(notice),
    SCnoticeInfo2popUp: ({ text, messageWeight }) => App.MarqueeMgr.addNotice(text, messageWeight),

    SCBlackList: {
      done: ({ simpleRoleData }) => {
        this.model.balcklistData = simpleRoleData;
      },
      tells: "UPDATE_BLACKLIST",
    },
    SCAddBlack: ({ simpleRoleData: added }) => {
      const list = this.model.balcklistData;
      if (added && !list.some(({ roleId }) => roleId === added.roleId)) list.push(added);
    },
    SCDelBlack: {
      done: ({ roleId }) => {
        this.model.balcklistData = this.model.balcklistData.filter((one) => one.roleId !== roleId);
      },
      tells: "UPDATE_BLACKLIST",
    },
  };

  protected override regNotification(): void {
    this.onNotices({ UPDATE_GUILD_INFO: this.onGuild });
  }

  protected override onLogin(): void {
    this.told.clear();
    send("CSBlackList", {});
  }

  /** A player who has left his guild doesn't see its messages any more. */
  private onGuild(): void {
    if (!GuildUtils.Model.myGuildId) this.model.forgetPlayers(ChatChannel.CHANNEL_GUILD);
  }

  /** Sends a message, which shows once the server sends it back. False if it is empty or there is no connection. */
  sendMsg(text: string, channel = this.model.currentChannel): boolean {
    const msg = text.trim();
    return msg !== "" && send("CSChat", { msg, channl: channel });
  }

  addMsg(message: ChatMsgVo): void {
    this.model.add(message);
    const { isFirst } = this;
    this.isFirst = false;
    this.sendNotification("ADD_CHATMSG", [isFirst, message]);
  }

  /** Notices stand on the game's channel and on the world's; some run above all screens, too. */
  private tell({ noticeId, textList, keValue, simpleRoleData }: proto.SCnoticeInfo): void {
    const row = CChatNotice.take(noticeId);
    if (!row) {
      Log.log(`该系统消息在系统公告配置里找不到!noticeId=${noticeId}`);
      return;
    }
    const adorning = row.type === ADORNING && CAdorning.take(keValue)?.adorning_name;
    const texts = adorning ? [adorning, ...textList.slice(1)] : textList;
    const msg = textOf(row, texts);
    const notice = {
      type: ChatConst.CHATTYPE2,
      msg,
      playerId: "",
      sender: "",
      fromMe: true,
      baseId: noticeId,
      text_list: texts,
      otherSimp: simpleRoleData,
      otherVal: Number(keValue),
    };
    this.addMsg({ ...notice, channel: ChatChannel.CHANNEL_SYS });
    this.addMsg({ ...notice, channel: ChatChannel.CHANNEL_WORLD });
    if (row.push === YES) App.MarqueeMgr.addNotice(msg, row.weight);
  }
}

/** Players' names among the texts are escaped, so that they aren't read as markup. */
const textOf = (row: Readonly<CChatNotice> | null, texts: readonly string[]) =>
  App.LangMgr.formatStr(row?.notice ?? "", texts.map(escapeMarkup));

function messageOf(channel: ChatChannel, { simpleRoleData, msg, robot }: proto.ChatStruct): ChatMsgVo {
  const writer = from(simpleRoleData);
  return {
    ...writer,
    channel,
    msg,
    type: isEmojiToken(msg) ? ChatConst.CHATTYPE1 : ChatConst.CHATTYPE0,
    fromMe: writer.fromMe && robot !== YES,
    robot,
  };
}

const from = (player: proto.SimpleRoleData | null | undefined) => ({
  senderInfo: player,
  playerId: player?.roleId ?? "",
  sender: player?.name ?? "",
  fromMe: player?.roleId === App.roleData.id,
});
