import { BaseModel } from "../../core/module/BaseModel";
import type { proto } from "../../net/proto";
import { getOrMake } from "../../platform/util/getOrMake";
import { ChatChannel, ChatConst, EChatTabType } from "./chatConsts";

export interface ChatMsgVo {
  readonly channel: ChatChannel;
  readonly type: ChatConst;
  /** The text as the player wrote it; notices have markup in it. */
  readonly msg: string;
  /** Both are empty for notices without a sender. */
  readonly playerId: string;
  readonly sender: string;
  readonly senderInfo?: proto.SimpleRoleData | null;
  readonly fromMe: boolean;
  readonly robot?: number;
  /** For notices only: the row of `CChatNotice`, and what fills its text. */
  readonly baseId?: number;
  readonly text_list?: readonly string[];
  /** The player and the thing that a notice tells of. */
  readonly otherSimp?: proto.SimpleRoleData | null;
  readonly otherVal?: number;
}

export class ChatModel extends BaseModel {
  /** By channel, the oldest first. */
  readonly messages = new Map<ChatChannel, ChatMsgVo[]>();
  currentChannel = ChatChannel.CHANNEL_WORLD;
  balcklistData: proto.SimpleRoleData[] = [];
  /** With `TAB_TYPE_1`, the chat window only shows the market's channel. */
  tab_data_type = EChatTabType.TAB_TYPE_0;

  getMsgsByChannel(channel: ChatChannel): ChatMsgVo[] {
    return getOrMake(this.messages, channel, () => []);
  }

  add(message: ChatMsgVo): void {
    const list = this.getMsgsByChannel(message.channel);
    list.push(message);
    if (list.length > ChatConst.maxMsgLen) list.splice(0, list.length - ChatConst.maxMsgLen);
  }

  /** Removes what players have written; notices stay. */
  forgetPlayers(channel: ChatChannel): void {
    const notices = this.getMsgsByChannel(channel).filter(({ type }) => type === ChatConst.CHATTYPE2);
    this.messages.set(channel, notices);
  }
}
