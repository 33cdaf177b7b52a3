// What this server adds to the tables and understands of them, for `tools/tables/`, which looks for what can't be had,
// reached or finished.
import { EsystemType } from "../../src/ui/open/EsystemType";
import { adornments } from "./adornments";
import { deeds } from "./deeds";
import { measures } from "./goals";
import { beginners } from "./Heroes";
import { races } from "./Races";
import { TAX_DEED } from "./TaxOffice";
import { conditions } from "./unlocks";

const [SILVER, GOLD, KNOWLEDGE, BONDS, REPUTATION] = [1001, 1002, 1003, 1005, 1007];
const [WAR_COIN, FEAST_COIN, SENATE_COIN, BLACK_STONE, GOLD_DUST] = [1017, 1019, 1025, 1034, 10007];
const [GUEST_EXPERIENCE, STAMINA, SATIN, WAR_LETTER, INSPIRATION, SEAL] = [
  1033, 2012, 2017, 3002, 3013, 102001,
];
const [PLAN, PURSE] = [30001, 10001];

/** Items that this server's rules give beside those of the tables, by the feature where they're had. */
const gives: { readonly [System in EsystemType]?: readonly number[] } = {
  [EsystemType.Pass_Open]: [SILVER, KNOWLEDGE, REPUTATION, INSPIRATION, PLAN, PURSE],
  [EsystemType.BosomFriend]: [BONDS],
  [EsystemType.Feast]: [FEAST_COIN],
  [EsystemType.TRAVEL]: [SILVER, KNOWLEDGE, REPUTATION, STAMINA],
  [EsystemType.BusinessWar]: [SILVER, REPUTATION, WAR_COIN, WAR_LETTER, GOLD_DUST, TAX_DEED],
  [EsystemType.Rank]: [GOLD],
  [EsystemType.Senate]: [SENATE_COIN],
  // The best of the market's weekly boards get seats in the senate, and the seal.
  [EsystemType.MARKET]: [SEAL],
  [EsystemType.PUPIL]: [4001, 4002, 4003, 4004, 4005],
  [EsystemType.WeaveRoom]: [SATIN],
  [EsystemType.Recharge]: [GUEST_EXPERIENCE],
  [EsystemType.Order_1]: [SILVER, 5007, 5010, 5011, 5012, 5013, 5014],
  [EsystemType.DigMine]: [BLACK_STONE, SILVER, GOLD, 2008, 2009, 3115, 3116, 3117],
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
