import { placeOf } from "../../../engine/map/TileGroup";
import type { Point } from "../../../platform/display/geometry";
import type { Tile } from "./Tile";
import { TileUtils } from "./TileUtils";

/** The tiles of the scene by their coordinates. */
export class TileGroup {
  /** The tiles of the present scene. */
  static readonly instance = new TileGroup();
  private readonly tiles = new Map<number, Tile>();

  putItem(tile: Tile): void {
    this.tiles.set(placeOf(tile.x, tile.y), tile);
  }

  takeItem(x: number, y: number): Tile | null {
    return this.tiles.get(placeOf(x, y)) ?? null;
  }

  clear(): void {
    this.tiles.clear();
  }

  isBlock(x: number, y: number): boolean {
    return !this.takeItem(x, y)?.isOpen;
  }

  isAlpha(x: number, y: number): boolean {
    return !!this.takeItem(x, y)?.isAlpha;
  }

  /** The open tiles within `ring` steps of a tile, without the tile itself. */
  openAround({ x, y }: Point, ring = 1): Tile[] {
    return around(x, y, ring).flatMap((place) => {
      const tile = this.takeItem(place.x, place.y);
      return tile?.isOpen && (tile.x !== x || tile.y !== y) ? tile : [];
    });
  }

  /** The middles of these tiles, in pixels. */
  get8Grids(tile: Point, ring = 1): Point[] {
    return this.openAround(tile, ring).map(TileUtils.tileToPixels);
  }

  /** The keys of a tile and of those around it. */
  get8GridsKeys({ x, y }: Point): string[] {
    return around(x, y, 1).map((place) => TileUtils.keyOf(place.x, place.y));
  }

  /**
   * How far a character can go towards another tile without turning: `steps` tiles if that lies straight ahead, else to
   * the point at which a way of two straight legs turns.
   */
  getFitPt(from: Point, to: Point, steps = 2): Point {
    const [dx, dy] = [to.x - from.x, to.y - from.y];
    if (!dx && !dy) return from;
    if (!TileUtils.isSameSlopeTile(from, to)) return this.get16Grids(from, to);
    return exactMiddle({ x: from.x + Math.sign(dx) * steps, y: from.y + Math.sign(dy) * steps });
  }

  /** The point at which a way of two straight legs turns; the end itself if no such tile is open. */
  get16Grids(from: Point, to: Point): Point {
    const { getPtDis, isSameSlopeTile } = TileUtils;
    const turns = this.openAround(from, getPtDis(from, to)).filter(
      (tile) =>
        isSameSlopeTile(tile, to) && isBetween(tile.x, from.x, to.x) && isBetween(tile.y, from.y, to.y),
    );
    const [best = turns[0]] = turns
      .filter((tile) => isSameSlopeTile(tile, from))
      .sort((a, b) => getPtDis(a, to) - getPtDis(b, to) || getPtDis(a, from) - getPtDis(b, from));
    return best ? exactMiddle(best) : TileUtils.tileToPixels(to);
  }
}

function around(x: number, y: number, ring: number): Point[] {
  const side = Array.from({ length: 2 * ring + 1 }, (_, i) => i - ring);
  return side.flatMap((dx) => side.map((dy) => ({ x: x + dx, y: y + dy })));
}

function exactMiddle(tile: Point): Point {
  const { x, y } = TileUtils.tileToPixels(tile);
  return TileUtils.pixelsAlginTile(x, y);
}

const isBetween = (at: number, one: number, other: number) =>
  at >= Math.min(one, other) && at <= Math.max(one, other);
