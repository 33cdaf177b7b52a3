import type { Bitmap } from "../../platform/display/Bitmap";
import type { Rect } from "../../platform/display/geometry";
import type { Surface } from "../../platform/display/Surface";
import { TileUtils } from "./TileUtils";

export const EGridTag = { OBSTRUCT: 0, WALK: 1 } as const;

/** The flags that the map file gives a tile. */
export const TileFlag = { walk: 1, effect: 2, safe: 4, alpha: 8 } as const;

/** One cell of the map and everything that marks it. */
export class Tile {
  /** Owns the tiles that people stand on. */
  static readonly ROBOT = "#ROBOT#";

  walkType: number;
  /** What `walkType` returns to when somebody steps off the tile. */
  initValue: number;
  /** Roads of the map are safe. */
  isSafe: boolean;
  /** The map file marks the tile as see-through. */
  isAlpha: boolean;
  isFogged: boolean;
  /** Whose footprint blocks the tile: the id of a display, or `Tile.ROBOT`. */
  blockOwner: string;
  /** The goods that lie here, by id. */
  itemTag: string;
  /** The kind of item on the tile; see `ItemModeData`. */
  buildType: number;
  /** The player laid a road here. */
  isRoadTag: boolean;
  isTemp: boolean;
  /** A road of the map itself. */
  isDeafultRoad: boolean;
  tileDisplay: Bitmap | null;

  constructor(
    readonly tileX: number,
    readonly tileY: number,
    private readonly flags = 0,
  ) {
    this.recover();
  }

  /** Makes the tile what the map file says, without marks. */
  recover(): void {
    const { flags } = this;
    this.walkType = this.initValue = flags & TileFlag.walk ? EGridTag.WALK : EGridTag.OBSTRUCT;
    this.isSafe = (flags & TileFlag.safe) !== 0;
    this.isAlpha = (flags & TileFlag.alpha) !== 0;
    this.isFogged = this.isRoadTag = this.isTemp = this.isDeafultRoad = false;
    this.blockOwner = this.itemTag = "";
    this.buildType = 0;
    this.tileDisplay = null;
  }

  get key(): string {
    return `${this.tileX}|${this.tileY}`;
  }

  /** Whether people may walk here even if something stands on the tile. */
  get isRoad(): boolean {
    return this.isSafe || this.isRoadTag;
  }

  /** Whether somebody can walk here. */
  get isOpen(): boolean {
    return this.walkType > 0 || this.isRoad;
  }

  /** Whether the ground or something other than a person blocks the tile. */
  get isBuiltOn(): boolean {
    return this.walkType === EGridTag.OBSTRUCT && this.blockOwner !== Tile.ROBOT;
  }

  /** The middle of the tile. */
  get pixel_x(): number {
    return (this.tileY - this.tileX) * TileUtils.TileWH;
  }

  get pixel_y(): number {
    return (this.tileX + this.tileY + 1) * TileUtils.TileHH;
  }

  getBounds(): Rect {
    const { TileWidth: width, TileHeight: height, TileWH, TileHH } = TileUtils;
    return { x: this.pixel_x - TileWH, y: this.pixel_y - TileHH, width, height };
  }

  /** Adds the outline, a pixel inside the tile, to a surface. */
  draw(surface: Surface): Surface {
    const { pixel_x: x, pixel_y: y } = this;
    const [w, h] = [TileUtils.TileWH - 1, TileUtils.TileHH - 1];
    return surface.polygon(x - w, y, x, y - h, x + w, y, x, y + h);
  }

  toString(): string {
    return `[Cell:${this.key}]`;
  }
}
