import { Texture } from "pixi.js";
import { PathConfig } from "../core/text/PathConfig";
import { MapConst } from "../engine/map/MapConst";
import { Bitmap } from "../platform/display/Bitmap";
import { resources } from "../platform/resources/Resources";
import { MapCells } from "./MapCells";

/** Before everything that stands on the ground. */
const PRIORITY = 1;
const MOST_TRIES = 3;
/** Until its picture has come, the ground is a meadow. */
const MEADOW = 0xa9c769;

/** The ground of the map. Each picture is asked for once; one that didn't come, a few times, when the view moves. */
export class MapLayer extends MapCells<Bitmap> {
  private readonly tries = new Map<string, number>();

  protected makeCell(column: number, row: number): Bitmap {
    const cell = new Bitmap(Texture.WHITE);
    cell.tint = MEADOW;
    cell.width = MapConst.mapScreenW;
    cell.height = MapConst.mapScreenH;
    cell.setXY(column * MapConst.mapScreenW, row * MapConst.mapScreenH);
    void this.load(`${column}_${row}`, cell);
    return cell;
  }

  private async load(name: string, cell: Bitmap): Promise<void> {
    const tries = (this.tries.get(name) ?? 0) + 1;
    this.tries.set(name, tries);
    const url = PathConfig.getBigMapBGUrl(name, PathConfig.RES_SUFFIX_JPG);
    try {
      cell.texture = await resources.load(url, "image", PRIORITY);
      cell.tint = 0xffffff;
    } catch {
      if (tries < MOST_TRIES) this.forget(cell);
    }
  }

  private forget(cell: Bitmap): void {
    for (const [number, known] of this.cells) if (known === cell) this.cells.delete(number);
    cell.removeFromParent();
    this.isStale = true;
  }
}
