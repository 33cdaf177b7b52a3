import { RankTypeEnum } from "../ranks/RankTypeEnum";

const { FAMOUS_TYPE1, FAMOUS_TYPE2, FAMOUS_TYPE3, FAMOUS_TYPE4, FAMOUS_TYPE5 } = RankTypeEnum;

/** The famous boards, one for each type of project. */
export const MarketRankConst = {
  /** The names of the boards, from the first one on. */
  marketRankNameArr: ["仕途榜", "农事榜", "匠造榜", "行商榜", "军事榜"],
  /** `CMerchants.type` by board. */
  idDict: {
    [FAMOUS_TYPE1]: 1,
    [FAMOUS_TYPE2]: 2,
    [FAMOUS_TYPE3]: 3,
    [FAMOUS_TYPE4]: 4,
    [FAMOUS_TYPE5]: 5,
  } as Readonly<Record<number, number>>,
} as const;
