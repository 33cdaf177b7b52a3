import { Tolvex } from "../../../engine/schedule/Tolvex";
import type { Point } from "../../../platform/display/geometry";
import { TileConst } from "./TileConst";

const { TILE_WIDTH, TILE_HEIGHT, WH, HH } = TileConst;

const corner = ({ x, y }: Point, right: 0 | 1, below: 0 | 1): Point => ({
  x: (x + right) * TILE_WIDTH,
  y: (y + below) * TILE_HEIGHT,
});

/** Where a way leaves a tile, by direction. To the right and downwards, that is two pixels inside the tile. */
const edges: readonly ((pixel: Point, tile: Point) => Point)[] = [
  ({ x, y }) => ({ x, y: y - HH }),
  (_, tile) => corner(tile, 1, 0),
  ({ x, y }) => ({ x: x + WH - 2, y }),
  (_, tile) => corner(tile, 1, 1),
  ({ x, y }) => ({ x, y: y + HH - 2 }),
  (_, tile) => corner(tile, 0, 1),
  ({ x, y }) => ({ x: x - WH, y }),
  (_, tile) => corner(tile, 0, 0),
];

/** The upright grid: which tile lies under a pixel, and where a tile lies. */
export class TileUtils {
  /** The tile under a pixel. The column left of the first one and the row above it count as the first. */
  static pixelsToTile(x: number, y: number): Point {
    return { x: (x / TILE_WIDTH) | 0, y: (y / TILE_HEIGHT) | 0 };
  }

  static keyOf(tileX: number, tileY: number): string {
    return tileX + Tolvex.LINE + tileY;
  }

  /** The middle of a tile in whole pixels. */
  static tileToPixels({ x, y }: Point): Point {
    return { x: Math.floor(x * TILE_WIDTH + WH), y: Math.floor(y * TILE_HEIGHT + HH) };
  }

  /** The exact middle of the tile under a pixel. */
  static pixelsAlginTile(x: number, y: number): Point {
    return {
      x: Math.floor(x / TILE_WIDTH) * TILE_WIDTH + WH,
      y: Math.floor(y / TILE_HEIGHT) * TILE_HEIGHT + HH,
    };
  }

  /** Where a character who goes from a pixel in a direction leaves the tile. */
  static getGridBoundsPointByDir(pixel: Point, dir: number): Point | null {
    return edges[dir]?.(pixel, TileUtils.pixelsToTile(pixel.x, pixel.y)) ?? null;
  }

  /** The number of steps between two tiles; a diagonal one counts as one. */
  static getPtDis(a: Point, b: Point): number {
    return Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));
  }

  /** Whether the way between two tiles is straight or diagonal, so that it has no turn. */
  static isSameSlopeTile(a: Point, b: Point): boolean {
    const [dx, dy] = [Math.abs(a.x - b.x), Math.abs(a.y - b.y)];
    return !dx || !dy || dx === dy;
  }

  /** The same for two pixels. Both points are moved to the middles of their tiles. */
  static isSameSlope(a: Point, b: Point): boolean {
    for (const pixel of [a, b]) Object.assign(pixel, TileUtils.pixelsAlginTile(pixel.x, pixel.y));
    return TileUtils.isSameSlopeTile(
      { x: a.x / TILE_WIDTH, y: a.y / TILE_HEIGHT },
      { x: b.x / TILE_WIDTH, y: b.y / TILE_HEIGHT },
    );
  }
}
