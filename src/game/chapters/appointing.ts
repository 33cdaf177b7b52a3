// Whom an event asks for, and how well a choice answers it.
import { listsIn } from "../../data/lists";
import { CBeauty, CChapterEvent, CGuest } from "../../data/tables";
import type { Appointee } from "./PassModel";

export const [HERO, CONFIDANT] = [1, 2];
/** Kinds of demands: one person by name, or a number of people of one calling. */
export const Demand = { hero: 1, heroes: 2, confidant: 3, confidants: 4 } as const;
type Entry = readonly [kind: number, id: number, count: number];

/** The demands of an event, in the order of its table row. */
export const entriesOf = (eventId: number) =>
  listsIn(CChapterEvent.take(eventId)?.require) as readonly Entry[];

export function demandsOf(eventId: number): readonly Entry[] {
  return entriesOf(eventId).toSorted(([a], [b]) => a - b);
}

const isForHeroes = (kind: number) => kind === Demand.hero || kind === Demand.heroes;
const isByName = (kind: number) => kind === Demand.hero || kind === Demand.confidant;
const seats = ([kind, , count]: Entry) => (isByName(kind) ? 1 : count);

/** How many heroes and how many confidants an event asks for. */
export function appointed(eventId: number): { heroes: number; confidants: number } {
  const sum = { heroes: 0, confidants: 0 };
  for (const entry of demandsOf(eventId))
    sum[isForHeroes(entry[0]) ? "heroes" : "confidants"] += seats(entry);
  return sum;
}

const jobOf = ({ type, id }: Appointee) => (type === HERO ? CGuest : CBeauty).take(id)?.job;

/** The number of seats that are filled with fitting people; nobody fills two. */
export function starsOf(eventId: number, chosen: readonly Appointee[]): number {
  let rest = [...chosen];
  let stars = 0;
  for (const entry of demandsOf(eventId)) {
    const [kind, id] = entry;
    const type = isForHeroes(kind) ? HERO : CONFIDANT;
    const fits = (one: Appointee) =>
      one.type === type && (isByName(kind) ? one.id === id : jobOf(one) === id);
    const fitting = rest.filter(fits).slice(0, seats(entry));
    stars += fitting.length;
    rest = rest.filter((one) => !fitting.includes(one));
  }
  return stars;
}
