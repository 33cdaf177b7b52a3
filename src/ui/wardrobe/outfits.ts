// What somebody can wear. The levels of a skin are rows with consecutive ids.
import { CSkin } from "../../data/tables";

export interface Outfit {
  /** The id of the skin's row; 0 for the wearer's own look. */
  readonly id: number;
  readonly isAct: boolean;
}

const groupOf = (skinId: number) => CSkin.take(skinId)?.skinGroup;

/** The own look, then each skin: at the level that is owned, or as it is offered. */
export function outfitsOf(offered: readonly number[], owned: readonly number[]): Outfit[] {
  const skins = offered.map((first) => {
    const id = owned.find((skinId) => groupOf(skinId) === groupOf(first));
    return id === undefined ? { id: first, isAct: false } : { id, isAct: true };
  });
  return [{ id: 0, isAct: true }, ...skins];
}

export interface Offer {
  readonly state: "base" | "locked" | "owned" | "worn" | "top";
  /** What is shown and paid for: the next level of an owned skin. */
  readonly row: Readonly<CSkin> | null;
}

/** What can be done with an outfit. */
export function offerOf({ id, isAct }: Outfit, worn: number): Offer {
  const row = CSkin.take(id);
  if (!row) return { state: "base", row: null };
  if (!isAct) return { state: "locked", row };
  const next = CSkin.take(id + 1);
  if (!next) return { state: "top", row };
  return { state: id === worn ? "worn" : "owned", row: next };
}
