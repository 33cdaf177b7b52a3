export const GuildConst = {
  /**
   * Modes of panels: for players who look for a guild, and for members. In `GuildManagerView`: for the player, and for
   * another member.
   */
  TYPE_1: 0,
  TYPE_2: 1,
  maxShenqingNum: 50,
  maxFuhuizhang: 1,
  maxJingying: 3,
  CHANGENAMECOST: 500,
  /** The most energy for the side business. */
  MAXSPIRIT: 60,
  /** Places with badges of their own: the assembly hall, applications, notices, construction, the side business. */
  REDMODUEL_1: 1,
  REDMODUEL_2: 2,
  REDMODUEL_3: 3,
  REDMODUEL_4: 4,
  REDMODUEL_5: 5,
} as const;

export enum EGuildApprovalType {
  GUILD_AGREE = 1,
  GUILD_REFUSE,
  GUILD_ONEKEY_AGREE,
  GUILD_ONEKEY_REFUSE,
}

export enum EGuildAppointment {
  /** The president. */
  HUIZHANG = 1,
  FUHUIZHANG,
  JINGYING,
  CHENGYUAN,
}

/** The columns of `CPartypower`. */
export enum EGuildPowerType {
  REVIEW = "review",
  APPOINT = "appoint",
  KICK = "kick",
  REVISEINFO = "reviseInfo",
}

/** The rows of `CPartyBuild`. */
export enum EGuildBuild {
  LOW_BUILD = 1,
  MIDDLE_BUILD,
  HIGH_BUILD,
  ITEM_BUILD,
}
