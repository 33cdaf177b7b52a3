import { RankTypeEnum } from "./RankTypeEnum";

const {
  rank_wealth,
  rank_servant,
  rank_friendship,
  rank_business,
  rank_BusyBattle,
  Hunt_COIN_GET,
  LIMIT_STAGE_RANK,
  LIMIT_DIAMONDS_RANK,
  LIMIT_BANQUET_RANK,
  LIMIT_PUPIL_RANK,
  LIMIT_CONFIDANT_EFFECT_RANK,
  LIMIT_GDP_RANK,
  LIMIT_GANG_EXP_RANK,
  MINING_TYPE,
} = RankTypeEnum;

/** The main boards, in the order of their tabs. */
export const mainBoards: readonly number[] = [rank_wealth, rank_servant, rank_friendship, rank_business];

/** What players call a board; some go without a name. */
export const RankTypeNameDict: Readonly<Record<number, string | undefined>> = {
  [rank_wealth]: "實力榜",
  [rank_servant]: "英雄榜",
  [rank_friendship]: "貴族榜",
  [rank_business]: "公會榜",
  [rank_BusyBattle]: "商戰積分榜",
  [MINING_TYPE]: "礦井榜",
};

/** The emblem of a main board. */
export const boardSign = (type: number): string => `ui://Rank/P_paihangbang_small_${type}`;

/** Whether the rows of a board are guilds. */
export const isGuildBoard = (type: number): boolean => type === rank_business || type === LIMIT_GANG_EXP_RANK;

/** What stands over the columns of a board. */
export interface Captions {
  readonly window: string;
  readonly place: string;
  readonly name: string;
  readonly value: string;
  /** The words before the player's own value. */
  readonly own: string;
}

const captions = (value: string, own = `${value}:`, name = "玩家信息"): Captions => ({
  ...{ window: "排行榜", place: "排名", name, value, own },
});

export const RankTitleDesDict: Readonly<Record<number, Captions | undefined>> = {
  [rank_wealth]: captions("賺錢能力"),
  [rank_BusyBattle]: captions("征戰積分", "我的積分:"),
  [Hunt_COIN_GET]: captions("狩獵積分", "我的積分:"),
  [LIMIT_STAGE_RANK]: captions("關卡進度"),
  [LIMIT_DIAMONDS_RANK]: captions("鉆石消耗"),
  [LIMIT_BANQUET_RANK]: captions("積分漲幅"),
  [LIMIT_PUPIL_RANK]: captions("戰力漲幅"),
  [LIMIT_CONFIDANT_EFFECT_RANK]: captions("影響力漲幅"),
  [LIMIT_GDP_RANK]: captions("GDP漲幅"),
  [LIMIT_GANG_EXP_RANK]: captions("經驗漲幅", "經驗漲幅:", "公會信息"),
  [MINING_TYPE]: captions("經驗漲幅"),
};
