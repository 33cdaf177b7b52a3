import { EsystemType } from "../../src/ui/open/EsystemType";
import { hostagesOf } from "./Hostages";
import { type Captive, prisonOf } from "./Prison";
import type { Role } from "./Role";
import { isOpenTo } from "./unlocks";
import type { Outcome } from "./War";

/** The winner of a fight takes people of the loser along, as far as there are free cells: `imprison(winner, loser)`. */
export function imprison(role: Role, owner: Role, count = 1): Captive[] {
  const caught = Array.from({ length: count }, () => prisonOf(role).imprison(owner) ?? []).flat();
  if (caught.length) tellPrison(role);
  return caught;
}

/** The ransom that neighbours ask for each captive. */
const PRICE = 80;

/** The player has lost a fight, and people with it. The captor wants a ransom for them. */
export function loseTo(role: Role, captor: Role, count = 1): void {
  // The captives get their names in a cell of the captor, which is free again at once.
  const prison = prisonOf(captor);
  const people = Array.from({ length: count }, () => prison.imprison(role)).flatMap((one) => one ?? []);
  for (const one of people) prison.free(one);
  const priced = people.map((one) => ({ ...one, ransomPrice: PRICE }));
  if (people.length) hostagesOf(role).lose(captor, priced);
}

export function tellPrison(role: Role): void {
  const prison = prisonOf(role);
  role.send("SCreturnPrisonInfo", {
    cellList: Array.from(prison.cells, (pow, i) => ({ cellId: i + 1, pow })),
    typeList: prison.openFactories,
    allEventLsit: prison.events,
  });
}

/** Adds a captive to a won fight, once the winner has a prison. Players without one lose nobody: they couldn't pay. */
export function withCaptive(role: Role, { rival, result }: Outcome): Outcome["result"] {
  const isOpen = (one: Role) => isOpenTo(one, EsystemType.PRISON);
  const isFair = isOpen(role) && (!rival.role.isPlayer || isOpen(rival.role));
  result.powList ??= result.conWin && isFair ? imprison(role, rival.role) : [];
  return result;
}
