import { PassConst } from "./PassConst";

export interface Fighter {
  readonly id: number;
  /** Attacks that the hero has left on this boss. */
  readonly left: number;
}

/** All that decides the next step on the road. */
export interface Situation {
  readonly section: number;
  /** The strength that the enemy or boss has left. */
  readonly enemyPoints: number;
  readonly events: number;
  readonly mostEvents: number;
  readonly silver: number;
  readonly cost: number;
  /** In the order in which they are to fight. */
  readonly heroes: readonly Fighter[];
  readonly inspire: {
    readonly isOpen: boolean;
    readonly used: number;
    readonly most: number;
    readonly items: number;
    readonly price: number;
    /** How many more inspires the run may spend. */
    readonly budget: number;
  };
}

export type StopReason = "events" | "silver" | "beaten" | "heroes" | "inspires" | "budget" | "items";

export type Step =
  | { readonly act: "trade" }
  /** With hero 0 all heroes fight together, as they do on the road. */
  | { readonly act: "attack"; readonly heroId: number }
  | { readonly act: "inspire" }
  | { readonly act: "stop"; readonly why: StopReason };

const stop = (why: StopReason): Step => ({ act: "stop", why });

/** The next step of the player, of automatic trade or of a run. Callers only pace it and draw it. */
export function nextStep(now: Situation): Step {
  if (now.section > PassConst.SmallPass) return atBoss(now);
  if (now.enemyPoints > 0) return { act: "attack", heroId: 0 };
  if (now.events >= now.mostEvents) return stop("events");
  if (now.silver < now.cost) return stop("silver");
  return { act: "trade" };
}

function atBoss({ enemyPoints, heroes, inspire }: Situation): Step {
  if (enemyPoints <= 0) return stop("beaten");
  const next = heroes.find(({ left }) => left > 0);
  if (next) return { act: "attack", heroId: next.id };
  if (!inspire.isOpen) return stop("heroes");
  if (inspire.budget <= 0) return stop("budget");
  if (inspire.used >= inspire.most) return stop("inspires");
  if (!inspire.price || inspire.items < inspire.price) return stop("items");
  return { act: "inspire" };
}
