export enum ChatChannel {
  /** What the game itself tells. */
  CHANNEL_SYS = -1,
  CHANNEL_WORLD,
  CHANNEL_GUILD,
  /** The market. */
  CHANNEL_ZHAOSHANG,
  CHANNEL_CROSS,
}

/** The tabs of the chat window. */
export enum EChatTabType {
  /** All channels; the chat opens on the world's. */
  TAB_TYPE_0,
  /** The market's channel alone. */
  TAB_TYPE_1,
  TAB_TYPE_2,
  /** All channels; the chat opens on the system's. */
  TAB_TYPE_3,
}

export enum ChatConst {
  CHATTYPE0,
  /** A single emoji. */
  CHATTYPE1,
  /** A notice of the game. */
  CHATTYPE2,
  maxMsgLen = 100,
}
