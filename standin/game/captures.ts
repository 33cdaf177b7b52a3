import { EsystemType } from "../../src/ui/open/EsystemType";
import { hostagesOf } from "./Hostages";
import { type Captive, prisonOf } from "./Prison";
import type { Role } from "./Role";
import { isOpenTo } from "./unlocks";
import type { Outcome } from "./War";

/** Whoever wins a fight takes somebody along: `imprison(winner, loser)`. Nobody when all cells are taken. */
export function imprison(role: Role, owner: Role, count = 1): Captive[] {
  const caught = Array.from({ length: count }, () => prisonOf(role).imprison(owner) ?? []).flat();
  if (caught.length) tellPrison(role);
  return caught;
}

/** What neighbours ask for each of them. */
const PRICE = 80;

/** Whoever loses one may lose people, for whom a ransom is wanted then. */
export function loseTo(role: Role, captor: Role, count = 1): void {
  // They have been in a cell over there, whose place is free again.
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

/** Whoever wins takes one of the others along, once he has where to put them, but nobody of players who couldn't pay a ransom yet. */
export function withCaptive(role: Role, { rival, result }: Outcome): Outcome["result"] {
  const isOpen = (one: Role) => isOpenTo(one, EsystemType.PRISON);
  const isFair = isOpen(role) && (!rival.role.isPlayer || isOpen(rival.role));
  result.powList ??= result.conWin && isFair ? imprison(role, rival.role) : [];
  return result;
}
