import { partedRows } from "../../ui/choose/cardRows";
import type { BosomData } from "./BosomData";

/** Up to this level of the player, confidants stand in the reverse order of their ids. */
const BEGINNER_LEVEL = 7;

type Order = (a: BosomData, b: BosomData) => number;

const byId: Order = (a, b) => a.ID - b.ID;
const latestFirst: Order = (a, b) => b.ID - a.ID;
const weaversLast: Order = (a, b) => a.inBlackHouse - b.inBlackHouse || byId(a, b);

/** The rows of the list: first the player's confidants, then those still to be met. */
export const bosomRows = (
  owned: readonly BosomData[],
  missing: readonly BosomData[],
  playerLevel: number,
): BosomData[][] =>
  partedRows(
    owned.toSorted(playerLevel <= BEGINNER_LEVEL ? latestFirst : weaversLast),
    missing.toSorted(byId),
  );
