// The two map files: what each record holds, in order. Reader and writer follow the same lists.
import type { ByteReader } from "../../platform/bytes/ByteReader";
import { ByteWriter } from "../../platform/bytes/ByteWriter";
import type { Rect } from "../../platform/display/geometry";
import { ItemModeData } from "./ItemModeData";
import { Tile } from "./Tile";
import type { TileGroup } from "./TileGroup";

type Kind = "int8" | "int16" | "int32" | "text";
/** A field without a name is in the file, but nobody needs it. */
type Fields<Item> = readonly (readonly [name: keyof Item | null, kind: Kind])[];

const model: Fields<ItemModeData> = [
  [null, "text"],
  ["modeId", "text"],
  ["label", "text"],
  ["gridW", "int16"],
  ["gridH", "int16"],
  ["offX", "int16"],
  ["offY", "int16"],
  ["offXF", "int16"],
  ["offYF", "int16"],
  ["itemType", "int8"],
  ["interType", "int8"],
  ["layerType", "int8"],
  [null, "int8"],
  [null, "text"],
  [null, "int16"],
  [null, "int16"],
  [null, "int16"],
  [null, "int16"],
  [null, "int16"],
];

const placed: Fields<ItemModeData> = [
  ["px", "int32"],
  ["py", "int32"],
  ["modeId", "text"],
  [null, "text"],
  [null, "text"],
  [null, "text"],
  ["buildId", "text"],
  ["interType", "int8"],
  ["ownerType", "int8"],
];

export interface MapFile {
  sceneId: number;
  items: readonly ItemModeData[];
}

export interface TileRecord {
  x: number;
  y: number;
  flags: number;
}

const FLIPPED = 1;
/** Two offsets, two numbers without a use, and the largest tile, which nobody needs. */
const mapHead: readonly Exclude<Kind, "text">[] = ["int32", "int32", "int16", "int16", "int16", "int16"];

function read(reader: ByteReader, fields: Fields<ItemModeData>): ItemModeData {
  const item = new ItemModeData();
  const values = item as unknown as Record<string, unknown>;
  for (const [name, kind] of fields) {
    const value = reader[kind]();
    if (name) values[name] = value;
  }
  return item;
}

function write(writer: ByteWriter, fields: Fields<ItemModeData>, item: ItemModeData): void {
  for (const [name, kind] of fields) {
    const value = name ? item[name] : kind === "text" ? "" : 0;
    if (kind === "text") writer.text(String(value));
    else writer[kind](Number(value));
  }
}

export function readModels(reader: ByteReader): ItemModeData[] {
  const models: ItemModeData[] = [];
  for (let left = reader.int16(); left > 0; left--) {
    const item = read(reader, model);
    const areas: Rect[] = [];
    for (let area = reader.int16(); area > 0; area--) {
      if (reader.int8() <= 0) continue;
      areas.push({ x: reader.int8(), y: reader.int8(), width: reader.int8(), height: reader.int8() });
    }
    item.buffGridsRects = areas;
    models.push(item);
  }
  return models;
}

export function writeModels(models: readonly ItemModeData[]): Uint8Array {
  const writer = new ByteWriter().int16(models.length);
  for (const item of models) {
    write(writer, model, item);
    writer.int16(item.buffGridsRects.length);
    for (const { x, y, width, height } of item.buffGridsRects) {
      writer.int8(1).int8(x).int8(y).int8(width).int8(height);
    }
  }
  return writer.toBytes();
}

/** Puts the tiles into `tiles` and returns the rest. */
export function readMap(reader: ByteReader, tiles: TileGroup): MapFile {
  const sceneId = reader.int32();
  for (const kind of mapHead) reader[kind]();
  const items: ItemModeData[] = [];
  for (let left = reader.int16(); left > 0; left--) {
    const item = read(reader, placed);
    item.isFlip = reader.int8() === FLIPPED;
    items.push(item);
  }
  for (let left = reader.int16(); left > 0; left--) {
    tiles.put(new Tile(reader.int16(), reader.int16(), reader.int8()));
  }
  return { sceneId, items };
}

export function writeMap({ sceneId, items }: MapFile, tiles: readonly TileRecord[]): Uint8Array {
  const writer = new ByteWriter().int32(sceneId);
  for (const kind of mapHead) writer[kind](0);
  writer.int16(items.length);
  for (const item of items) {
    write(writer, placed, item);
    writer.int8(item.isFlip ? FLIPPED : 0);
  }
  writer.int16(tiles.length);
  for (const { x, y, flags } of tiles) writer.int16(x).int16(y).int8(flags);
  return writer.toBytes();
}
