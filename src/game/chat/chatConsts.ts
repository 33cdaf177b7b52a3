export enum ChatChannel {
  /** What the game itself tells. */
  CHANNEL_SYS = -1,
  CHANNEL_WORLD,
  CHANNEL_GUILD,
  /** The market. */
  CHANNEL_ZHAOSHANG,
  CHANNEL_CROSS,
}

/** Groups of channels: the strip on the main screen shows the last message of one of them. */
export enum EChatTabType {
  /** What players say to the world, to their guild and to other servers. */
  TAB_TYPE_0,
  /** What is said in the market. */
  TAB_TYPE_1,
  TAB_TYPE_2,
  /** What the game itself tells. */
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
