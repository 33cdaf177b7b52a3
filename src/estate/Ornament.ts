import { ItemDisplay } from "../engine/map/ItemDisplay";
import type { ItemModeData } from "../engine/map/ItemModeData";
import type { Tile } from "../engine/map/Tile";
import { TileUtils } from "../engine/map/TileUtils";
import { Bitmap } from "../platform/display/Bitmap";
import { stopTweens, tween } from "../platform/time/Tween";
import { showPicture } from "./mapPicture";

/** A tree or a boat. It takes no room: a building there fells the tree, which is back once the place is free again. */
export class Ornament extends ItemDisplay {
  constructor(
    model: ItemModeData,
    private readonly tile: Tile | null = null,
  ) {
    super();
    const icon = new Bitmap();
    this.icon = this.addChild(icon);
    this.setItemModeData(model);
    showPicture(icon, model.modeId, () => this.fitIcon());
  }

  get isFelled(): boolean {
    return !!this.tile?.isBuiltOn;
  }
}

/** How many tiles a boat goes along the canal before it turns back. */
const WAY = 2.5;
const WAY_MS = 14_000;

export class Boat extends Ornament {
  constructor(model: ItemModeData) {
    super(model);
    const { x, y } = this;
    tween<Boat>(this, { loop: true })
      .to({ x: x - WAY * TileUtils.TileWH, y: y + WAY * TileUtils.TileHH }, WAY_MS, "sineInOut")
      .to({ x, y }, WAY_MS, "sineInOut");
  }

  override dispose(): void {
    stopTweens(this);
    super.dispose();
  }
}
