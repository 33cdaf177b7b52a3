import { numbersIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import { CBeauty, CIdentitySkin } from "../../src/data/tables";
import { confidantsOf } from "./Confidants";
import { forConfidant } from "./Feasts";
import { heroesOf } from "./Heroes";
import { invite } from "./invitations";
import { grow } from "./presents";
import type { Role } from "./Role";

/** `CIdentitySkin.type` */
const LEVELLED = 2;

/** All levels that the player's fashions have reached: each of them impresses confidants. */
function fashionLevels(role: Role): readonly Readonly<CIdentitySkin>[] {
  const owned = role.fashionSkins.map((id) => CIdentitySkin.take(id));
  return rowsOf(CIdentitySkin).filter(
    ({ type, skin_group, lv }) =>
      type === LEVELLED && owned.some((skin) => skin?.skin_group === skin_group && lv <= skin.lv),
  );
}

/** Lets the player meet a confidant, and tells what that does for heroes. */
export function meet(role: Role, id: number): void {
  const confidant = confidantsOf(role).meet(id);
  if (!confidant) return;
  for (const { friendship, charm } of fashionLevels(role)) grow(role, confidant, friendship, charm);
  role.send("SCknowBeauty", { confidant });
  invite(role, forConfidant(id, confidant.fovar));
  tellHeroes(role, id);
}

export function tellHeroes(role: Role, confidantId: number): void {
  for (const heroId of numbersIn(CBeauty.take(confidantId)?.guestId)) {
    const doorGuest = heroesOf(role).find(heroId);
    if (!doorGuest) continue;
    heroesOf(role).reckon(doorGuest);
    role.send("SCDgUpdate", { doorGuest });
  }
}
