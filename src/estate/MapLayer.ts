import { ResMgr } from "../core/load/ResMgr";
import { PathConfig } from "../core/text/PathConfig";
import { MapConst } from "../engine/map/MapConst";
import { Bitmap } from "../platform/display/Bitmap";
import { white } from "../platform/display/Texture";
import { Urgency } from "../platform/resources/LoadQueue";
import { fillBlank } from "../platform/resources/PictureSource";
import { resources } from "../platform/resources/Resources";
import { MapCells } from "./MapCells";

/** The ground is loaded before everything that stands on it. */
const GROUND = Urgency.seen + 1;
/** The colour of the ground until its picture has come. */
const MEADOW = 0xa9c769;
const { mapScreenW: WIDTH, mapScreenH: HEIGHT } = MapConst;

/** A piece of the ground, which keeps its picture in memory. */
class Ground extends Bitmap {
  constructor(private readonly url: string) {
    super(white);
    this.tint = MEADOW;
    this.width = WIDTH;
    this.height = HEIGHT;
    ResMgr.ins.RegRes(url);
    void this.load();
  }

  private async load(): Promise<void> {
    const isWanted = () => !this.disposed;
    const texture = await resources.loadWhile(isWanted, this.url, "image", GROUND).catch(() => null);
    if (!texture || this.disposed) return;
    fillBlank(texture, MEADOW);
    this.texture = texture;
    this.tint = 0xffffff;
  }

  override dispose(): void {
    if (!this.disposed) ResMgr.ins.UnRes(this.url);
    super.dispose();
  }
}

/** The ground of the map. Its pictures are large, so those far from the view are let go. */
export class MapLayer extends MapCells<Ground> {
  protected override readonly keptAround = 1;

  protected makeCell(column: number, row: number): Ground {
    const cell = new Ground(PathConfig.getBigMapBGUrl(`${column}_${row}`, PathConfig.RES_SUFFIX_JPG));
    cell.setXY(column * WIDTH, row * HEIGHT);
    return cell;
  }
}
