import { App } from "../core/App";
import { Bitmap } from "../platform/display/Bitmap";
import { stopTweens, tween } from "../platform/time/Tween";
import type { Build } from "./Build";
import type { MapView } from "./MapView";
import { showPicture } from "./mapPicture";

const PICTURE = "shade";
const FADE_MS = 200;
/** From the front tile of a building up to its middle, in pixels. */
const UP = 90;

/** Puts the town into violet shade, except for the building at which the player looks. */
export class ShopLight {
  private building: Build | null = null;
  private readonly shade = new Bitmap();

  constructor(private readonly map: MapView) {
    this.shade.blendMode = "multiply";
    this.shade.alpha = 0;
  }

  get on(): Build | null {
    return this.building;
  }
  set on(building: Build | null) {
    if (building === this.building) return;
    const { shade, map } = this;
    this.building = building;
    if (building) {
      showPicture(shade, PICTURE);
      map.lightLayer.addChild(shade);
    }
    stopTweens(shade);
    const fade = tween<Bitmap>(shade).to({ alpha: building ? 1 : 0 }, FADE_MS);
    if (!building) fade.call(shade.removeFromParent, shade);
  }

  /** Keeps the shade over the whole screen, wherever the player moves the map. */
  onFrame(): void {
    const { building, shade, map } = this;
    if (!building || building.isDisposed) return;
    const { width, height } = App.stage;
    const at = building.toStage(0, -UP);
    const x = Math.max(0, Math.min(at.x, width));
    const y = Math.max(0, Math.min(at.y, height));
    const centre = map.fromStage(x, y);
    const size = (2 * Math.max(width, height)) / map.scaleX;
    shade.width = shade.height = size;
    shade.setXY(centre.x - size / 2, centre.y - size / 2);
  }
}
