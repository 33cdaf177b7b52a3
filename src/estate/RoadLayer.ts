import type { SceneData } from "../engine/map/SceneData";
import type { Tile } from "../engine/map/Tile";
import { Bitmap } from "../platform/display/Bitmap";
import { Display } from "../platform/display/Display";
import { getOrMake } from "../platform/util/getOrMake";
import { MapCells } from "./MapCells";
import { showPicture } from "./mapPicture";
import { roadName } from "./roadName";

export class RoadLayer extends MapCells {
  private readonly tiles = new Map<number, Tile[]>();
  private map: SceneData | null = null;
  private own: readonly Tile[] = [];
  private laid: readonly Tile[] = [];

  /** Sets the roads that belong to the map itself. */
  setRoads(map: SceneData, tiles: readonly Tile[]): void {
    this.map = map;
    this.own = tiles;
    this.redraw();
  }

  /** Sets the roads that the player has laid. */
  setLaidRoads(tiles: readonly Tile[]): void {
    if (!tiles.length && !this.laid.length) return;
    for (const tile of this.laid) tile.isRoadTag = false;
    for (const tile of tiles) tile.isRoadTag = true;
    this.laid = tiles;
    this.redraw();
  }

  private redraw(): void {
    this.clear();
    this.tiles.clear();
    for (const tile of new Set([...this.own, ...this.laid])) {
      getOrMake(this.tiles, this.cellAt(tile.pixel_x, tile.pixel_y), (): Tile[] => []).push(tile);
    }
  }

  protected makeCell(column: number, row: number): Display {
    const cell = new Display();
    for (const tile of this.tiles.get(this.numberOf(column, row)) ?? []) this.draw(cell, tile);
    return cell;
  }

  private draw(cell: Display, tile: Tile): void {
    if (!this.map) return;
    const { x, y } = tile.getBounds();
    tile.tileDisplay ??= new Bitmap();
    tile.tileDisplay.setXY(x, y);
    showPicture(tile.tileDisplay, roadName(this.map, tile.tileX, tile.tileY));
    cell.addChild(tile.tileDisplay);
  }
}
