import { ByteReader } from "../../../platform/bytes/ByteReader";
import type { Point } from "../../../platform/display/geometry";
import { Tile } from "../grid/Tile";
import { TileConst } from "../grid/TileConst";
import { TileGroup } from "../grid/TileGroup";

/** Something that the map places on a tile. */
export interface ItemData extends Point {
  /** Missing where the map doesn't tell what it is. */
  item_id?: string | undefined;
  dir?: number;
}

/** Which bit of a cell means what. */
interface CellBits {
  walk: number;
  effect: number;
  safe: number;
  alpha: number;
}

/** The ground is drawn on pictures of this size. */
export const PICTURE_WIDTH = 750;
export const PICTURE_HEIGHT = 1000;

/** Reads the map of a scene. There are three formats; their tiles go into the given group. */
export class TerrainData {
  scene_id = "";
  pixel_x = 0;
  pixel_y = 0;
  pixel_width = 0;
  pixel_height = 0;
  items: ItemData[] = [];
  /** After `uncode`: the pictures on which the tiles lie, by column and row. */
  imageIndexArray: Point[] = [];

  constructor(readonly tileHash = TileGroup.instance) {}

  /** Reads a list of tiles, which doesn't tell the scene. */
  uncode(bytes: Uint8Array): void {
    const reader = new ByteReader(bytes);
    reader.int16();
    this.pixel_x = reader.int16();
    this.pixel_y = reader.int16();
    this.pixel_width = reader.int16();
    this.pixel_height = reader.int16();
    const pictures = new Map<string, Point>();
    for (let left = reader.int32(); left > 0; left--) {
      const tile = readListed(reader);
      if (tile.x < 0 || tile.y < 0) continue;
      this.tileHash.putItem(tile);
      const x = Math.round((tile.x * TileConst.TILE_WIDTH) / PICTURE_WIDTH);
      const y = Math.round((tile.y * TileConst.TILE_HEIGHT) / PICTURE_HEIGHT);
      pictures.set(`${x}_${y}`, { x, y });
    }
    this.imageIndexArray = [...pictures.values()];
    this.items = Array.from({ length: reader.int16() }, () => ({
      item_id: reader.text(),
      x: reader.int32(),
      y: reader.int32(),
      dir: reader.int8(),
    }));
  }

  /** Reads all cells, column by column, and items with names. */
  uncodeNewByte(bytes: Uint8Array): void {
    const reader = new ByteReader(bytes);
    this.scene_id = String(reader.int32());
    reader.int16();
    reader.int16();
    const [width, height] = [reader.int16(), reader.int16()];
    const [columns, rows] = [reader.int16(), reader.int16()];
    this.pixel_width = columns * width;
    this.pixel_height = rows * height;
    const names = Array.from({ length: reader.int16() }, () => reader.text());
    this.readCells(
      reader,
      columns,
      rows,
      { walk: 1, effect: 2, safe: 4, alpha: 8 },
      () => names[reader.int8()],
    );
  }

  /** Reads all cells, column by column, and items without names. */
  uncodeNew(bytes: Uint8Array): void {
    const reader = new ByteReader(bytes);
    this.scene_id = String(reader.int32());
    const [columns, rows] = [reader.int16(), reader.int16()];
    this.pixel_width = columns * TileConst.TILE_WIDTH;
    this.pixel_height = rows * TileConst.TILE_HEIGHT;
    this.readCells(reader, columns, rows, { walk: 1, safe: 2, effect: 4, alpha: 8 }, () => undefined);
  }

  private readCells(
    reader: ByteReader,
    columns: number,
    rows: number,
    bits: CellBits,
    readName: () => string | undefined,
  ): void {
    this.items = [];
    for (let x = 0; x < columns; x++) {
      for (let y = 0; y < rows; y++) {
        const cell = reader.int8();
        if (cell <= 0) continue;
        const tile = new Tile(x, y, cell & bits.walk ? TileConst.ROAD_TYPE : TileConst.BLOCK_TYPE);
        tile.isEffect = !!(cell & bits.effect);
        tile.isSafe = !!(cell & bits.safe);
        tile.isAlpha = !!(cell & bits.alpha);
        this.tileHash.putItem(tile);
        if (tile.isEffect) this.items.push({ x: reader.int16(), y: reader.int16(), item_id: readName() });
      }
    }
  }
}

/** Reads a tile of the list. The digits of its code, after the first: type, safe, for sale, half hidden. */
function readListed(reader: ByteReader): Tile {
  const [x, y] = [reader.int16(), reader.int16()];
  const [, type = 0, safe = 0, sell = 0, alpha = 0] = Array.from(String(reader.int16()), Number);
  const tile = new Tile(x, y, type);
  tile.isSafe = safe > 0;
  tile.isSell = sell > 0;
  tile.isAlpha = alpha > 0;
  return tile;
}
