import { BagConsts } from "../../src/ui/items/BagConsts";

/** What a player gains and spends, with its keys in messages. */
export const attributes = {
  level: 1,
  moneySpeed: 2,
  mansionId: 3,
  silver: BagConsts.Sliver_Coin,
  gold: BagConsts.Gold_Coin,
  knowledge: BagConsts.Know_Coin,
  reputation: BagConsts.SHENGWANG,
} as const;

export type Attributes = Record<keyof typeof attributes, number>;
