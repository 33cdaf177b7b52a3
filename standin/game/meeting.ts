import { numbersIn } from "../../src/data/lists";
import { CBeauty } from "../../src/data/tables";
import { confidantsOf } from "./Confidants";
import { forConfidant } from "./Feasts";
import { heroesOf } from "./Heroes";
import { invite } from "./invitations";
import type { Role } from "./Role";

/** The player hears whom they have met, and how much that does for heroes. */
export function meet(role: Role, id: number): void {
  const confidant = confidantsOf(role).meet(id);
  if (!confidant) return;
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
