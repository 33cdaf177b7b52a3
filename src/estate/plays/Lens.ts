import type { Point } from "../../platform/display/geometry";
import { stopTweens, tween } from "../../platform/time/Tween";
import type { MapView } from "../MapView";

export const [FAR, NEAR] = [0.8, 1.2];
const A_SECOND = 0.72;

/** Brings the map nearer or takes it away, while it looks at somebody. */
export class Lens {
  scale = 1;

  constructor(private readonly map: MapView) {}

  zoomTo(scale: number, at: Readonly<Point>): void {
    const { map } = this;
    stopTweens(this);
    this.scale = map.scaleX;
    const onStep = () => {
      map.scaleX = map.scaleY = this.scale;
      map.sceneMoveTo(at.x, at.y);
    };
    const ms = (Math.abs(scale - this.scale) / A_SECOND) * 1000;
    tween<Lens>(this, { onStep }).to({ scale }, ms);
  }
}
