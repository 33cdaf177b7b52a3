import type { proto } from "../../src/net/proto";
import { sum } from "../../src/platform/util/sum";
import type { Fields } from "./messages";

/** A finished building with room for workers, and what they gain there. */
export interface Shop {
  readonly places: number;
  readonly own: number;
  /** What the buildings around it add to that. */
  readonly help: number;
}

/** What else adds to the income of all shops of a type. */
export interface Additions {
  readonly mansionAddition: number;
  readonly bankAddition: number;
  readonly confidantAddition: number;
  readonly gangAddition: number;
  readonly hospitalAddition: number;
}

/** All that the income of a kind of buildings is made of. */
export interface Basis {
  readonly baseId: number;
  /** What one worker earns. */
  readonly base: number;
  readonly workers: number;
  /** When the profit was last paid, in seconds. */
  readonly lastProfit: number;
  readonly shops: readonly Shop[];
  readonly guestList: { baseId: number; moneyAddition: number }[];
  readonly additions: Additions;
}

const UNITY = 10_000;

/** The record that all buildings of a kind share. */
export function recordOf(basis: Basis): Fields<proto.BuildingDataPB> {
  const { baseId, base, workers, lastProfit, shops, guestList } = basis;
  const { own: upgradeAddition, help: buffHaloAddition } = gainOfWorkers(shops, workers);
  const additions = { upgradeAddition, ...basis.additions, buffHaloAddition };
  const otherAddition = sum(Object.values(additions));
  const guyBase = base * workers;
  const guyMoneySpeed = Math.floor((guyBase * otherAddition) / UNITY);
  const heroAddition = sum(guestList.map(({ moneyAddition }) => moneyAddition));
  // Rounded up, so that a hero is of some use even in the first small shop.
  const guestAddition = Math.ceil((guyMoneySpeed * heroAddition) / UNITY);
  return {
    baseId,
    guyNum: workers,
    maxGuyNum: sum(shops.map(({ places }) => places)),
    moneySpeed: guyMoneySpeed + guestAddition,
    guyMoneySpeed,
    otherAddition,
    guestAddition,
    guestList,
    buildingProfit: { baseId, lastProfitTime: lastProfit },
    detail: { guyBase, ...additions },
  };
}

/** What shops, and what stands beside them, add to the work of all on average. Workers fill the best shops first. */
function gainOfWorkers(shops: readonly Shop[], workers: number): Pick<Shop, "own" | "help"> {
  const all = Math.max(1, workers);
  let idle = all;
  let [gained, helped] = [0, 0];
  for (const { places, own, help } of shops.toSorted((a, b) => b.own + b.help - a.own - a.help)) {
    const count = Math.min(idle, places);
    gained += (own + help) * count;
    helped += help * count;
    idle -= count;
  }
  const help = Math.round(helped / all);
  return { own: Math.round(gained / all) - help, help };
}
