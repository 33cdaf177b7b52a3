import type { proto } from "../../src/net/proto";
import { sum } from "../../src/platform/util/sum";
import type { Fields } from "./messages";

/** A finished building with room for workers, and what they gain there. */
export interface Shop {
  readonly places: number;
  readonly own: number;
  /** By the auras of others. */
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
  /** Of one worker. */
  readonly base: number;
  readonly workers: number;
  /** Seconds. */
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
  // Also in the first small shop a hero is of some use.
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

/** Each shop makes more of those who work in it, by itself and by what stands beside it. They fill the best first. */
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
