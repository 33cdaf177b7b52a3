import type { ItemDisplay } from "../engine/map/ItemDisplay";
import type { ItemModeData } from "../engine/map/ItemModeData";
import type { MainSceneData } from "../engine/map/MainSceneData";
import { TGroup } from "../engine/map/TGroup";
import { TileUtils } from "../engine/map/TileUtils";
import type { Point } from "../platform/display/geometry";
import type { Build } from "./Build";
import { isOfKind } from "./findBuilding";

/** How many tiles from the middle of the screen empty ground is looked for, in addition to the building's own size. */
const REACH = 40;
const RINGS = 100;
/** Up to this many buildings of a kind, the next one may stand a little further off. */
const FEW = 2;

type Test = (x: number, y: number) => boolean;

/**
 * The tile on which a new building is offered: beside one of its kind, else on empty ground, else wherever there is
 * room; each time as near as possible.
 */
export function findFreePlace(estate: MainSceneData, building: Build, middle: Point): Point | null {
  const { sideX, sideY } = building.model;
  const isEmpty: Test = (x, y) => estate.isEnabledPushDown2(x, y, building.tilesGroup, true);
  const hasRoom: Test = (x, y) => estate.isEnabledPushDown(x, y, building);
  return (
    besideItsKind(estate, building) ??
    nearest(middle, around(middle, sideX + REACH, sideY + REACH), isEmpty) ??
    (hasRoom(middle.x, middle.y) ? middle : onRings(middle, sideX, sideY, hasRoom))
  );
}

/** A place beside a building of the same kind: the highest level first, and of one level the lowest on the map. */
function besideItsKind(estate: MainSceneData, building: Build): Point | null {
  const kind = building.data?.buildId;
  const level = (one: Build) => one.data?.getBuildLv() ?? 0;
  const twins = estate.itemDisplayQueue
    .filter((one) => isOfKind(one, kind))
    .filter((one) => one.isOwn && one !== building)
    .sort((a, b) => level(b) - level(a) || b.y - a.y);
  const space = twins.length > FEW ? 1 : 2;
  for (const twin of twins) {
    const { sideX: w, sideY: h } = twin.model;
    const at = twin.tileXY;
    // The new building needs room to grow as large as its neighbour.
    const { tilesGroup } = twin.tilesGroup.length > building.tilesGroup.length ? twin : building;
    const isEmpty: Test = (x, y) => estate.isEnabledPushDown2(x, y, tilesGroup, true);
    const found =
      nearest(at, neighbours(at, w + 1, h + 1), isEmpty) ??
      nearest(at, neighbours(at, w, h), isEmpty) ??
      nearest(at, around(at, w + space, h + space), isEmpty);
    if (found) return found;
  }
  return null;
}

/** The eight places around one, at these distances, and that one itself. */
const neighbours = (at: Point, dx: number, dy: number) =>
  [1, 0, -1].flatMap((i) => [-1, 0, 1].map((j) => ({ x: at.x + i * dx, y: at.y + j * dy })));

function* around(at: Point, columns: number, rows: number): Generator<Point> {
  for (let x = at.x + columns; x >= at.x - columns; x--) {
    for (let y = at.y + rows; y >= at.y - rows; y--) yield { x, y };
  }
}

/** All empty places that are large enough for a display, the nearest first. */
export function freePlacesAround(
  estate: MainSceneData,
  { model: { sideX, sideY }, tilesGroup }: ItemDisplay,
  at: Point,
  reach: number,
): Point[] {
  const far = ({ x, y }: Point) => Math.trunc(Math.hypot(x - at.x, y - at.y));
  return [...around(at, sideX + reach, sideY + reach)]
    .filter((place) => far(place) > 0 && estate.isEnabledPushDown2(place.x, place.y, tilesGroup, true))
    .sort((a, b) => far(a) - far(b));
}

/** The nearest place that fits. Distances are whole numbers of tiles; of equal ones, the first place counts. */
function nearest(at: Point, places: Iterable<Point>, isFit: Test): Point | null {
  let best: Point | null = null;
  let shortest = Number.POSITIVE_INFINITY;
  for (const place of places) {
    const distance = Math.trunc(Math.hypot(place.x - at.x, place.y - at.y));
    if (distance >= shortest || (place.x === at.x && place.y === at.y)) continue;
    if (!isFit(place.x, place.y)) continue;
    best = place;
    shortest = distance;
  }
  return best;
}

function onRings(at: Point, w: number, h: number, isFit: Test): Point | null {
  for (let ring = 1; ring < RINGS; ring++) {
    for (let x = at.x - w - ring + 1; x <= at.x + ring; x++) {
      for (let y = at.y - h - ring + 1; y <= at.y + ring; y++) {
        const isWithin = x > at.x - w && x <= at.x && y > at.y - h && y <= at.y;
        if (!isWithin && isFit(x, y)) return { x, y };
      }
    }
  }
  return null;
}

/** The free tile beside a building on which its next goods lie: the lowest on the screen, then the leftmost. */
export function findGoodsPlace(
  estate: MainSceneData,
  producer: ItemDisplay,
  { sideX, sideY }: ItemModeData,
): Point | null {
  const footprint = new TGroup();
  footprint.putRect(0, 0, sideX, sideY);
  const free = producer
    .getBuildRoundTiles()
    .filter(({ x, y }) => estate.isEnabledPushDown2(x, y, footprint))
    .map((tile) => ({ tile, at: TileUtils.tileToPixel(tile.x, tile.y) }))
    .sort((a, b) => b.at.y - a.at.y || a.at.x - b.at.x);
  return free[0]?.tile ?? null;
}
