import type { Point } from "../../platform/display/geometry";
import { Tile } from "./Tile";
import { placeOf, type TileGroup } from "./TileGroup";
import { TileHeap } from "./TileHeap";

const STEP = 10;
/** Roads draw people in; somebody in the way makes them look for another way. */
const ROAD_BONUS = 80;
const CROWD_PENALTY = 40;
/** The search looks at this many tiles, beside the start; then the way ends as near to its goal as it came. */
const MOST_CLOSED = 1001;
/** How far a blocked start or end may be moved. */
const MOST_MOVED = 8;

const neighbours = [
  [-1, 0],
  [0, -1],
  [0, 1],
  [1, 0],
] as const;

/** Finds ways over the tiles of a map, or over its roads alone. */
export class TileAstar {
  // The tiles that the search has met, by number, and for each the number of the one before it.
  private readonly tiles: Tile[] = [];
  private readonly before: number[] = [];
  private readonly costs: number[] = [];
  private readonly scores: number[] = [];
  private readonly met = new Set<number>();
  private readonly open = new TileHeap(this.scores);

  /** A road that is being drawn needn't avoid people. */
  constructor(private readonly avoidsPeople = true) {}

  /**
   * The middles of the tiles on the way, start and end included. An end out of reach gives the way to the nearest
   * tile reached; nothing is given when no tile near the start or the end is open.
   */
  getPath(map: TileGroup, startX: number, startY: number, endX: number, endY: number): Point[] {
    const start = openTileNear(map, startX, startY);
    const end = openTileNear(map, endX, endY);
    if (!start || !end) return [];
    const path: Point[] = [];
    let node = this.search(map, start, end);
    // A way to where one stands already has two points as well.
    do {
      path.push(middleOf(this.tiles[node] as Tile));
      node = this.before[node] as number;
    } while (node > 0);
    path.push(middleOf(start));
    this.forget();
    return path.reverse();
  }

  /** The number of the end, or of the nearest tile that was reached. */
  private search(map: TileGroup, start: Tile, end: Tile): number {
    this.meet(start, 0, 0, 0);
    let node = 0;
    let nearest = 0;
    let least = distance(start, end);
    for (let closed = 0; least > 0 && closed < MOST_CLOSED; closed++) {
      this.expand(map, node, end);
      if (!this.open.length) break;
      node = this.open.pop();
      const left = distance(this.tiles[node] as Tile, end);
      if (left < least) {
        least = left;
        nearest = node;
      }
    }
    return nearest;
  }

  private expand(map: TileGroup, node: number, end: Tile): void {
    const { tileX, tileY } = this.tiles[node] as Tile;
    const cost = (this.costs[node] as number) + STEP;
    for (const [dx, dy] of neighbours) {
      const tile = map.takeTile(tileX + dx, tileY + dy);
      if (!tile?.isOpen || tile.isFogged || this.met.has(placeOf(tile.tileX, tile.tileY))) continue;
      let score = cost + distance(tile, end) * STEP;
      if (tile.isRoad) score -= ROAD_BONUS;
      if (this.avoidsPeople && tile.blockOwner === Tile.ROBOT) score += CROWD_PENALTY;
      this.open.push(this.meet(tile, node, cost, score));
    }
  }

  private meet(tile: Tile, before: number, cost: number, score: number): number {
    this.met.add(placeOf(tile.tileX, tile.tileY));
    this.before.push(before);
    this.costs.push(cost);
    this.scores.push(score);
    return this.tiles.push(tile) - 1;
  }

  private forget(): void {
    this.tiles.length = this.before.length = this.costs.length = this.scores.length = 0;
    this.met.clear();
    this.open.clear();
  }
}

function middleOf({ pixel_x: x, pixel_y: y }: Tile): Point {
  return { x, y };
}

const distance = (a: Tile, b: Tile) => Math.abs(a.tileX - b.tileX) + Math.abs(a.tileY - b.tileY);

/** The tile itself if it is open, else the open one with the fewest steps to it. */
function openTileNear(map: TileGroup, x: number, y: number): Tile | null {
  for (let steps = 0; steps <= MOST_MOVED; steps++) {
    for (let dx = -steps; dx <= steps; dx++) {
      const dy = steps - Math.abs(dx);
      const tile = [map.takeTile(x + dx, y - dy), map.takeTile(x + dx, y + dy)].find((one) => one?.isOpen);
      if (tile) return tile;
    }
  }
  return null;
}
