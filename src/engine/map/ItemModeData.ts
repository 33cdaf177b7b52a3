import type { Rect } from "../../platform/display/geometry";
import { Tolvex } from "../schedule/Tolvex";
import type { TileGroup } from "./TileGroup";

/** What a kind of building or thing is like on the map, and where one of them stands. */
export class ItemModeData {
  static readonly TYPE_BUILD = 1;
  static readonly TYPE_TERRAIN = 2;
  static readonly TYPE_CHAR = 3;
  static readonly TYPE_OTHER = 4;
  static readonly TYPE_ITEM = 5;
  static readonly TYPE_BROAD = 6;
  static readonly TYPE_BWATER = 7;

  /** Tap and carry, tap only, carry only, neither. */
  static readonly INTER_CLICK_MOVE = 1;
  static readonly INTER_CLICK = 2;
  static readonly INTER_MOVE = 3;
  static readonly INTER_UNABLED = 4;

  static readonly LAYER_BUILD = 1;
  static readonly LAYER_TERRAIN = 2;
  static readonly LAYER_CHAR = 3;
  static readonly LAYER_TOP = 4;

  /** Who places an item of the map file: the client, the server with its list of buildings, or both. */
  static readonly TYPE_CLIENT = 1;
  static readonly TYPE_SERVER = 2;
  static readonly TYPE_ALL = 3;

  readonly staticID = Tolvex.soleKey();

  // --- the kind ---
  modeId = "";
  label = "";
  gridW = 2;
  gridH = 2;
  /** Where the picture stands, from the middle of the front tile; the second pair when it is flipped. */
  offX = 0;
  offY = 0;
  offXF = 0;
  offYF = 0;
  itemType: number = ItemModeData.TYPE_BUILD;
  layerType: number = ItemModeData.LAYER_BUILD;
  /** Where it helps its neighbours: rectangles from the front tile, each ending at `x`, `y`. */
  buffGridsRects: readonly Rect[] = [];

  // --- one of them ---
  interType: number = ItemModeData.INTER_CLICK_MOVE;
  ownerType: number = ItemModeData.TYPE_CLIENT;
  buildId = "";
  px = 0;
  py = 0;
  tileX = 0;
  tileY = 0;
  isFlip = false;

  /** The sides of the footprint as the item stands now. */
  get sideX(): number {
    return this.isFlip ? this.gridH : this.gridW;
  }

  get sideY(): number {
    return this.isFlip ? this.gridW : this.gridH;
  }

  copy(): ItemModeData {
    const { staticID: _, ...fields } = this;
    return Object.assign(new ItemModeData(), fields);
  }

  /** Takes over what all items of a kind have in common. */
  takeKind(kind: ItemModeData): void {
    const { staticID, interType, ownerType, buildId, px, py, tileX, tileY, isFlip } = this;
    Object.assign(this, kind, { staticID, interType, ownerType, buildId, px, py, tileX, tileY, isFlip });
  }

  /** Marks the tiles under the item with its type. */
  setTileBuildType(tiles: TileGroup): void {
    for (let x = this.tileX - this.sideX + 1; x <= this.tileX; x++) {
      for (let y = this.tileY - this.sideY + 1; y <= this.tileY; y++) {
        const tile = tiles.takeTile(x, y);
        if (tile) tile.buildType = this.itemType;
      }
    }
  }
}
