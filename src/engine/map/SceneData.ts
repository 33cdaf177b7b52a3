import { ByteReader } from "../../platform/bytes/ByteReader";
import { ItemModeData } from "./ItemModeData";
import { MapConst } from "./MapConst";
import { readMap } from "./mapFiles";
import type { Tile } from "./Tile";
import { TileGroup } from "./TileGroup";

/** The content of a map file. */
export class SceneData {
  readonly sceneId: number;
  readonly pixel_width = MapConst.mapMaxWidth;
  readonly pixel_height = MapConst.mapMaxHeight;
  /** What stands on the map by itself. */
  readonly items: readonly ItemModeData[];
  readonly tileHash = new TileGroup();

  constructor(bytes: Uint8Array) {
    const { sceneId, items } = readMap(new ByteReader(bytes), this.tileHash);
    this.sceneId = sceneId;
    this.items = items;
  }

  /** Takes every mark off the tiles. */
  recover(): void {
    for (const tile of this.tileHash.tiles) tile.recover();
  }

  /** Which neighbours are road: 1 up-left, 2 down-left, 4 up-right, 8 down-right on the screen. */
  getTileValue(x: number, y: number): number {
    const { tileHash: tiles } = this;
    return (
      (isRoad(tiles.takeTile(x, y - 1)) ? 1 : 0) +
      (isRoad(tiles.takeTile(x + 1, y)) ? 2 : 0) +
      (isRoad(tiles.takeTile(x - 1, y)) ? 4 : 0) +
      (isRoad(tiles.takeTile(x, y + 1)) ? 8 : 0)
    );
  }
}

function isRoad(tile: Tile | null): boolean {
  return !!tile && (tile.isRoadTag || (tile.isSafe && tile.buildType === ItemModeData.TYPE_BROAD));
}
