import { App } from "../../core/App";
import type { Point } from "../../platform/display/geometry";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { MapView } from "../MapView";

export const [FAR, NEAR] = [0.8, 1.2];
const A_SECOND = 0.72;

/** Zooms the map slowly, with the view on somebody, or else on what is in the middle. */
export class Lens {
  scale = 1;

  constructor(private readonly map: MapView) {}

  zoomTo(scale: number, at: Readonly<Point> | null): void {
    const { map } = this;
    const [x, y] = [App.stage.width / 2, App.stage.height / 2];
    const middle = map.fromStage(x, y);
    stopTweens(this);
    this.scale = map.scaleX;
    const onStep = () => {
      map.scaleX = map.scaleY = this.scale;
      if (at) {
        map.sceneMoveTo(at.x, at.y);
        return;
      }
      map.setXY(x - middle.x * this.scale, y - middle.y * this.scale);
      map.touchMapCom.cover();
    };
    const ms = (Math.abs(scale - this.scale) / A_SECOND) * 1000;
    tween<Lens>(this, { onStep }).to({ scale }, ms);
  }
}
