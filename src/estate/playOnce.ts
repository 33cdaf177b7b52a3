import { Actor } from "./Actor";
import type { MapView } from "./MapView";

/** Plays an effect above everything that stands on a map. */
export function playOnce(map: MapView, effect: string, x: number, y: number, scale: number): void {
  const actor = map.effLayer2.addChild(Actor.getNew());
  actor.setXY(x, y);
  actor.scaleX = actor.scaleY = scale;
  actor.setEffectEndCallBack(() => actor.recover(), map);
  actor.loadEffect(effect);
}
