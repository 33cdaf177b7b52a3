import type { Component } from "../../platform/kit/Component";
import { stopTweens, tween } from "../../platform/time/Tween";

const SHAKES = 3;
const SHAKE_MS = 200;

/** Shakes parts of a scene that stand at (0, 0); `far` is how far they go first. */
export function shake(parts: readonly Component[], far: number, speed = 1): void {
  const ms = SHAKE_MS / SHAKES / 2 / speed;
  steady(parts);
  for (const part of parts) {
    const shaken = tween<Component>(part);
    for (let i = SHAKES; i > 0; i--) {
      const now = (far * i) / SHAKES;
      shaken.to({ x: now, y: -now / 2 }, ms).to({ x: -now, y: now / 2 }, ms);
    }
    shaken.to({ x: 0, y: 0 }, ms);
  }
}

export function steady(parts: readonly Component[]): void {
  for (const part of parts) {
    stopTweens(part);
    part.setXY(0, 0);
  }
}
