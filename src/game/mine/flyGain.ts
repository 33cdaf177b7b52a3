import { App } from "../../core/App";
import { giveIconBack, lengthOf, putOnWay, takeIcon, type Way } from "../../core/effects/flight";
import { TweenUtils } from "../../core/effects/TweenUtils";
import type { Point } from "../../platform/display/geometry";
import { ease } from "../../platform/time/ease";
import { tween } from "../../platform/time/Tween";

const SPEED = 1.2;
const SCALE = 0.4;
const TRAIL = "ui001";
/** How far the way swings out for each `partWidth` between the item and the middle of the screen. */
const ASIDE = 50;
const PARTS = 4;
/** Where along the way it swings out. */
const BEND_AT = 0.75;
/** How many lights make the bow, and how far each of them is behind the last one, as a share of the way. */
const [LIGHTS, GAP] = [22, 0.02];
const PACE = "sineOut";

/** Lets a collected item fly to its counter, or to the bag, with a bow of light behind it. */
export function flyGain(itemId: number, from: Point, to: Point, partWidth: number, onDone: () => void): void {
  const icon = TweenUtils.CreateIconItem(itemId, SCALE);
  if (!icon) {
    onDone();
    return;
  }
  const part = Math.floor(from.x / partWidth);
  const aside = Math.abs(PARTS - part) * ASIDE * (part < PARTS ? -1 : 1);
  const bend = {
    x: from.x + (to.x - from.x) * BEND_AT + aside,
    y: from.y + (to.y - from.y) * BEND_AT,
  };
  const way: Way = [from, bend, to];
  drawBow(way);
  TweenUtils.BezierCurveTW(icon, way, { speed: SPEED, ease: PACE, effectId: TRAIL, onDone });
}

/** Draws the bow of light. Its head keeps up with the item; its end comes in later. */
function drawBow(way: Way): void {
  const ms = lengthOf(way) / SPEED;
  const lights = Array.from({ length: LIGHTS }, (_, i) => {
    const light = App.LayerMgr.topLayer.addChild(takeIcon("ui://DigMine/light", 1 - i / LIGHTS));
    putOnWay(light, way, 0);
    return light;
  });
  const flown = { ms: 0 };
  const whole = ms * (1 + LIGHTS * GAP);
  const onStep = () => {
    for (const [i, light] of lights.entries()) {
      const t = ease[PACE](Math.max(0, Math.min(1, flown.ms / ms - i * GAP)));
      putOnWay(light, way, t);
      light.visible = t > 0 && t < 1;
    }
  };
  tween(flown, { onStep })
    .to({ ms: whole }, whole)
    .call(() => {
      for (const light of lights) {
        light.visible = true;
        giveIconBack(light);
      }
    });
}
