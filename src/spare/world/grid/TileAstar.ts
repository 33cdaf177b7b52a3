import { placeOf } from "../../../engine/map/TileGroup";
import { TileHeap } from "../../../engine/map/TileHeap";
import type { Point } from "../../../platform/display/geometry";
import type { Tile } from "./Tile";
import type { TileGroup } from "./TileGroup";
import { TileUtils } from "./TileUtils";

const COST_STRAIGHT = 10;
const COST_DIAGONAL = 14;
/** No way begins or ends on tiles of this type. */
const REFUSED_TYPE = 2;
/** How many tiles a start or end that can't be used may be moved. */
const MOST_MOVED = 8;
const MOST_CLOSED = 10_000;

const neighbours = [
  [0, -1],
  [-1, 0],
  [1, 0],
  [0, 1],
  [-1, -1],
  [1, -1],
  [-1, 1],
  [1, 1],
] as const;

interface Node {
  tile: Tile;
  cost: number;
  before: Node | null;
}

/** Finds ways in eight directions. */
export class TileAstar {
  /**
   * The middles of the tiles on the way, start and end included. When more tiles are looked at than the limit, or
   * the end is out of reach, the way leads to the nearest tile reached.
   */
  getPath(
    grid: TileGroup,
    startX: number,
    startY: number,
    endX: number,
    endY: number,
    limit = MOST_CLOSED,
  ): Point[] {
    const start = usableNear(grid, startX, startY);
    const end = usableNear(grid, endX, endY);
    if (!start || !end) return [];
    const path: Point[] = [];
    const last = search(grid, start, end, limit);
    for (let node: Node | null = last; node; node = node.before) path.push(TileUtils.tileToPixels(node.tile));
    // A way that leads nowhere has two points, too.
    if (!last.before) path.push(TileUtils.tileToPixels(start));
    return path.reverse();
  }
}

function search(grid: TileGroup, start: Tile, end: Tile, limit: number): Node {
  const nodes: Node[] = [{ tile: start, cost: 0, before: null }];
  const scores = [0];
  const open = new TileHeap(scores);
  const met = new Set([placeOf(start.x, start.y)]);
  let node = nodes[0] as Node;
  let nearest = node;
  for (let closed = 0; node.tile !== end && closed <= limit; closed++) {
    for (const [dx, dy] of neighbours) {
      const { x, y } = node.tile;
      const tile = grid.takeItem(x + dx, y + dy);
      if (!tile?.isOpen || met.has(placeOf(tile.x, tile.y))) continue;
      const isDiagonal = dx !== 0 && dy !== 0;
      if (isDiagonal && isWall(grid, x + dx, y) && isWall(grid, x, y + dy)) continue;
      met.add(placeOf(tile.x, tile.y));
      const cost = node.cost + (isDiagonal ? COST_DIAGONAL : COST_STRAIGHT);
      scores.push(cost + distance(tile, end) * COST_STRAIGHT);
      open.push(nodes.push({ tile, cost, before: node }) - 1);
    }
    if (!open.length) break;
    node = nodes[open.pop()] as Node;
    if (distance(node.tile, end) < distance(nearest.tile, end)) nearest = node;
  }
  return nearest;
}

const distance = (a: Point, b: Point) => Math.abs(a.x - b.x) + Math.abs(a.y - b.y);

/** Ways don't lead diagonally between two walls. A missing tile isn't a wall. */
const isWall = (grid: TileGroup, x: number, y: number) => grid.takeItem(x, y)?.isOpen === false;

function usableNear(grid: TileGroup, x: number, y: number): Tile | null {
  const isUsable = (tile: Tile | null) => !!tile?.isOpen && tile.type !== REFUSED_TYPE;
  const tile = grid.takeItem(x, y);
  if (isUsable(tile)) return tile;
  const near = grid.openAround({ x, y }, MOST_MOVED).filter(isUsable);
  return near.sort((a, b) => distance(a, { x, y }) - distance(b, { x, y }))[0] ?? null;
}
