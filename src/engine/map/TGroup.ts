import type { Point, Rect } from "../../platform/display/geometry";
import { Tile } from "./Tile";
import { TileGroup } from "./TileGroup";
import { TileUtils } from "./TileUtils";

/** A set of tiles, such as a footprint, with the diamond around it. */
export class TGroup extends TileGroup {
  tileXMin = 0;
  tileXMax = 0;
  tileYMin = 0;
  tileYMax = 0;

  /** A rectangle of tiles that ends, with its largest x and y, at this tile. */
  putRect(tileX: number, tileY: number, width: number, height: number): void {
    for (let x = tileX - width + 1; x <= tileX; x++) {
      for (let y = tileY - height + 1; y <= tileY; y++) this.put(new Tile(x, y));
    }
  }

  override put(tile: Tile): void {
    super.put(tile);
    this.widen(tile, this.length === 1);
  }

  override remove(tileX: number, tileY: number): Tile | null {
    const tile = super.remove(tileX, tileY);
    if (!this.length) this.clear();
    this.tiles.forEach((left, i) => {
      this.widen(left, i === 0);
    });
    return tile;
  }

  private widen({ tileX, tileY }: Tile, isFirst: boolean): void {
    this.tileXMin = isFirst ? tileX : Math.min(this.tileXMin, tileX);
    this.tileXMax = isFirst ? tileX : Math.max(this.tileXMax, tileX);
    this.tileYMin = isFirst ? tileY : Math.min(this.tileYMin, tileY);
    this.tileYMax = isFirst ? tileY : Math.max(this.tileYMax, tileY);
  }

  override clear(): void {
    super.clear();
    this.tileXMin = this.tileXMax = this.tileYMin = this.tileYMax = 0;
  }

  get topPoint(): Point {
    return TileUtils.tileToPixel(this.tileXMin, this.tileYMin);
  }

  get leftPoint(): Point {
    return TileUtils.tileToPixel(this.tileXMax + 1, this.tileYMin);
  }

  get rightPoint(): Point {
    return TileUtils.tileToPixel(this.tileXMin, this.tileYMax + 1);
  }

  get bottonPoint(): Point {
    return TileUtils.tileToPixel(this.tileXMax + 1, this.tileYMax + 1);
  }

  getBounds(): Rect {
    const { x } = this.leftPoint;
    const { y } = this.topPoint;
    return { x, y, width: this.rightPoint.x - x, height: this.bottonPoint.y - y };
  }
}
