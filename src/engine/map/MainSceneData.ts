import { Hash } from "../../core/collections/Hash";
import { ArrayHash } from "./ArrayHash";
import type { ItemDisplay } from "./ItemDisplay";
import { ItemModeData } from "./ItemModeData";
import { EGridTag, Tile } from "./Tile";
import type { TileGroup } from "./TileGroup";
import { TileUtils } from "./TileUtils";

type Rule = (tile: Tile) => boolean;

/** A building may push people aside but stands on no road and on nothing else. */
const freeForBuilding: Rule = (tile) => !tile.isFogged && !tile.isRoad && !tile.isBuiltOn;
const freeForThing: Rule = (tile) => !tile.isFogged && tile.walkType === EGridTag.WALK;
const freePlace: Rule = (tile) => !tile.itemTag && freeForBuilding(tile);
/** Goods may lie on roads, one on a tile. */
const freeForGoods: Rule = (tile) => !tile.isFogged && !tile.itemTag && (tile.isRoad || !tile.isBuiltOn);

/**
 * An estate: its tiles, what kinds of things can stand on it, and what does. The player's own one is `instance`; a
 * visit to another estate makes a second.
 *
 *     if (estate.isEnabledPushDown(x, y, shop)) estate.place(shop);
 */
export class MainSceneData {
  static readonly instance = new MainSceneData();

  mapData: TileGroup | null = null;
  private modeDataHash = new Hash<ItemModeData>();
  private readonly displays = new ArrayHash();

  /** Whether the tiles are there. */
  get isFinishLoad(): boolean {
    return this.mapData !== null;
  }

  initGridData(tiles: TileGroup): void {
    this.mapData = tiles;
  }

  setModeData(models: Hash<ItemModeData>): void {
    this.modeDataHash = models;
  }

  /** A copy, so that one building can be flipped without the others. */
  getModeData(modeId: string): ItemModeData | null {
    return this.modeDataHash.take(modeId)?.copy() ?? null;
  }

  /** The map file only says where an item stands and who handles it; the rest comes from its kind. */
  updateItemData(item: ItemModeData): void {
    const kind = this.modeDataHash.take(item.modeId);
    if (!kind) return;
    item.takeKind(kind);
    const tile = TileUtils.pixeToTile(item.px, item.py);
    item.tileX = tile.x;
    item.tileY = tile.y;
  }

  getGrid(x: number, y: number): Tile | null {
    return this.mapData?.takeTile(x, y) ?? null;
  }

  // --- where something may stand ---

  isEnabledPushDown(x: number, y: number, display: ItemDisplay): boolean {
    return this.allow(x, y, display.tilesGroup, display.isBuilding ? freeForBuilding : freeForThing);
  }

  /** Whether it may stand where it is. */
  hasRoom(display: ItemDisplay): boolean {
    const { x, y } = display.tileXY;
    return this.isEnabledPushDown(x, y, display);
  }

  /** Whether a footprint fits where no goods lie: by the rule for buildings if `strict`, else by that for goods. */
  isEnabledPushDown2(x: number, y: number, footprint: TileGroup, strict = false): boolean {
    return this.allow(x, y, footprint, strict ? freePlace : freeForGoods);
  }

  private allow(x: number, y: number, footprint: TileGroup, rule: Rule): boolean {
    for (const { tileX, tileY } of footprint.tiles) {
      const tile = this.getGrid(x + tileX, y + tileY);
      if (!tile || !rule(tile)) return false;
    }
    return true;
  }

  // --- what stands there ---

  get itemDisplayQueue(): readonly ItemDisplay[] {
    return this.displays.itemDisplayQueue;
  }

  /** Puts the display down where it is now: it lets go of the tiles it held and blocks those under it. */
  place(display: ItemDisplay): void {
    display.freeTiles();
    display.placedAt = display.tileXY;
    this.displays.put(display);
    if (display.model.layerType !== ItemModeData.LAYER_TERRAIN) {
      display.blockTiles(this.tilesAt(display, display.tilesGroup));
    }
  }

  del(display: ItemDisplay): void {
    display.freeTiles();
    this.displays.del(display);
  }

  take(id: string): ItemDisplay | null {
    return this.displays.take(id);
  }

  takeMapItemByTileXY(x: number, y: number): ItemDisplay | null {
    const tile = this.getGrid(x, y);
    return tile ? this.take(tile.blockOwner) : null;
  }

  /** The tiles on which the display helps its neighbours. */
  getRealBuffTiles(display: ItemDisplay): Tile[] {
    return this.tilesAt(display, display.buffGridsHash);
  }

  private tilesAt(display: ItemDisplay, group: TileGroup): Tile[] {
    const { x, y } = display.placedAt;
    return group.tiles
      .map(({ tileX, tileY }) => this.getGrid(x + tileX, y + tileY))
      .filter((tile) => tile !== null);
  }

  // --- people ---

  /** Marks a tile on which a person stands: others walk around it, but a building may take the place. */
  stepOn(x: number, y: number): void {
    const tile = this.getGrid(x, y);
    if (!tile) return;
    tile.walkType = EGridTag.OBSTRUCT;
    tile.blockOwner ||= Tile.ROBOT;
  }

  stepOff(x: number, y: number): void {
    const tile = this.getGrid(x, y);
    if (!tile) return;
    tile.walkType = tile.initValue;
    if (tile.blockOwner === Tile.ROBOT) tile.blockOwner = "";
  }
}
