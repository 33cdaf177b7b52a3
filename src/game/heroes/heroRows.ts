import { inRows, partedRows } from "../../ui/choose/cardRows";
import type { ServantData } from "./ServantData";

/** Up to this level of the player, the heroes whom the story speaks of stand first. */
const BEGINNER_LEVEL = 7;
const beginnersFirst = [2003, 2002, 2001, 2004, 2005];

type Order = (a: ServantData, b: ServantData) => number;

const placeOf = ({ dgId }: ServantData) => {
  const place = beginnersFirst.indexOf(dgId);
  return place < 0 ? beginnersFirst.length : place;
};

const forBeginners: Order = (a, b) => placeOf(a) - placeOf(b) || b.dgId - a.dgId;
const byStrength: Order = (a, b) => b.Quality - a.Quality || b.makeMoney - a.makeMoney || a.dgId - b.dgId;
const byReach: Order = (a, b) => a.Quality - b.Quality || a.dgId - b.dgId;

export const strongestFirst = (heroes: readonly ServantData[]) => inRows(heroes.toSorted(byStrength));

/** The rows of the hero list. */
export function heroRows(
  owned: readonly ServantData[],
  missing: readonly ServantData[],
  playerLevel: number,
): ServantData[][] {
  const order = playerLevel <= BEGINNER_LEVEL ? forBeginners : byStrength;
  return partedRows(owned.toSorted(order), missing.toSorted(byReach));
}
