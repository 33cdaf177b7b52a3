import type { Point } from "../../platform/display/geometry";

/**
 * The slanted grid of the estate. Tile x grows to the lower left of the screen, tile y to the lower right; a tile
 * is a diamond that owns its top corner and its two upper edges.
 */
export class TileUtils {
  static readonly TileWidth = 80;
  static readonly TileHeight = 60;
  static readonly TileWH = 40;
  static readonly TileHH = 30;

  /** The tile under a pixel of the map. */
  static pixeToTile(x: number, y: number): Point {
    return { x: Math.floor(TileUtils.gridX(x, y)), y: Math.floor(TileUtils.gridY(x, y)) };
  }

  /** The top corner of a tile. */
  static tileToPixel(tileX: number, tileY: number): Point {
    return { x: (tileY - tileX) * TileUtils.TileWH, y: (tileX + tileY) * TileUtils.TileHH };
  }

  /** The middle of a tile. */
  static tileFitToPixel(tileX: number, tileY: number): Point {
    return { x: (tileY - tileX) * TileUtils.TileWH, y: (tileX + tileY + 1) * TileUtils.TileHH };
  }

  /** The top corner of the tile under a pixel. */
  static pixelFitTile(x: number, y: number): Point {
    const tile = TileUtils.pixeToTile(x, y);
    return TileUtils.tileToPixel(tile.x, tile.y);
  }

  /** The middle of the tile under a pixel. */
  static piexlAligeTile(x: number, y: number): Point {
    const tile = TileUtils.pixeToTile(x, y);
    return TileUtils.tileFitToPixel(tile.x, tile.y);
  }

  /** Where a pixel lies along the tile axes, with fractions. */
  static gridX(x: number, y: number): number {
    return y / TileUtils.TileHeight - x / TileUtils.TileWidth;
  }

  static gridY(x: number, y: number): number {
    return x / TileUtils.TileWidth + y / TileUtils.TileHeight;
  }
}
