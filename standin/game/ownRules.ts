// What this server adds to the tables and understands of them, for `tools/tables/`, which looks for what can't be had,
// reached or finished.
import { productCoins, ShopCoinType } from "../../src/game/shops/ShopConsts";
import { BagConsts } from "../../src/ui/items/BagConsts";
import { EsystemType } from "../../src/ui/open/EsystemType";
import { adornments } from "./adornments";
import { deeds } from "./deeds";
import { measures } from "./goals";
import { beginners } from "./Heroes";
import { finds } from "./Mine";
import { SEAL } from "./proclamations";
import { races } from "./Races";
import { TAX_DEED } from "./TaxOffice";
import { conditions } from "./unlocks";

const { Sliver_Coin, Gold_Coin, Know_Coin, SHENGWANG } = BagConsts;
const { shang_zhan, yan_hui } = ShopCoinType;
const [GOLD_DUST, WAR_LETTER, INSPIRATION, PURSE] = [10007, 3002, 3013, 10001];

/** Items that this server's rules give beside those of the tables, by the feature where they're had. */
const gives: { readonly [System in EsystemType]?: readonly number[] } = {
  [EsystemType.Pass_Open]: [Sliver_Coin, Know_Coin, SHENGWANG, INSPIRATION, BagConsts.building_paper, PURSE],
  [EsystemType.BosomFriend]: [BagConsts.favor],
  [EsystemType.Feast]: [yan_hui],
  [EsystemType.TRAVEL]: [Sliver_Coin, Know_Coin, SHENGWANG, BagConsts.TILIDAN],
  [EsystemType.BusinessWar]: [Sliver_Coin, SHENGWANG, shang_zhan, WAR_LETTER, GOLD_DUST, TAX_DEED],
  [EsystemType.Rank]: [Gold_Coin],
  [EsystemType.Senate]: [BagConsts.SENATE_MONEY],
  // The best of the market's weekly boards get seats in the senate, and the seal.
  [EsystemType.MARKET]: [SEAL],
  [EsystemType.PUPIL]: [4001, 4002, 4003, 4004, 4005],
  [EsystemType.WeaveRoom]: [BagConsts.Satin],
  [EsystemType.Recharge]: [BagConsts.vip_exp],
  [EsystemType.Order_1]: [Sliver_Coin, ...productCoins],
  [EsystemType.DigMine]: finds.map(([, itemId]) => itemId),
};

const numbers = (ids: readonly (string | number)[]): ReadonlySet<number> => new Set(ids.map(Number));

export const ownRules = {
  gives,
  /** Heroes who are there from the beginning. */
  get heroes() {
    return numbers(beginners());
  },
  /** `CAdorning`, beside the faces of people and the titles of senators. */
  adornments: numbers(adornments.map(({ id }) => id)),
  /** `CTaskCondition` */
  goals: numbers([...Object.keys(measures), ...Object.values(deeds)]),
  /** Kinds of `CSystemOpen.condition`. */
  unlocks: numbers(Object.keys(conditions)),
  /** `CSenateAchievement.type` */
  senates: numbers([1]),
  /** `CActivity` */
  races: numbers(races.map(({ id }) => id)),
};

export type OwnRules = typeof ownRules;
