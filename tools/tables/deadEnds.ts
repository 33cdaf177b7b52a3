import { pairIn, textsIn } from "../../src/data/lists";
import { rowsOf } from "../../src/data/rows";
import {
  CAdorning,
  CAnimal,
  CBeauty,
  CBeautyGet,
  CGuest,
  CIdentity,
  CItem,
  CSenate,
} from "../../src/data/tables";
import type { OwnRules } from "../../standin/game/ownRules";
import { beyondReach, easierDeeds, unknownConditions } from "./goals";
import { placeOf } from "./places";
import { changingCoins, endlessOffers, incompleteOffers, oddLevels } from "./prices";
import { allOffers, allTakers, comesWith, itemsOf, type Offer, withinReach } from "./supply";

type Items = ReadonlySet<number>;

/**
 * All that a player of the loaded tables can't have, reach or finish by the rules of a server. Each line names a table
 * and a row.
 */
export function findDeadEnds(rules: OwnRules): string[] {
  const offers = allOffers(rules);
  const open = withinReach(offers);
  const given = itemsOf(open);
  const freeOffers = withinReach(offers.filter(({ isForMoney }) => !isForMoney));
  const free = itemsOf(freeOffers);
  return [
    ...neverGiven(given),
    ...neverUsed(given),
    ...neverWorn(rules, given),
    ...wrongWays(open),
    ...paidWays(freeOffers, free),
    ...unknownConditions(rules),
    ...beyondReach(given, free),
    ...easierDeeds(),
    ...changingCoins(),
    ...oddLevels(),
    ...incompleteOffers(),
    ...endlessOffers(),
  ];
}

function* neverGiven(given: Items): Iterable<string> {
  for (const [itemId, cell] of allTakers()) if (!given.has(itemId)) yield `${cell}: nothing gives ${itemId}`;
}

/** `CItem.type` */
const [MATERIAL, CURRENCY] = [3, 5];

/** Items that nothing asks for. Materials in the bag are there to pay with; those of the warehouse go by ship. */
function* neverUsed(given: Items): Iterable<string> {
  const taken = new Set(allTakers().map(([itemId]) => itemId));
  for (const { id, type, bagShow } of rowsOf(CItem)) {
    if (taken.has(id)) continue;
    if (type === MATERIAL && bagShow) yield `CItem ${id}: no price asks for it`;
    if (type === CURRENCY && !given.has(id)) yield `CItem ${id}: nothing gives or takes it`;
  }
  for (const { creatItem } of rowsOf(CAnimal))
    if (!CItem.take(creatItem)?.directUse) yield `CItem ${creatItem}: it can't be used, and no beast comes`;
}

/** `CAdorning.type` of faces, and the table of the people they show, by `sub_type`. */
const FACE = 1;
const people: Readonly<Record<number, typeof CGuest | typeof CBeauty>> = { 1: CGuest, 2: CBeauty };

function* neverWorn({ adornments }: OwnRules, given: Items): Iterable<string> {
  const others = new Set([
    ...adornments,
    ...rowsOf(CSenate).map(({ id }) => id),
    ...rowsOf(CIdentity).map(({ head_id }) => Number(head_id)),
  ]);
  for (const { id, type, sub_type, condition } of rowsOf(CAdorning)) {
    const [, person] = pairIn(condition);
    const table = type === FACE ? people[sub_type] : undefined;
    const isHad = table ? comesWith(table.take(person), given) : others.has(id);
    if (!isHad) yield `CAdorning ${id}: nobody can get it`;
  }
}

/** Ways that lead to where the item or the person isn't. */
function* wrongWays(open: readonly Offer[]): Iterable<string> {
  const isHadAt = (itemId: number, way: string | number) =>
    open.some(({ place, gives }) => place === placeOf(way) && gives.includes(itemId));
  for (const { id, goTo } of rowsOf(CItem))
    for (const way of textsIn(goTo)) if (!isHadAt(id, way)) yield `CItem ${id} goTo: it isn't had at ${way}`;
  const arrivals = [
    ...rowsOf(CGuest).map(({ id, achieve, creatItem }) => ({ cell: `CGuest ${id}`, achieve, creatItem })),
    ...rowsOf(CBeautyGet).map(({ id, achieve }) => ({
      ...{ cell: `CBeautyGet ${id}`, achieve, creatItem: CBeauty.take(id)?.creatItem },
    })),
  ];
  for (const { cell, achieve, creatItem } of arrivals) {
    const [itemId] = pairIn(creatItem);
    if (!isHadAt(itemId, achieve)) yield `${cell} achieve: nobody comes at ${achieve}`;
  }
}

/** Items that can be had for free, while the ways to them tell only of places where they cost money. */
function* paidWays(offers: readonly Offer[], free: Items): Iterable<string> {
  for (const { id, goTo } of rowsOf(CItem)) {
    const ways = textsIn(goTo).map(placeOf);
    const isTold = offers.some(({ place, gives }) => gives.includes(id) && ways.includes(place));
    if (free.has(id) && ways.length && !isTold) yield `CItem ${id} goTo: tells only of ways that cost money`;
  }
}
