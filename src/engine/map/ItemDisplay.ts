import { NotificationMgr } from "../../core/notice/NotificationMgr";
import { base } from "../../platform/display/Display";
import type { Point } from "../../platform/display/geometry";
import { DisplayBase } from "./DisplayBase";
import { ItemModeData } from "./ItemModeData";
import { TGroup } from "./TGroup";
import { EGridTag, type Tile } from "./Tile";
import { TileUtils } from "./TileUtils";

/**
 * Something that stands on the tiles of the map. Its position is the top corner of its front tile, the one with the
 * largest x and y; `tilesGroup` holds its footprint from there. A flipped model shows flipped by itself:
 *
 *     const shop = layer.addChild(new ItemDisplay());
 *     shop._initBuildIcon_();
 *     shop.setItemModeData(model);
 *     estate.place(shop);
 */
export class ItemDisplay extends DisplayBase {
  private static lastId = 100_000_000;

  /** The id by which others find the display on the map. It stays the same while the display blocks tiles. */
  itemId = `@${(--ItemDisplay.lastId).toString(16)}`;
  model = new ItemModeData();
  readonly tilesGroup = new TGroup();
  /** The tiles on which the display helps its neighbours, counted from its front tile. */
  readonly buffGridsHash = new TGroup();
  /** Whether it takes part in the depth order; the others are drawn above all that do. */
  isDoDepth = true;
  /** The tile on which the item stands by the map's data. Its picture may still be sliding there. */
  placedAt: Point = { x: 0, y: 0 };
  private blockedTiles: readonly Tile[] = [];
  /** Called at each change of `x` and of `y`, also within a tile. */
  onChangeXY: ((oldX: number, oldY: number, newX: number, newY: number) => void) | null = null;

  get isDisposed(): boolean {
    return this.disposed;
  }

  /** Whether the rules for buildings tell where it may stand. */
  get isBuilding(): boolean {
    return false;
  }

  /** Goods may lie on a road, but only one on a tile. */
  get isGoods(): boolean {
    return false;
  }

  // --- place ---

  override get x(): number {
    return super.x;
  }
  override set x(value: number) {
    const old = this.onChangeXY && this.tileXY;
    base.x.set?.call(this, value);
    if (old) this.tellTile(old);
  }

  override get y(): number {
    return super.y;
  }
  override set y(value: number) {
    const old = this.onChangeXY && this.tileXY;
    base.y.set?.call(this, value);
    if (old) this.tellTile(old);
  }

  private tellTile(old: Point): void {
    const tile = this.tileXY;
    this.onChangeXY?.(old.x, old.y, tile.x, tile.y);
  }

  get tileXY(): Point {
    return TileUtils.pixeToTile(this.x, this.y);
  }

  get tileX(): number {
    return this.tileXY.x;
  }

  get tileY(): number {
    return this.tileXY.y;
  }

  // --- footprint ---

  /** A footprint of one tile, as people have it. */
  init(): void {
    const model = new ItemModeData();
    model.gridW = model.gridH = 1;
    this.setItemModeData(model, true);
  }

  /** Takes the model and, unless it keeps its position, the place that the model names. */
  setItemModeData(model: ItemModeData, keepPosition = false): void {
    this.model = model;
    if (!keepPosition) this.setXY(model.px, model.py);
    this.buffGridsHash.clear();
    for (const { x, y, width, height } of model.buffGridsRects) {
      this.buffGridsHash.putRect(x, y, width, height);
    }
    this.stand();
  }

  get isFlip(): boolean {
    return this.model.isFlip;
  }

  /** Mirrors the picture and swaps the sides of the footprint, in the model too. */
  flip(): void {
    this.model.isFlip = !this.model.isFlip;
    this.stand();
    NotificationMgr.sendNotification("UPDATE_GUIDE_POS");
  }

  private stand(): void {
    const { sideX, sideY } = this.model;
    this.tilesGroup.clear();
    this.tilesGroup.putRect(0, 0, sideX, sideY);
    this.fitIcon();
  }

  fitIcon(): void {
    const { icon, model } = this;
    if (!icon) return;
    icon.scaleX = model.isFlip ? -1 : 1;
    icon.x = model.isFlip ? model.offXF : model.offX;
    icon.y = (model.isFlip ? model.offYF : model.offY) + TileUtils.TileHH;
    this.fitTouchArea();
  }

  override setIcon2(name: string): void {
    super.setIcon2(name);
    this.fitIcon();
  }

  /** Whether it stands on the tile. */
  isContains(tileX: number, tileY: number): boolean {
    const { x, y } = this.tileXY;
    return this.tilesGroup.has(tileX - x, tileY - y);
  }

  /** Whether the two would overlap if the other were as large as this one. */
  hitBuild(other: ItemDisplay): boolean {
    const [own, tile] = [this.tileXY, other.tileXY];
    const { sideX, sideY } = this.model;
    return Math.abs(own.x - tile.x) < sideX && Math.abs(own.y - tile.y) < sideY;
  }

  /** The tiles around it, as many deep as the ring is wide. */
  getBuildRoundTiles(ring = 1): Point[] {
    const { x, y } = this.tileXY;
    const { sideX, sideY } = this.model;
    const around: Point[] = [];
    for (let dx = 1 - sideX - ring; dx <= ring; dx++) {
      for (let dy = 1 - sideY - ring; dy <= ring; dy++) {
        if (!this.tilesGroup.has(dx, dy)) around.push({ x: x + dx, y: y + dy });
      }
    }
    return around;
  }

  // --- the tiles of the map that it holds ---

  blockTiles(tiles: readonly Tile[]): void {
    this.blockedTiles = tiles;
    for (const tile of tiles) {
      if (this.isGoods) tile.itemTag = this.itemId;
      tile.walkType = tile.initValue = EGridTag.OBSTRUCT;
      tile.blockOwner = this.itemId;
    }
  }

  /** Lets go of the tiles that the display holds, but for those that another one has taken since. */
  freeTiles(): void {
    for (const tile of this.blockedTiles) {
      if (tile.itemTag === this.itemId) tile.itemTag = "";
      if (tile.blockOwner !== this.itemId) continue;
      tile.walkType = tile.initValue = EGridTag.WALK;
      tile.blockOwner = "";
    }
    this.blockedTiles = [];
  }

  // --- corners of the footprint on the map ---

  get topPoint(): Point {
    return this.onMap(this.tilesGroup.topPoint);
  }

  get leftPoint(): Point {
    return this.onMap(this.tilesGroup.leftPoint);
  }

  get rightPoint(): Point {
    return this.onMap(this.tilesGroup.rightPoint);
  }

  get bottonPoint(): Point {
    return this.onMap(this.tilesGroup.bottonPoint);
  }

  private onMap({ x, y }: Point): Point {
    return { x: this.x + x, y: this.y + y };
  }

  override dispose(): void {
    this.freeTiles();
    this.onChangeXY = null;
    super.dispose();
  }
}
