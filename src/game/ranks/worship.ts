import { App } from "../../core/App";
import type { proto } from "../../net/proto";
import type { RankData } from "./RankModel";
import { RankTypeEnum } from "./RankTypeEnum";

/** What respect paid on one board has brought. */
export interface Worship {
  readonly type: number;
  readonly gold: number;
  readonly addGold: number;
  /** The player or the guild to whom it was paid. */
  readonly info: RankData;
}

/** The item that players get for paying respect on the boards of the market. */
const marketRewards: Readonly<Record<number, number | undefined>> = {
  [RankTypeEnum.FAMOUS_TYPE1]: 1011,
  [RankTypeEnum.FAMOUS_TYPE2]: 1015,
  [RankTypeEnum.FAMOUS_TYPE3]: 1014,
  [RankTypeEnum.FAMOUS_TYPE4]: 1013,
  [RankTypeEnum.FAMOUS_TYPE5]: 1012,
};

/** The server's lists run in parallel. */
const resultsOf = ({ type, goldReward, goldRewardPlus, worshipObj }: proto.SCWorship): Worship[] =>
  worshipObj
    .map((info, i) => ({
      ...{ type: type[i] ?? 0, gold: goldReward[i] ?? 0, addGold: goldRewardPlus[i] ?? 0, info },
    }))
    .sort((a, b) => a.type - b.type);

export function showWorship(answer: proto.SCWorship): void {
  const results = resultsOf(answer);
  const [first, second] = results;
  if (!first) return;
  const item = marketRewards[first.type];
  if (first.type === RankTypeEnum.rank_business && !second)
    App.ViewMgr.bringPanel("RankGangWorshipPanel", [first]);
  else if (item) App.TipsMgr.ResGetTips(App.LayerMgr.tipUILayer, item, first.gold);
  else App.ViewMgr.bringPanel("RankWorshipPanel", [results]);
}
