// What a place in the chapters costs and yields.
import { numbersIn, pairsIn } from "../../data/lists";
import { rowsOf } from "../../data/rows";
import { settings } from "../../data/settings";
import type { ListCell } from "../../data/table";
import { CChapterBasic, CChapterCarriage, CChapterMap } from "../../data/tables";
import { PassConst, Way } from "./PassConst";

const WHOLE = 10_000;
const SAVES_SILVER = 1;
/** Room for events from a certain player level on. */
const MUCH_ROOM = 99;

export interface Place {
  readonly chapterId: number;
  readonly sectionId: number;
  readonly nodeId: number;
}

const ratioAt = (ratios: ListCell<number> | undefined, node: number) => numbersIn(ratios)[node - 1] ?? 0;

/** Silver that a trade at a node costs before anything is lost or saved. */
export function costValue(chapterId: number, nodeId: number): number {
  const row = CChapterBasic.take(chapterId);
  return Math.floor(((row?.cost ?? 0) * ratioAt(row?.consume_ratio, nodeId)) / WHOLE);
}

/** Knowledge that a trade at a node yields. */
export function senseValue(chapterId: number, nodeId: number): number {
  const row = CChapterBasic.take(chapterId);
  return Math.floor(((row?.sense ?? 0) * ratioAt(row?.obtain_ratio, nodeId)) / WHOLE);
}

/** The power that a section asks for. */
export function earnValue(chapterId: number, sectionId: number): number {
  const ratio = settings.sectionRatios[Math.min(sectionId, PassConst.SmallPass) - 1] ?? 0;
  return Math.floor(((CChapterBasic.take(chapterId)?.earn ?? 0) * ratio) / WHOLE);
}

/** The part of a trade's silver that is lost: the stronger the heroes, the smaller it is. */
export function wastage({ chapterId, sectionId }: Place, power: number): number {
  const ratio = earnValue(chapterId, sectionId) / (power || 1);
  return Math.min(PassConst.WastageMaxPer, Math.max(PassConst.WastageMinPer, ratio));
}

/** The part of a trade's silver that a carriage saves, in ten-thousandths. */
export const savedBy = (carriageId: number): number =>
  pairsIn(CChapterCarriage.take(carriageId)?.attribute).find(([kind]) => kind === SAVES_SILVER)?.[1] ?? 0;

/** What a carriage adds to a trade's knowledge, in ten-thousandths. */
export const addedBy = (carriageId: number): number =>
  pairsIn(CChapterCarriage.take(carriageId)?.attribute).find(([kind]) => kind !== SAVES_SILVER)?.[1] ?? 0;

export function tradeCost(place: Place, power: number, carriageId: number): number {
  const cost = Math.floor(costValue(place.chapterId, place.nodeId) * wastage(place, power));
  return Math.floor(cost * (1 - savedBy(carriageId) / WHOLE));
}

export const mostEvents = (roleLevel: number): number =>
  roleLevel >= settings.pendingEventsLevel ? MUCH_ROOM : settings.pendingEvents;

/** Whether a chapter's road is land or water. */
export const wayOf = (chapterId: number): number =>
  CChapterMap.take(CChapterBasic.take(chapterId || 1)?.city_id ?? 1)?.type ?? Way.land;

/** The chosen carriage or, where it can't go (a coach on a lake), the first one that can. */
export function vehicleFor(chapterId: number, carriageId: number): Readonly<CChapterCarriage> | undefined {
  const way = wayOf(chapterId);
  const chosen = CChapterCarriage.take(carriageId || 1);
  if (chosen?.type === way) return chosen;
  const fitting = rowsOf(CChapterCarriage).filter(({ type }) => type === way);
  return fitting.sort((a, b) => a.order - b.order)[0];
}
