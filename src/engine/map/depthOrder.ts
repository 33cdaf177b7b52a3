import { TileUtils } from "./TileUtils";

/** What stands on a rectangle of tiles. */
export interface Standing {
  readonly x: number;
  readonly y: number;
  readonly model: { readonly sideX: number; readonly sideY: number };
  readonly isDisposed: boolean;
}

/** A rectangle of tiles by its lowest and its highest corner, in tile coordinates with fractions. */
interface Place {
  x: number;
  y: number;
  left: number;
  top: number;
  // The same in whole twentieths of a tile, by which corners are compared.
  fineX: number;
  fineY: number;
  fineLeft: number;
  fineTop: number;
}

const FINE = 20;
/** Two corners that are closer than a pixel are one. */
const NEAR = 1 / 50;

const newPlace = (): Place => ({
  x: 0,
  y: 0,
  left: 0,
  top: 0,
  fineX: 0,
  fineY: 0,
  fineLeft: 0,
  fineTop: 0,
});

function setPlace(place: Place, { x, y, model }: Standing): void {
  place.x = TileUtils.gridX(x, y) + 1;
  place.y = TileUtils.gridY(x, y) + 1;
  place.left = place.x - model.sideX;
  place.top = place.y - model.sideY;
  place.fineX = Math.floor(place.x * FINE);
  place.fineY = Math.floor(place.y * FINE);
  place.fineLeft = Math.floor(place.left * FINE);
  place.fineTop = Math.floor(place.top * FINE);
}

/** Whether the second is drawn after the first. What stands within another stands behind it. */
function follows({ x, y, fineX, fineY }: Place, second: Place): boolean {
  if (x > second.x && y > second.y) return false;
  if (fineX > second.fineLeft && fineX < second.fineX && fineY > second.fineTop && fineY < second.fineY)
    return true;
  if (Math.abs(x - second.left) < NEAR) return true;
  if (fineX !== second.fineLeft) {
    if (x >= second.x && y <= second.y && y - second.top >= NEAR) return false;
    if (y >= second.y && x <= second.x && x >= second.left) return false;
  }
  return fineX <= second.fineX || fineY !== second.fineY;
}

const one = newPlace();
const other = newPlace();

export function isInFront(first: Standing, second: Standing): boolean {
  setPlace(one, first);
  setPlace(other, second);
  return follows(one, other);
}

interface Entry extends Place {
  item: Standing | null;
}

// Kept from one sort to the next, so that sorting makes no garbage.
const entries: Entry[] = [];
const order: Entry[] = [];
const behind: Entry[] = [];
const front: Entry[] = [];

/**
 * Puts the items into `sorted` in drawing order, the rearmost first. Items that are disposed, or have no place yet
 * and so an x of 0, are left out.
 */
export function autoDepther<T extends Standing>(items: readonly T[], sorted: T[] = []): T[] {
  let count = 0;
  for (const item of items) {
    if (item.isDisposed || item.x === 0) continue;
    entries[count] ??= { ...newPlace(), item };
    const entry = entries[count] as Entry;
    setPlace(entry, item);
    entry.item = item;
    order[count++] = entry;
  }
  arrange(0, count, 0);
  sorted.length = count;
  for (let i = 0; i < count; i++) {
    const entry = order[i] as Entry;
    sorted[i] = entry.item as T;
    entry.item = null;
  }
  return sorted;
}

/** Parts a stretch of `order` into what stands behind one of its members and what in front, then each of these. */
function arrange(from: number, to: number, pivotAt: number): void {
  if (to - from < 2) return;
  const pivot = order[pivotAt] as Entry;
  let behindCount = 0;
  let frontCount = 0;
  for (let i = from; i < to; i++) {
    if (i === pivotAt) continue;
    const entry = order[i] as Entry;
    if (follows(pivot, entry)) front[frontCount++] = entry;
    else behind[behindCount++] = entry;
  }
  // What something behind the pivot covers is behind it too.
  let kept = 0;
  for (let i = 0; i < frontCount; i++) {
    const entry = front[i] as Entry;
    let at = 0;
    while (at < behindCount && follows(behind[at] as Entry, entry)) at++;
    if (at < behindCount) behind[behindCount++] = entry;
    else front[kept++] = entry;
  }
  const middle = from + behindCount;
  for (let i = 0; i < behindCount; i++) order[from + i] = behind[i] as Entry;
  order[middle] = pivot;
  for (let i = 0; i < kept; i++) order[middle + 1 + i] = front[i] as Entry;
  arrange(from, middle, from + (behindCount >> 1));
  arrange(middle + 1, to, middle + 1 + (kept >> 1));
}
